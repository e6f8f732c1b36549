#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

class FacebookListener;

// What a player shares. The network itself asks for the link alone.
struct FBShareInfo {
    int shareKind = 1;
    std::string shareLink;
    std::string shareAppName;
    std::string shareText;
    std::string sharePicture;
};

// The social network: its session, permissions, dialogs and Graph requests. What it answers later
// goes to the one listener, on the game's thread.
class PluginFacebook {
public:
    static void setListener(FacebookListener* listener);
    static FacebookListener* getListener();
    static void removeListener() { setListener(nullptr); }

    // The completion has run when this returns.
    static void initializeFacebook(const std::function<void()>& completion) { completion(); }
    static void logout();
    static bool isLoggedIn();
    static std::string getUserID();
    static std::string getAccessToken();
    static std::string getSDKVersion();

    static std::vector<std::string> getPermissionList();
    static void requestReadPermissions(const std::vector<std::string>& permissions);
    static void requestPublishPermissions(const std::vector<std::string>& permissions);

    // A Graph request such as ("me", "GET", {{"fields", "id"}}); `onAPI` gets the tag with the
    // answer's body, which is empty when the request has failed.
    static void api(const std::string& path, const std::string& method,
                    const std::map<std::string, std::string>& params, const std::string& tag);
    // The address of such a request. It holds the session's token: never log it.
    static std::string graphUrl(const std::string& path, std::map<std::string, std::string> params);

    static void shareDialog(const FBShareInfo& share);
    // Gets the ids of the invited, none when the player thought better of it.
    static void
    inviteFriends(const std::function<void(const std::vector<std::string>& ids)>& callback);

    // These belong to other platforms and do nothing here; the backend logs players in.
    static void init() {}
    static void login(bool) {}
    static void login(std::vector<std::string>&, bool) {}
    static void inviteFriendsWithInviteIds(const std::vector<std::string>&, const std::string&,
                                           const std::string&)
    {
    }
    static void requestInvitableFriends(const std::map<std::string, std::string>&) {}
};

void fbAppEvents_LogEvent(const std::string& event);
void fbAppEvents_LogPurchase(float amount, const std::string& first, const std::string& second);
