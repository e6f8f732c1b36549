/*
 * Signing in with Google, Amazon or Apple does nothing here. The login calls return without
 * running their completions, so no caller may wait for one, and the isLoggedIn questions answer
 * false.
 */
#include "game/ZumoraGame.h"

void ZumoraGame::loginWithGoogle(const SignInCompletion&) {}
void ZumoraGame::loginWithAmazon(const SignInCompletion&) {}
void ZumoraGame::loginWithApple(const SignInCompletion&) {}
bool ZumoraGame::isLoggedInWithGoogle() { return false; }
bool ZumoraGame::isLoggedInWithAmazon() { return false; }
bool ZumoraGame::isLoggedInWithApple() { return false; }
void ZumoraGame::googleUnlinkUser(ParseHandle) {}
void ZumoraGame::amazonUnlinkUser(ParseHandle) {}
void ZumoraGame::appleUnlinkUser(ParseHandle) {}
void ZumoraGame::appleSignInUserData(const SignInData&) {}
void ZumoraGame::googleSignInUserData(const SignInData&) {}
void ZumoraGame::amazonSignInUserData(const SignInData&) {}
