#pragma once

#include "platform/android/Backend.h"
#include "platform/android/Completions.h"

// The backend's requests that wait for their answers, one table for each kind. They share one
// counter, so no two pending requests have the same number.
struct BackendRequests {
    using Results = Completions<bool, const ParseError*>;
    using Answers = Completions<ParseHandle, const ParseError*>;
    using Lists = Completions<const std::vector<ParseHandle>&, const ParseError*>;

    CallbackIds ids;
    Results callbackLoginAsGuest;
    Results callbackBecome;
    Results callbackLoginWithFacebook;
    Results callbackLinkUser;
    Results callbackSaveEventually;
    Answers callbackCallFunc;
    Answers callbackQueryCurrentUser;
    Answers callbackGetObjectInBackgroundWithId;
    Answers callbackFetchInBackground;
    Lists callbackFindObjects;

    // Keeps a completion and gives the number that Java has to answer. Without a Java side the
    // request fails like one without a network.
    int add(Results& table, ParseResult completion);
    int add(Answers& table, ParseAnswer completion);
    int add(Lists& table, ParseAnswers completion);
};

BackendRequests& backendRequests();
