#pragma once

#include "game/ZumoraGame.h"

#include <optional>

class Slot;
class ZDMainScene;
class ZDReelsNode;
struct JackpotInfo;

// The promoted title of these days.
struct PromoGame {
    int game;
    double startDate;
    double endDate;
};

// What a bet may bring besides its play: a new level, or the jackpot.
struct BetRewards {
    OwedCoins levelUp; // until the level's banner has shown; with loyalty points
    OwedCoins jackpot; // until its wheel has stopped
};

// The game of this edition.
class ZumoraDovelGame: public SingletonImpl<ZumoraDovelGame, ZumoraGame> {
public:
    ZumoraDovelGame();
    ~ZumoraDovelGame() override;

    void createInstances() override;
    void addRunTasks(std::vector<RunTask>& tasks) override;
    void performLaunchTasks(bool fromForeground) override;
    void appDidEnterBackground() override;
    void registerPopUps(bool fromForeground) override;
    void dateTimeVerifiedNotification() override;

    void registerForRemoteNotifications(float delay) override;
    bool showReengageGiftDialog(OwedCoins coins, const ValueMap& gift) override;
    bool showExpiredPromoDialog() override;

    // The catalogue of titles.
    std::string gameName(int id) override;
    std::string gameTitle(int id) override;
    std::string shortNameForGame(int id) override;
    int gameForShortName(const std::string& shortName) override;
    std::string gameClass(int id) override;
    std::string currentGameTitle() override;
    // The reels of a title for the scene that is to show them; null when there are none that can be
    // played.
    ZDReelsNode* createGameNode(int id, ZDMainScene* scene);

    // What the lobby shows (GameLists.cpp).
    bool gameIsUnderMaintenance(int id);
    bool gameIsSelectable(int id);
    int getFirstSelectableGame(int id); // this one if it is; `noGame` when none is
    int getLastGamePlayed();
    bool isPromoGame(int id) const;
    std::vector<int> promoGames() const;
    const PromoGame* activePromoGame();
    std::string gameFeedImage(int id);

    bool shouldPlayLocalMovie();
    void postLocalMovieWatched() override;
    void videoWatched(bool watched) override;

    // Play.
    std::int64_t levelUpLimitAt(int index) override;
    std::int64_t levelUpCoinsReward();
    int levelUpZRPointsReward(int status);
    BetRewards reportBet(int bet, Slot& slot); // saves the record
    void reportWin(std::int64_t win);

    // Daily spin and hourly bonus (Bonuses.cpp).
    bool canOpenDailySpinOn(SceneProtocol* scene) override;
    std::string notificationSoundFile() override;

    void showNewStatusDialog() override;

    // The shared jackpot (Jackpots.cpp). Level 0 is the highest.
    void refreshJackpots() override;
    const JackpotInfo* jackptInfo() const { return jackpots.get(); }
    std::int64_t jackpotValueForLevel(int level);
    bool jackpotsBetReported(int bet);
    std::vector<float> levelsWinOddsWithTotalBet(std::int64_t totalBet);
    OwedCoins oweJackpot(std::int64_t totalBet);
    void payJackpot(std::int64_t totalBet, OwedCoins owed);
    void payJackpotLevel(int level, OwedCoins owed, bool notify);

    // Screens (Scenes.cpp).
    void showMainScene() override;
    void changeToGame(int id);

    // The social network and shares. A share answers false when the player isn't logged in.
    void requestFBUserInfo() override;
    void onAPI(const std::string& tag, const std::string& body) override;
    void showFBLoginNeededMessage() override;
    std::vector<std::string> readPermissions() override;
    std::string fbUserId(); // the record's, which stays when he signs out
    std::string fbUserName();
    double fbShareRemainingSeconds();
    std::string defaultFeedImage();
    bool fbShare();
    bool fbLevelUpShare();
    bool fbDailySpinShare(std::int64_t amount);
    bool fbZRStatusShare(const std::string& status);
    bool fbTournamentShareWithCoins(const std::string& prize, int rank, int game, bool feedback);
    bool fbBigWinShare(const std::string& amount, int game);
    bool fbJackpotShare(const std::string& amount, int game);

    std::int64_t getProductAmount(const IAPProduct& product) override;
    void creditPurchase(const IAPProduct& product, std::int64_t coins,
                        PurchaseValidationResult result) override;
    bool showTournamentWonDialogWithRank(int rank, int prize, int game,
                                         const std::string& name) override;
    // What FBProfilePictureSprite shows of somebody in a tournament who plays that machine.
    std::string tournamentPictureId(const std::string& userId, int game);
    std::string gamePictureId(int game); // the machine's own; "" for one that there isn't
    bool showLoyalCustomerGiftDialogWithCoins(OwedCoins coins) override;

private:
    void initializeGame();
    void gameChanged(const ValueMap& change);
    bool giveUpdateGift();
    bool openDailySpin();

    void takeJackpot(ParseHandle object);
    void paidFromEarlierRun(const OwedCredits::Owed& owed) override;
    void reportJackpot(std::int64_t amount, int level, const std::string& shortName);
    std::unique_ptr<JackpotInfo> jackpots;

    std::optional<PromoGame> promotion;
    double promotionIsKnownUntil = 0;
    double lastLocalMovieTime = 0;
};
