#pragma once

#include "base/Singleton.h"
#include "base/Value.h"
#include "game/coins/OwedCoins.h"
#include "game/coins/OwedCredits.h"
#include "game/loyalty/LoyaltyGifts.h"
#include "game/record/Levels.h"
#include "game/record/SessionStatistics.h"
#include "game/store/PaidPurchases.h"
#include "platform/android/Backend.h"
#include "platform/android/DeviceListener.h"
#include "platform/android/FacebookListener.h"
#include "platform/android/IAPListener.h"
#include "stage/Counted.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <set>
#include <string>
#include <utility>
#include <vector>

class ActivityIndicator;
class Dialog;
class SceneProtocol;
class TournamentDesk;
class TournamentTicket;
struct GameDevelopmentState;
struct IAPProduct;
struct PurchasePrices;
struct TournamentPrizeScheme;

namespace stage {
class Node;
struct Vec2;
}

// One step of the start-up; each runs in a frame of its own.
struct RunTask {
    std::string label;
    std::function<void()> action;
};

// What the backend says of a purchase.
enum PurchaseValidationResult { PurchaseInvalid, PurchaseValid, PurchaseNotValidated };

// The game behind all screens: it starts up, logs the player in, and keeps everything that lives
// longer than a screen. What differs between editions is virtual and stands in the edition's
// class, `ZumoraDovelGame` here.
//
// Its operations are many; each group below has a source of its own, here or in a room of this
// folder, and rules that are only numbers stand apart as plain functions. Who signs in, buys,
// shares or asks the backend gets the answer later, on the game's thread.
class ZumoraGame: public AbstractSingleton<ZumoraGame>,
                  public IAPListener,
                  public FacebookListener,
                  public DeviceListener {
public:
    using Completion = std::function<void()>;
    using SignInCompletion = std::function<void(bool signedIn)>;
    using SignInData = std::unordered_map<std::string, std::string>;

    ZumoraGame();
    ~ZumoraGame() override;

    // -- Start-up. Makes the other singletons; then `run` shows the loading screen, switches input
    // off and runs the tasks.
    virtual void createInstances() = 0;
    virtual void addRunTasks(std::vector<RunTask>& tasks);
    void run();
    void runTasks(std::vector<RunTask> tasks);

    // -- Log-in (LogIn.cpp). Every road ends in `runWithParseUser`, which shows the lobby.
    void logIn();
    void playAsGuest(const Completion& continuation);
    void renewSessionIfNeeded(const ParseError* error, const Completion& continuation);
    virtual void runWithParseUser();
    // For whoever gives the game a user after its start: nothing when it has one already.
    void takeUpLateUser();
    // The record is another player's now: so is all else on this device that tells of the player.
    void playerChanged();

    // -- Launch, foreground and background (Launch.cpp).
    virtual void performLaunchTasks(bool fromForeground);
    virtual void appWillEnterForeground();
    virtual void appDidEnterBackground();
    void optimizeSpace(int keepRecent);

    // -- Start-up pop-ups (PopUps.cpp).
    virtual void registerPopUps(bool fromForeground);
    virtual bool shouldRegisterCampaignPopUps();

    // -- The server's time, and where the game may be played (Regions.cpp).
    void queryParseServerTime();
    double parseServerTimeDiff() const { return serverTimeDiff; }
    virtual void dateTimeVerifiedNotification();
    bool dateTimeVerified();
    static double currentTime();
    void queryLocation();
    bool userMatchesLocation(const std::string& pattern) const;
    // Both show a notice when the answer is no.
    bool checkAppAllowed();
    bool checkInAppPurchasesAllowed();
    virtual bool showGDPRConsentRequestDialog();

    // -- Push notifications and links (Notifications.cpp). A gift code that waits in
    // `notificationData` is sent to the backend: true when there was one. One that opens the game
    // waits until the player is logged in and his record is there.
    bool checkNotificationData() override;
    virtual void registerForRemoteNotifications(float delay);
    // True when a dialog has opened.
    virtual bool showReengageGiftDialog(OwedCoins coins, const ValueMap& gift) = 0;
    virtual bool showExpiredPromoDialog() = 0;
    std::string getPushChannel() override;

    // -- The player's right to be forgotten (DataDeletion.cpp).
    bool deletePersonalDataRequested() const;
    bool deletePersonalDataReady();
    // Makes the request, or carries out one that is ready. After a failure all is as it was.
    enum class Deletion { Requested, Done, Failed };
    void deletePersonalData(const std::function<void(Deletion)>& completion);
    void cancelDeletePersonalDataRequest();
    // On this device. Another one of his may have carried out the request.
    void forgetPlayer();

    // -- The machines (GameLists.cpp). Ids run from 0; the one after the last is no machine.
    static constexpr int noGame = 252;
    virtual std::string gameName(int id) = 0; // as in file names
    virtual std::string gameTitle(int id) = 0; // as players see it
    virtual std::string shortNameForGame(int id) = 0; // its key wherever something is kept
    virtual int gameForShortName(const std::string& shortName) = 0;
    virtual std::string gameClass(int id) = 0; // the class of its reels, and its set of sounds
    virtual std::string currentGameTitle() = 0;
    void queryHotGames();
    const std::vector<int>& hotGames();
    const std::vector<int>& newGames() const { return newGameIds; }
    std::vector<std::string> favouritesGames(const std::set<std::string>& featured);
    static void addNewGamesTo(std::vector<std::string>& list, const std::vector<std::string>& from,
                              int max);

    // -- Sibling apps and movies that pay (PromotedApps.cpp).
    ValueMap promotedApp();
    bool isPromotedAppInstalled();
    static std::string promotedAppURLFrom(const ValueMap& app);
    std::string promotedAppURL();
    void openPromotedApp();
    void playPromotedApp();
    bool isLocalMovieAvailable();
    void playLocalMovie();
    virtual void playMovie(const std::string& file, Completion completion, float closeButtonDelay);
    virtual void postLocalMovieWatched();
    virtual void videoWatched(bool watched);

    // -- What machines keep in the player record (GameStates.cpp).
    Value getGameState(int id);
    virtual void setGameState(const Value& state, int id);
    bool hasTag(const std::string& tag) const;
    // Features that introduce themselves once, by their numbers 0 to 31.
    int getOnboardingFeature() const;
    void setOnboardingFeature(int features);
    bool isFeatureOnboarded(int feature) const;
    void setFeatureOnboarded(int feature);

    // -- Coins, experience and levels (Credits.cpp). Coins that are not a machine's own play change
    // only here; the source says what for.
    virtual void addCredits(std::int64_t amount, const std::string& source, bool notify);
    void trackMIMO(const std::string& source, std::int64_t coins, int events);
    std::int64_t xp() const;
    float currentBetToXPRule();
    std::int64_t convertXPToBet(std::int64_t xp); // the bets that give this experience
    int level();
    int levelForXP(std::int64_t xp);
    float levelProgress();
    virtual std::int64_t levelUpLimitAt(int index) = 0;
    // A coin amount that grows with the player's level.
    std::int64_t valueWithSlope(std::int64_t value, float slope);
    static std::int64_t round(std::int64_t value);
    static std::int64_t prob_rnd(double value);

    static std::string fmt_time(double seconds, bool compact);
    static std::string fmt_num(std::int64_t value);
    static std::string fmt_money(std::int64_t value);
    static std::string fmt_size(std::int64_t value, bool label, int decimals);
    static std::string fmt_ord(int place);

    // -- Daily spin and hourly bonus (Bonuses.cpp).
    double dailySpinRemainingSeconds();
    bool dailySpinEnabled();
    virtual bool canOpenDailySpinOn(SceneProtocol* scene) = 0;
    int dailySpinReturnDayCount();
    double hourlyBonusRemainingSeconds();
    bool hourlyBonusEnabled();
    int hourlyBonusCredits();
    void collectHourlyBonus(bool notify);
    virtual void addHourlyBonusCredits(bool notify);
    virtual std::string notificationSoundFile() = 0;

    // -- Zumora Rewards (Loyalty.cpp).
    int zrPoints() const;
    int zrStatus();
    static std::string zrStatusName(int status);
    void addZRPoints(int points);
    float zrMultiplier();
    std::vector<std::int64_t> iapZRCredits(); // by coin pack
    virtual void showNewStatusDialog() = 0;

    // -- Statistics of the play in one machine, and the machines' definitions (Statistics.cpp).
    void reportBet(int bet, std::int64_t reward, int ante);
    void reportWin(std::int64_t win);
    void dumpGameSessionStats();
    const SessionStatistics& sessionStatistics() const { return session; }
    double gameSessionPayout() const;
    double gameSessionVolatility() const;
    // The payouts between which the machine's own lies; 90 % sure with z = 0.
    std::pair<double, double> gameSessionConfidenceInterval(double z) const;
    virtual ValueMap mathInfoForGame(int id);
    void pruneMemoryUsage();

    // -- The shared jackpot (Jackpots.cpp).
    void startUpdatingJackpots();
    void stopUpdatingJackpots();
    virtual void refreshJackpots();

    // -- Screens (Scenes.cpp).
    virtual void showMainScene() = 0;
    // Leaves the machine for good; answers the running scene.
    SceneProtocol* cleanUpGameScene();
    void showConnectionDialog(stage::Node* scene);
    void clearConnectionDialog();

    // -- Services (Services.cpp).
    static void runOnMainThread(std::function<void()> work);
    // The address without blanks, or "" when it is none.
    static std::string validateEmail(const std::string& text);
    void setOneSignalUserId(const std::string& id) override;
    // Sparks of the season's skin, where a touch is "in the view".
    virtual void showTouchParticles(stage::Vec2 placeInView);
    void getFreeCoinsByEmail(int coins, bool invalid);
    void sendFreeCoinsByEmail(int coins, const std::string& email);
    void onAppRated() override { purchaseInProgress = false; }

    // -- The social network (Facebook.cpp).
    bool fbSessionOpened(); // on this device, whoever's it is
    bool isLoggedInWithFacebook(); // the player is linked, and the session is open
    bool checkFBSession(bool showMessage);
    void loginWithFacebook(const SignInCompletion& completion);
    void linkCurrentUserWithFacebook(const SignInCompletion& completion, bool flag);
    void loginWithCallback(const SignInCompletion& completion);
    void linkWithCallback(const SignInCompletion& completion, bool flag);
    void toggleFacebook(const SignInCompletion& completion);
    virtual void facebookUnlinkUser(ParseHandle user);
    virtual void linkedWithFacebook();
    void fbSessionStarted();
    virtual void fbSessionRestartedTasks();
    void refreshPermissionList();
    std::vector<std::string> missingReadPermissions();
    void requestMissingReadPermissions();
    void requestReadPermissions(const std::vector<std::string>& permissions);
    void showFBReadPermissionNeededMessage(const std::vector<std::string>& permissions);
    virtual void requestFBUserInfo();
    virtual void showFBLoginNeededMessage();
    virtual std::vector<std::string> readPermissions() = 0;
    std::string fbSessionUserId(); // of whoever is signed in on this device
    virtual std::string getUserEmail();
    virtual void setUserEmail(const std::string& email);
    void setUserName(const std::string& first, const std::string& last);
    void onLogin(bool loggedIn, const std::string& message) override;
    void onAPI(const std::string& tag, const std::string& body) override;
    void onPermission(bool granted, const std::string& message) override;
    void onFetchFriends(bool succeeded, const std::string& message) override;
    void onRequestInvitableFriends(const FBInvitableFriendsInfo& friends) override;
    void onInviteFriendsWithInviteIdsResult(bool succeeded, const std::string& message) override;
    void onInviteFriendsResult(bool succeeded, const std::string& message) override;
    void onGetUserInfo(const FBGraphUser& user) override;

    // -- Shares (Shares.cpp).
    virtual void fbFeedShare(const std::string& picture, const std::string& text,
                             const std::string& kind, bool rewarded, bool feedback);
    virtual void clearFBShareInfo();
    void onSharedSuccess(const std::string& message) override;
    void onSharedFailed(const std::string& message) override;
    void onSharedCancel() override;

    // -- Other accounts (SignIn.cpp).
    void loginWithGoogle(const SignInCompletion& completion);
    void loginWithAmazon(const SignInCompletion& completion);
    void loginWithApple(const SignInCompletion& completion);
    bool isLoggedInWithGoogle();
    bool isLoggedInWithAmazon();
    bool isLoggedInWithApple();
    void googleUnlinkUser(ParseHandle user);
    void amazonUnlinkUser(ParseHandle user);
    void appleUnlinkUser(ParseHandle user);
    virtual void appleSignInUserData(const SignInData& data);
    virtual void googleSignInUserData(const SignInData& data);
    virtual void amazonSignInUserData(const SignInData& data);
    // Whoever shows with what the player is connected looks anew ("FB_STATE_CHANGED").
    void tellSignInsChanged();

    // -- The store's products and the way of a purchase (Store.cpp).
    void requestProductsInfo();
    bool inAppProductsAccepted() const { return productsReceived; }
    bool checkBeforeBuy(bool showAlert);
    std::string formattedPriceForProductId(const std::string& productId);
    // The price that the game counts with; players see the store's.
    virtual double priceValue(const std::string& productId);
    static bool isVIPBonusPack(const std::string& productId);
    // The player gets the coins that he was shown, or what the product brings now if that is more.
    void buyProduct(const std::string& productId, std::int64_t coinsShown = 0);
    void restorePurchases();
    void waitForIAPTransaction();
    void finishIAPTransactionWait(); // input is on again
    PurchasePrices purchasePrices();
    float moneySpent();
    float avgSpentByIAP();
    float daysSinceLastIAP();
    float daysSinceInstall();
    void onSuccess(const IAPProduct& product) override;
    void onPending() override;
    void onFailure(const std::string& error) override;
    void onRestored(const IAPProduct& product) override;
    void onProductRequestSuccess(const std::vector<IAPProduct>& products) override;
    void onProductRequestFailure(const std::string& error) override;
    void onRestoreComplete(bool succeeded, const std::string& error) override;

    // -- Crediting purchases (Purchases.cpp).
    void processTransaction(const IAPProduct& product);
    virtual std::int64_t getProductAmount(const IAPProduct& product) = 0;
    virtual void creditPurchase(const IAPProduct& product, std::int64_t coins,
                                PurchaseValidationResult result)
        = 0;

    // -- Tournaments (Tournaments.cpp).
    virtual bool tournamentsEnabled();
    bool showTournaments();
    TournamentTicket* tournamentTicket() const; // in the running one, or null
    void tournamentsWinReported(std::int64_t win);
    void tournamentsBetReported(int bet);
    void startUpdatingTournamentTicket();
    void stopUpdatingTournamentTicket();
    void registerTournamentFinishedCallbacks();
    void queryPrizeSchemes();
    void prizeSchemeForPlayers(int players,
                               const std::function<void(const TournamentPrizeScheme&)>& callback);
    bool isTournamentWinner(std::int64_t rank);
    // Seconds left, and the part of the time that has gone.
    std::pair<double, double> timeLeftAndProgressForActiveTournament(ParseHandle tournament);
    bool pendingCheckForTournamentResults();
    void checkForWonTournaments();
    std::string tournamentsUserId();
    void
    queryActiveTournaments(std::function<void(const std::vector<ParseHandle>& found)> callback);
    virtual bool showTournamentWonDialogWithRank(int rank, int prize, int game,
                                                 const std::string& name)
        = 0;

    // -- Gifts for loyal customers (Gifts.cpp): the step reached, -1 for none, and its coins.
    std::pair<int, std::int64_t> currentLoyaltyGiftIndex();
    virtual bool showLoyalCustomerGiftDialogWithCoins(OwedCoins coins) = 0;

    // -- For developers (devtools/DevelopmentTracker.cpp): how far the work on a title has come.
    GameDevelopmentState developmentState(int gameId);
    stage::Node* createDevelopmentStateNode(); // of the current title; not added to a parent
    // An alert for each problem: with its components, or else with dates that it lacks.
    void checkGameState(int gameId, bool checkComponents);

    // -- What the groups share.
    int currentGame = 0; // the machine being played
    bool firstLaunch = false; // a new install
    bool appUpdated = false; // the version has changed, and its gift hasn't been given
    bool newPlayer = false; // a new install of somebody who has never played
    bool popUpsSuppressed = false; // the silent mode of the automatic tests
    bool deepLinkPending = false; // a gift from a notification or link is being collected
    bool purchaseInProgress = false; // the store has been asked and hasn't answered
    bool waitingForStoreTransaction = false; // input is off until the store answers
    bool clockVerified = false; // the device's clock agrees with the server's
    double serverTimeDiff = 0; // server minus device, seconds
    double sessionStartTime = 0;
    bool sessionActive = false;
    std::string country;
    std::string province;
    int timezone = 0;

protected:
    friend class OwedCoins;
    OwedCredits owedCredits;
    // Hears an event as long as the game lives.
    void listen(const char* event, std::function<void(void* data)> heard, int priority = 1);
    // An update counts as one, at every start, until this is called.
    void keepVersion();
    // The multiplier of a loyalty status.
    static float statusMultiplier(int status);

    std::vector<int> newGameIds;

private:
    // Start-up.
    void initializeBaseGame();
    void initializeServices();
    void addListeners();
    std::vector<stage::Ref<stage::Counted>> listeners;

    // Log-in.
    void recoverSession(const SignInCompletion& completion);
    void logInAsGuest();
    void takeUpUser();
    void tellWhoPlays();
    void logInLate();
    void replaceLostUser();
    bool isWithoutUser = false; // the game has started without one, or lost him
    bool isLoggingInLate = false;
    void registerInstall();
    void sessionAlreadyOpened(const ParseError* error);

    // Launch.
    void catchUp();
    void closeAppSession();
    void unableToSave(const ParseError* error);
    void fileDownloaded(const ValueMap& file);

    // Pop-ups. The queue starts at once, and they are registered in the next frame.
    void collectPopUps(bool fromForeground);
    bool isAboutToRegisterPopUps() const;

    // Time and regions.
    void compareClocks(double serverTime);
    bool isClockCompared = false; // whatever came of it
    bool takeLocation(const ValueMap& location, ParseHandle user);
    stage::Ref<Dialog> notAllowedDialog;

    // Notifications and their gifts. A notice shows its dialog; false when there is none.
    bool canTakeGifts = false;
    void askForAddressedGift();
    void takeGift(ParseHandle gift, const std::string& address);
    void announceGift(std::function<bool()> show);
    void registerGiftNotices();
    bool showNextGiftNotice();
    std::vector<std::function<bool()>> giftNotices;

    std::vector<int> hotGameIds;

    void orderPromotedApps(const ValueList& apps);
    std::vector<int> promotedOrder;
    std::size_t promotedPlace = 0;

    // Coins and experience.
    void payOwedCredits();
    // Together with what their details say. False when the player has had them already.
    bool creditOwed(const OwedCredits::Owed& owed, bool notify);
    virtual void paidFromEarlierRun(const OwedCredits::Owed&) {}
    double lastDailySpin() const;
    XPRules betToXPRules;

    void reportGameStatAtOnce(std::int64_t win, int bet);
    SessionStatistics session;

    stage::Ref<Dialog> connectionDialog;

    // The social network.
    std::string pendingShareKind;
    bool pendingShareRewarded = false;
    bool pendingShareFeedback = false;
    bool facebookSessionStarted = false;
    std::string facebookSessionOwner; // the user who has signed in by it in this run
    std::set<std::string> grantedPermissions;
    void enterWithFacebook(const ParseResult& answered);
    void offerOtherPlayer(const ParseResult& answered);
    ParseResult whenAnswered(const SignInCompletion& completion);
    void takeUpFacebook(const SignInCompletion& completion);
    bool isFacebookSessionHis();
    void closeFacebookSession();

    // The store.
    std::unique_ptr<ActivityIndicator> storeActivityIndicator;
    bool productsReceived = false;
    int productRequests = 0;
    void storeHasAnswered();

    // Purchases on their way to the player's coins.
    void resumePurchases();
    void validatePurchase(const PaidPurchases::Purchase& purchase);
    ValueMap receiptOf(const PaidPurchase& purchase);
    void creditTransaction(const PaidPurchases::Purchase& purchase,
                           PurchaseValidationResult result);
    void savePurchase(const PaidPurchases::Purchase& purchase);
    PaidPurchases paidPurchases;
    std::vector<LoyaltyGiftRule> loyaltyGiftRules;

    std::unique_ptr<TournamentDesk> tournaments;
};
