#pragma once

#include "platform/android/Backend.h"

// Signing in with an account of Google or Amazon, which the backend's user is then linked with.
// An earlier sign-in ends without success when the next one with the same service starts.
bool googleSignIn_isAvailable();
bool googleSignIn_isLinked(ParseHandle user);
void googleSignIn_unlink(ParseHandle user);
void googleSignIn_logInInBackground(const SignInAnswer& completion);

bool amazonSignIn_isAvailable();
bool amazonSignIn_isLinked(ParseHandle user);
void amazonSignIn_unlink(ParseHandle user);
void amazonSignIn_logInInBackground(const SignInAnswer& completion);
