#pragma once

#include "platform/android/Backend.h"
#include "platform/android/Questions.h"

// What a request comes to that couldn't be made.
extern const ParseError noConnection;

// All of the backend's requests share one counter.
int getParseCallbackId();

// The backend's requests that wait for their answers, one table for each kind.
struct BackendRequests {
    struct Results: Questions<bool, const ParseError*> {
        Results(): Questions(getParseCallbackId, false, &noConnection) {}
    };
    struct Answers: Questions<ParseHandle, const ParseError*> {
        Answers(): Questions(getParseCallbackId, nullptr, &noConnection) {}
    };
    struct Lists: Questions<const std::vector<ParseHandle>&, const ParseError*> {
        Lists(): Questions(getParseCallbackId, {}, &noConnection) {}
    };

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

// What a backend exception says; null for null.
std::unique_ptr<ParseError> getParseError(ParseHandle exception);
