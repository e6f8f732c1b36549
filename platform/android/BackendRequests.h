#pragma once

#include "platform/android/Backend.h"
#include "platform/android/Completions.h"

// The backend's requests that wait for their answers, one table for each kind.
struct BackendRequests {
    using Results = Completions<bool, const ParseError*>;
    using Answers = Completions<ParseHandle, const ParseError*>;
    using Lists = Completions<const std::vector<ParseHandle>&, const ParseError*>;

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
};

BackendRequests& backendRequests();

// Keeps a completion in its table and gives the number that Java has to answer. All tables share
// one counter. Without a Java side the request fails like one without a network.
int keepRequest(BackendRequests::Results& table, ParseResult completion);
int keepRequest(BackendRequests::Answers& table, ParseAnswer completion);
int keepRequest(BackendRequests::Lists& table, ParseAnswers completion);

// What a backend exception says; null for null.
std::unique_ptr<ParseError> getParseError(ParseHandle exception);
