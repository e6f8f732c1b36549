#pragma once

#include "base/Value.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

class _jobject;

// An object of the backend, held on the Java side. One that an operation returns is valid until
// the current turn of the game's thread ends, one that a completion gets while that runs; whoever
// keeps it longer takes a handle of his own with `parse_Retain`.
using ParseHandle = _jobject*;

// What went wrong with a request; null stands for success.
struct ParseError {
    int code = 0;
    std::string domain;
    std::string message;
    ValueMap userInfo;
};

using ParseResult = std::function<void(bool succeeded, const ParseError* error)>;
using ParseAnswer = std::function<void(ParseHandle answer, const ParseError* error)>;
using ParseAnswers
    = std::function<void(const std::vector<ParseHandle>& answers, const ParseError* error)>;

ParseHandle parse_Retain(ParseHandle handle);
void parse_Release(ParseHandle handle);
// The same for whoever keeps it in an object or a function: it lives as long as the pointer.
using KeptParseObject = std::shared_ptr<_jobject>;
inline KeptParseObject parse_Keep(ParseHandle handle)
{
    return {parse_Retain(handle), parse_Release};
}

// The user. Every request answers later, on the game's thread.
void parse_Init();
ParseHandle parse_CurrentUser();
bool parse_CurrentUserIsNew();
void parse_LogInAsGuest(ParseResult completion);
void parse_Become(const std::string& sessionToken, ParseResult completion);
void parse_LogInWithFacebook(const std::vector<std::string>& permissions, ParseResult completion);
void parse_LinkUser(ParseHandle user, const std::vector<std::string>& permissions,
                    ParseResult completion, bool flag);
void parse_LogOutCurrentUser(bool deleteGuest);
void parse_OnFacebookLogin(bool loggedIn, const std::string& message);

// Sign-in with other accounts: the error, or the user's data.
using SignInAnswer = std::function<void(const ParseError* error,
                                        const std::unordered_map<std::string, std::string>& user)>;
void parse_LogInWithApple(SignInAnswer completion);
void parse_LogInWithGoogle(SignInAnswer completion);
void parse_LogInWithAmazon(SignInAnswer completion);
bool parse_SupportsAppleLogin();
bool parse_SupportsGoogleLogin();
bool parse_SupportsAmazonLogin();
bool parse_IsLinkedUserWithFB(ParseHandle user);
bool parse_IsLinkedUserWithApple(ParseHandle user);
bool parse_IsLinkedUserWithGoogle(ParseHandle user);
bool parse_IsLinkedUserWithAmazon(ParseHandle user);
void parse_UnlinkUserFromFB(ParseHandle user);
void parse_UnlinkUserFromApple(ParseHandle user);
void parse_UnlinkUserFromGoogle(ParseHandle user);
void parse_UnlinkUserFromAmazon(ParseHandle user);

// Cloud functions and saving.
void parse_CallFunc(const std::string& name, const ValueMap& parameters, ParseAnswer completion);
void parse_QueryCurrentUser(ParseAnswer completion);
void parse_SaveEventually(ParseHandle object, ParseResult completion);

// Objects and their fields.
ParseHandle parse_ObjectWithClassName(const std::string& className);
Value parse_GetValue(ParseHandle object, const std::string& key);
void parse_SetValue(ParseHandle object, const std::string& key, const Value& value);
void parse_UnsetValue(ParseHandle object, const std::string& key);
void parse_IncrementValue(ParseHandle object, const std::string& key, std::int64_t amount);
void parse_AddUnique(ParseHandle object, const std::string& key, const Value& value);
ParseHandle parse_GetObject(ParseHandle object, const std::string& key);
void parse_SetObject(ParseHandle object, const std::string& key, ParseHandle other);
std::string parse_GetObjectId(ParseHandle object);
double parse_GetObjectCreatedAt(ParseHandle object); // seconds since 1970, 0 for none
double parse_GetObjectUpdatedAt(ParseHandle object);
bool parse_IsDataAvailable(ParseHandle object);
void parse_ConvertToValueMap(ParseHandle object, ValueMap& map); // adds every key
void parse_DeleteObjects(const std::vector<ParseHandle>& objects);

// Queries: made, shaped and run in one turn.
ParseHandle parse_Query(const std::string& className);
void parse_SetLimit(ParseHandle query, int limit);
void parse_OrderByAscending(ParseHandle query, const std::string& key);
void parse_OrderByDescending(ParseHandle query, const std::string& key);
void parse_AddAscendingOrder(ParseHandle query, const std::string& key);
void parse_AddDescendingOrder(ParseHandle query, const std::string& key);
void parse_WhereKeyIsEqualTo(ParseHandle query, const std::string& key, const Value& value);
void parse_WhereKeyIsNotEqualTo(ParseHandle query, const std::string& key, const Value& value);
void parse_IncludeKey(ParseHandle query, const std::string& key);
void parse_SelectKeys(ParseHandle query, const std::vector<std::string>& keys);
void parse_FindObjects(ParseHandle query, ParseAnswers completion);
void parse_GetObjectInBackgroundWithId(const std::string& first, const std::string& second,
                                       ParseAnswer completion);
void parse_FetchInBackground(ParseHandle object, ParseAnswer completion);

// What an answer holds.
Value parse_AsValue(ParseHandle answer);
std::vector<ParseHandle> parse_AsVector(ParseHandle answer);
double parse_AsDate(ParseHandle answer);

// Where failed requests pass by; nothing is written on this platform.
void parse_log(const ParseError* error, const std::string& where);
