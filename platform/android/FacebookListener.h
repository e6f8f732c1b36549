/*
 * Declares the callbacks through which answers of the social network reach the game, with the
 * small types they carry.
 */
#pragma once

#include <string>

// Has no content, so onRequestInvitableFriends tells only that an answer came.
struct FBInvitableFriendsInfo {};

struct FBGraphUser {
    std::string userId;
    std::string name;
    // The reference lives as long as the user object; copy the text to keep it after
    // onGetUserInfo.
    const std::string& getUserId() const { return userId; }
    const std::string& getName() const { return name; }
};

// Hears what the social network answers.
class FacebookListener {
public:
    virtual void onLogin(bool loggedIn, const std::string& message) = 0;
    virtual void onSharedSuccess(const std::string& message) = 0;
    virtual void onSharedFailed(const std::string& message) = 0;
    virtual void onSharedCancel() = 0;
    virtual void onAPI(const std::string& tag, const std::string& body) = 0;
    virtual void onPermission(bool granted, const std::string& message) = 0;
    virtual void onFetchFriends(bool succeeded, const std::string& message) = 0;
    virtual void onRequestInvitableFriends(const FBInvitableFriendsInfo& friends) = 0;
    virtual void onInviteFriendsWithInviteIdsResult(bool succeeded, const std::string& message) = 0;
    virtual void onInviteFriendsResult(bool succeeded, const std::string& message) = 0;
    virtual void onGetUserInfo(const FBGraphUser& user) = 0;

protected:
    // Protected, so nobody can delete a listener through this interface; whoever made it keeps it.
    ~FacebookListener() = default;
};
