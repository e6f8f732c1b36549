#pragma once

#include "base/Value.h"
#include "slot/machine/BonusLook.h"
#include "slot/machine/MatchedPaylines.h"
#include "slot/machine/ReelLaps.h"
#include "slot/machine/ReelPictures.h"
#include "slot/machine/SymbolAnimationProtocol.h"
#include "slot/machine/SymbolPictures.h"
#include "slot/machine/course/Autoplay.h"
#include "slot/machine/course/Celebrations.h"
#include "slot/machine/course/Hold.h"
#include "slot/machine/course/Mechanism.h"
#include "slot/machine/course/PlayAccount.h"
#include "stage/Node.h"

#include <array>
#include <functional>
#include <map>
#include <memory>

namespace stage {
class Animation;
class FiniteTimeAction;
class Particles;
class RectClip;
class Sprite;
}

class Dialog;
class Feature;
class Features;
class MutateSymbolsRule;
class PrizePattern;
class Reel;
class SlotReader;
class SymbolNode;
class ZDMainScene;
class ZDPayLine;
class ZDSpinAction;
struct SlotRecord;

using ZDAnimType = AnimType;

// One slot machine on the screen, and the base of every title. It owns the title's slot, which
// decides each play at once; all that follows is its presentation.
//
// The base owns the course of a play: whether it starts, who holds the machine, when coins move,
// and which buttons work. A title says what happens, by its mechanisms (course/Mechanism.h) and by
// overriding operations. Four of these are its own part in a play, which the base leaves empty:
// `willPlay`, `adjustPrizes`, `playSettled` and `didPlay`, each told after the mechanisms. Into the
// others the base's version belongs, as a rule. In the order of a play:
//
//     repeatBet()     a request; it starts a play or changes nothing, and no title hears of it
//     willPlay        the play is sure to come: force stops, draw what it needs
//     doRepeatBet     mutateSymbols, spinReels, the stops; adjustPrizes, the coins, playSettled
//     didPlay         feed pots, owe what is decided; all of the above is saved at once
//     reelBounced, reelStopped, allReelsStopped
//     showPrizes      gatherMatchedPaylines, gatherMatchedPrizesActions, the big win, the count-up
//     playEnd         once, as soon as nobody holds the machine; the lines may still be showing
//
// Whatever must not be cut short keeps a `hold`. At most 10 reels with 8 rows; a cell is (reel,
// row) from the top left.
class ZDReelsNode: public stage::Node, public SymbolAnimationProtocol {
public:
    static constexpr int mostReels = 10;
    static constexpr int mostCells = ReelLaps::mostCells;
    static constexpr int tipZ = 20; // in front of all that a title puts over its reels
    using Actions = std::vector<stage::FiniteTimeAction*>;
    using Feature = ::Feature;

    ZDReelsNode();
    ~ZDReelsNode() override;

    // -- Set-up (ZDReelsNode.cpp). False when the title has no definition that can be played.
    using Node::init;
    virtual bool init(int gameId, ZDMainScene* scene);
    // These three throw std::out_of_range when the definition can't be played.
    virtual void initializeSlot();
    virtual std::unique_ptr<SlotReader> getSlotReaderFor(const ValueMap& definition);
    // The one place for a title's own keys; its slots are there.
    virtual void readDefinition(const Definition& definition);
    // Draws everything beside the tournament panel; called once.
    virtual void drawWithTournament();
    virtual std::string alternativeBackgroundFileName() { return {}; }
    virtual std::string gameTextureName();
    virtual std::vector<int> spinSounds() = 0;
    // Not opened yet; a title with rows of its own answers its own class.
    virtual Dialog* createPayTable();
    virtual std::unique_ptr<Feature> buildFeature(int id);
    Features& features() const { return *ownFeatures; }

    ZDMainScene* mainScene() const { return scene; }
    int gameId() const { return game; }
    Slot* getSlot() const override { return slot; }
    Slot& getMainSlot() const; // whichever is the current one
    // A further slot, from a map of the definition; `setSlot` makes one of them the current one.
    Slot* addSlot(const Definition& definition);
    void setSlot(Slot* own) { slot = own; }
    ValueMap mathInfo() const; // the title's definition
    Value getGameState() const; // what the title has kept
    void setGameState(const Value& state); // saves
    std::string replaceShort(const std::string& text) const; // "%s" by the short code
    // The id of one of the common sounds, or of the title's own set.
    int sound(const std::string& file) const;
    int getLineCount() const { return lineCount; }
    std::uint8_t getBlankSymbol() const { return blankSymbol; }
    std::uint8_t getBonusSymbol() const { return bonusSymbol; }
    std::string symbolName(std::uint8_t symbol) const; // "" for none
    std::uint8_t symbolNamed(const std::string& name) const; // 0 for none
    std::vector<int> getReelsPositions() const;

    // As the definition says, unless the title knows better.
    std::vector<std::uint8_t> wildSymbols;
    std::vector<std::uint8_t> scatterSymbols;
    std::uint8_t bonusSymbol = 0;
    std::uint8_t blankSymbol = 0;
    int minFeatureCount = 0; // symbols that start the feature

    // -- Background, frames and borders (ReelsArea.cpp). The measures are in this node's points.
    float reelWidth = 0;
    float reelGap = 0;
    float reelsX = 0;
    float reelsBaseY = 0;
    float reelMargin = 0;
    stage::Size reelsAreaSize;
    ReelPictures reelPictures;

    virtual void mkBackground();
    virtual void mkReelsArea();
    virtual void mkReelsBorders();
    // Three reels side by side: bases in one sheet below the symbols, frames in one above.
    void mkReelsArea(TextureManager* bases, TextureManager* frames, const ReelPictures& pictures);
    // Returns the frame's middle.
    stage::Sprite* mkReel(TextureManager* bases, TextureManager* frames, stage::Vec2 position,
                          float width, const ReelPictures& pictures, const FrameSide& left,
                          const FrameSide& right);
    static void mkReelBorder(TextureManager* sheet, stage::Node* parent, stage::Vec2 position,
                             float width, const std::string& side, const std::string& top,
                             const std::string& bottom);
    // The look of `alternativeBackgroundFileName` and the pictures' second borders.
    stage::FiniteTimeAction* alternativeBackgroundFadeAction(bool in, float seconds) const;
    // The two halves of a further look.
    stage::Node* addBonusBackground(const std::string& file);
    stage::Node* addBonusBorders(const std::string& side, const std::string& top,
                                 const std::string& bottom);
    std::string backgroundFileName() const;
    stage::Node* getBackground() const { return background.get(); }
    stage::Vec2 posForReel(int reel) const; // the bottom left corner of its window
    float centerOfReel(int reel) const;

    TextureManager* gameAtlas() const { return titleSheet.get(); }
    TextureManager* basesAtlas() const { return baseSheet.get(); }
    TextureManager* framesAtlas() const { return frameSheet.get(); }
    // From the title's own sheet.
    stage::Sprite* getGameSprite(const std::string& frame, stage::Vec2 position) const;
    stage::Animation* getGameAnimation(const std::string& frames, int first, int last,
                                       float framesPerSecond) const;
    stage::Texture* gameTexture() const { return pictures.getTexture(false); }
    stage::Texture* blurTexture() const { return pictures.getTexture(true); }

    // -- Symbols (ReelSymbols.cpp). The nodes of a column are children of the symbol layer.
    struct Column {
        stage::RectClip* clip = nullptr;
        stage::Node* node = nullptr; // inside the clip
        std::array<SymbolNode*, mostCells> symbols{};
        std::array<stage::Ref<stage::FiniteTimeAction>, mostCells> matchActions;
        stage::Ref<ZDSpinAction> spinAction;
        std::vector<stage::Particles*> flames;
        int spinPosition = 0; // of the strip that a spinning reel shows
        int nextZ = 0;
        int mostBonusSymbols = 0; // that one stop can show
    };
    Column& column(int reel) { return columns[reel]; }

    // The lower symbols cover those above them unless this is set, before the symbols are made.
    bool reverseSymbolOrder = false;
    stage::Size symbolSize;
    stage::Node* symbolLayer = nullptr; // a child, between the bases and frames of the reels

    // Called in the order of the symbols' ids, from 1.
    void addSymbolPath(const std::string& picture) { symbolPaths.push_back(picture); }
    const std::vector<std::string>& getSymbolPaths() const { return symbolPaths; }
    virtual stage::Rect symbolImgsRectForIx(int index, bool blurred) const;
    // Makes the sharp and the blurred pictures of the symbols.
    const SymbolPictures::Frames& preCreateSymbols();
    // False when the title's sheet has none of them.
    bool hasSymbolPictures() const { return !pictures.areMissing(); }
    // All columns, or one into its node: where the first reel's top symbol stands, the way to the
    // next reel and up to the row before, and a symbol's size.
    virtual void createSymbols();
    virtual void createSymbols(stage::Vec2 start, stage::Vec2 offset, stage::Size size,
                               stage::Node* parent, int reel);
    virtual SymbolNode* createSymbolNode(int reel, int row);
    virtual float getSymbolHeight(const SymbolPictures::Frames& frames);
    // Two reels in the frame of one.
    void placeTwoSymbolsPerReel();
    int pairedReelsCount() const { return visualWindowWidth() / 2; }

    virtual int visualWindowWidth() const;
    virtual int visualWindowHeight() const;
    int visualSymbolHeight(int reel) override;
    stage::Vec2 getSymbolOffset(int) const override { return symbolOffset; }
    stage::Vec2 getSymbolStartPos(int) const override { return symbolStart; }
    stage::Vec2 offsetForReel(int) override { return {}; }
    // Moves a symbol that is larger than its cell.
    virtual stage::Vec2 deltaForSymbol(std::uint8_t symbol);
    virtual stage::Vec2 deltaForSymbol(std::uint8_t symbol, int) { return deltaForSymbol(symbol); }

    SymbolNode* getSymbolNodeAt(int reel, int row) const;
    stage::Node* symbolSpriteAt(int reel, int row) override;
    std::uint8_t visualSymbolAt(Cell cell) override;
    std::uint8_t visualSpinSymbolAt(Cell cell) override;
    virtual void selectStartSpinPositions();
    void setSymbol(std::uint8_t symbol, int reel, int row) override;
    void reorderSymbol(stage::Node* symbol, int reel, int row);
    void updateSymbols(); // all as the slot has them

    stage::RectClip* clippingRectangle(int reel) const { return columns[reel].clip; }
    stage::Node* clippedNode(int reel) const { return columns[reel].node; }
    void addToSymbolLayer(stage::Node* node) { symbolLayer->addChild(node); }
    void removeFromSymbolLayer(stage::Node* node) { symbolLayer->removeChild(node); }

    // What a cell plays when it is part of a win, and what turns a reel.
    stage::FiniteTimeAction* getMatchAction(int reel, int row) const;
    void setMatchAction(int reel, int row, stage::FiniteTimeAction* action);
    ZDSpinAction* getSpinAction(int reel) const;
    void setSpinAction(int reel, ZDSpinAction* action);
    void setSymbolAction(ZDAnimType kind, std::uint8_t symbol,
                         stage::FiniteTimeAction* action) override;
    int zOrderForSymbol(std::uint8_t) override { return 0; }
    Cell cellAtPosition(stage::Vec2 world) override;
    void symbolAnimationStarted(stage::Sprite* picture) override;

    // Rows that the window hides don't count. The row found first is written where one is given.
    using SymbolTest = std::function<bool(std::uint8_t)>;
    bool hasSymbolOnReel(std::uint8_t symbol, int reel, int* row = nullptr) const;
    bool hasSymbolOnReel(const SymbolTest& test, int reel, int* row = nullptr) const;
    int symbolCountOnWindow(int symbol, int reel) const;
    int symbolCountOnWindow(const SymbolTest& test, int reel) const;
    std::vector<Cell> cellsOf(const MatchedPrize* prize) const;

    // Changes the current slot's strips as its definition's rules say.
    virtual void mutateSymbols();
    Reel& getOriginalReel(int reel); // before any change
    const std::map<std::uint8_t, std::uint8_t>& getMutatedSymbols();
    const std::vector<MutateSymbolsRule>& getMutableSymbols();
    // Writes a symbol of three rows over each marker of a strip that has room for it.
    static void replaceLongSymbol(Reel& reel, std::uint8_t marker, std::uint8_t top,
                                  std::uint8_t middle, std::uint8_t bottom);

    // -- A play, from the bet to the last reel (course/SpinCycle.cpp).
    // What the spin button does.
    void repeatBet();
    virtual void willPlay() {}
    // Seconds between `willPlay` and the play itself.
    virtual float getPlayDelay() { return 0; }
    virtual void doRepeatBet();
    virtual void repeatBet(bool resetWin);
    virtual void didPlay() {}
    // The play that runs, or the last one, took a free spin.
    bool isFreePlay() const { return freeSpinsBefore > 0; }
    int freeSpinsAtSpinStart() const { return freeSpinsBefore; }
    Slot* lastPlayedSlot() const { return playedSlot; }

    // Changes the matched prizes before they are paid, and nothing else: it may be asked again.
    virtual void adjustPrizes(MatchedPrizeTable&) const {}
    virtual void playSettled() {}
    // For `willPlay`, where the window will still change: this play is matched and paid by
    // `settle`, at the latest when its prizes are shown. Until then the player is owed what it
    // paid at the last `promisePrizes`, or else as it was drawn.
    void settleLater() { settlesLater = true; }
    void promisePrizes();
    void settle(); // once for a play
    // A win beside the slot's prizes, such as a pot or a slice, is decided or has grown: it is owed
    // and saved from now on. `owed.pay` credits and reports it; leaving the machine does so too.
    // What is emptied for it belongs into the same `UserDefaultsTogether`.
    void oweWin(OwedCoins& owed, std::int64_t more);

    virtual void spinReels();
    // Takes a reel out of the spin that has just started. A spin without any reel still ends.
    void keepReelStill(int reel);
    virtual void setSpinOrder();
    virtual void stopReels(); // the player wants to see the result
    void lockStopButton() { stoppable = false; } // for the rest of this play
    bool allowsToSkipLoops(int, int) override { return true; }
    void stopSpinSound();
    void reelBounced(SpinAction* action) override;
    void reelStopped(SpinAction* action) override;
    // An override calls the base's version in the end, now or later.
    virtual void allReelsStopped();
    bool spinning() const { return spinningReels.any(); }
    bool isSpinningReel(int reel) const { return reel < mostReels && spinningReels[reel]; }
    void setReelToStop(int reel, bool spins) { spinningReels[reel] = spins; }

    // -- What a stopping reel promises (course/ExpectantReels.cpp).
    virtual bool isFeatureSymbol(std::uint8_t symbol) { return symbol == bonusSymbol; }
    bool shouldPreannouncePrize(int reel);
    int preannounceSnd(int count);
    // Whether the reel after this one, which still spins, may complete something big: it runs
    // longer, in flames.
    virtual bool isNextReelExpectant(int) { return false; }
    void showExpectantReel(int reel);
    void resetLaps(int laps, int reel, bool faster);
    void addExpectantParticlesForReel(int reel);
    virtual std::string getExpectantParticlesPlist() { return "flame.plist"; }
    void setFlamesColor(int reel, stage::ColorF start);
    void startExpectantReelParticles(int reel);
    void stopExpectantReelParticles(int reel);

    // -- Prizes (course/Prizes.cpp).
    MatchedPaylines matchedPaylines;
    // For what a title shows as a line of its own: no pay line has such a number.
    static constexpr int ownLine(int number) { return -2 - number; }

    // An override calls the base's version in the end, now or later. That tells "PRIZES_SHOWN",
    // with itself as the event's `ZDReelsNode*`.
    virtual void showPrizes();
    virtual void doShowPrizes();
    virtual void gatherMatchedPaylines();
    virtual std::vector<MatchedPrize*>
    sortMatchedPaylines(const std::vector<MatchedPrize*>& prizes);
    // Prizes beyond the pay lines, such as scatters, are shown when the title says so.
    virtual bool includeInMatchedPaylines(const MatchedPrize* prize) const;
    // The last of the base's actions is `showPrizesFinished`. The next play or max bet stops them
    // all: a step that must happen is wrapped in `holding`.
    virtual void gatherMatchedPrizesActions(Actions& actions);
    virtual stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line);
    virtual stage::FiniteTimeAction* getMatchedActionForOneLine(const MatchedPaylines::MP& line);
    virtual void showPrizesFinished();
    virtual void stopShowingPrizes();
    bool isShowingPrizes() const;
    float prizeSequenceDuration() const;
    virtual bool wonBigWin();
    // Celebrates a win that is counted up for so many seconds; here by the common dialog.
    virtual void showBigWinDialog(long long credits, float seconds);
    float getBigWinDelay() const;
    virtual float getUpdateWinDelay() { return 0; }
    virtual void updateWinAndCredits(float seconds) const;
    // Of the slot that was played last, also when another is the current one by now.
    virtual long long visualWonCredits() const;
    std::int64_t unseenWin() const { return account.unseenWin(); }
    virtual int visualTotalCredits() const;
    // The seconds for which a win is counted up.
    static float getWinTuneDuration(long long won, int totalBet);
    ValueMap lastGameRecall() const;
    std::string winMessageFor(const MatchedPrize* prize) const;

    // -- Holding the machine, and what comes between two plays (course/BetweenPlays.cpp).
    Hold hold() { return holds.add(); }
    // The machine is held from now until the action has run, or is thrown away.
    stage::FiniteTimeAction* holding(stage::FiniteTimeAction* action);
    void holdAndCall(std::function<void()> function, float seconds);
    // The spin button works for one press, which goes to the function and is no request for a
    // play. Until then the machine is held; null takes the offer back.
    void offerSpin(std::function<void()> pressed) { offeredSpin = std::move(pressed); }
    bool isSpinOffered() const { return offeredSpin != nullptr; }
    // The machine is busy while the dialog is open; `then` runs when its time is over. False, and
    // it doesn't run, when there is no dialog.
    bool celebrate(const Celebrations::Maker& make, std::function<void()> then = {});
    virtual void playEnd();

    // A play runs, something is pending or is being celebrated.
    bool isBusy() const;
    // From the request until the prizes are shown.
    bool awaitsResult() const { return phase != Phase::Idle && phase != Phase::Ending; }
    bool mayBeStopped() const { return stoppable && phase == Phase::Spinning; }
    bool mayBeLeft() const; // not busy, and no free spins are left
    bool allowsToChangeBet() const;
    int freeSpins() const; // that are left
    void maxBet();
    void betChanged(); // by the player, whose choice holds for the next machine, too
    void betRaised(); // by this machine, for a feature
    void notEnoughReturnToGame(); // to the highest bet that the coins allow
    void notEnoughBuyCoins();

    // Free spins and autoplay go on by themselves when the lines have been shown, the machine isn't
    // busy, no dialog is open and the player has had time to read his win.
    void beginAutoplay();
    void endAutoplay(); // free spins that are left are played first
    bool isAutoplayActive() const { return autoplay == Autoplay::On; }
    void autospin(); // they needn't wait for the lines

    // Runs the function once, unless it is cancelled by its number, which then reads 0.
    int postCallback(std::function<void()> function, float seconds);
    void cancelCallback(int& number);

    // -- The lines over the reels (PayLines.cpp); only machines of 2 to 9 lines have any.
    void mkPayLines();
    // How a line runs over three reels; they count from 0, and a definition lists them in this
    // order.
    std::vector<stage::Vec2> wayOfPayLine(int line) const;
    void showAllPayLines();
    void hideAllPayLines();
    void hidePayLinesWithFade(float seconds);
    void showPayLinesWithFade(float seconds);
    void cancelPaylineAutoShow();
    void showAllPayLinesFilled();
    void showPayLineFilled(int line);
    bool mustShowPaylineCircles() const { return lineCount >= 2 && lineCount <= 9; }

    // -- For developers and tests (Cheats.cpp). False, and nothing has changed, while the machine
    // is busy or when no such stops are found.
    struct Cheat {
        std::string name;
        std::function<void()> action;
    };
    static constexpr int everyReel = -1;
    virtual std::vector<Cheat> paytableCheats();
    virtual std::vector<Cheat> customCheats() { return {}; }
    // The next play takes the stops that score best, above 0; the function looks at the slot.
    bool forceStops(const std::function<int()>& score, int enough, int tries);
    bool forcePrize(const PrizePattern* pattern); // and plays
    bool forceSymbol(std::uint8_t symbol, int reel);
    bool forceWonJackpot();
    // What the placeholders turn into at the next `mutateSymbols`; this one never refuses.
    void forceMutations(const std::map<std::uint8_t, std::uint8_t>& targets);

    void onEnter() override;
    void cleanUp() override;

protected:
    // For the `initializeSlot` of a second reels node inside a title: it plays one of its host's
    // slots, and only when it is asked to. The host holds the machine meanwhile.
    void borrowSlot(const ZDReelsNode& host, Slot* borrowed);

private:
    friend class Mechanism;
    enum class Phase { Idle, Starting, Spinning, Stopped, Ending };

    template<class Moment, class... Arguments>
    void tell(Moment moment, Arguments&&... arguments) const
    {
        for (Mechanism* mechanism : mechanisms)
            (mechanism->*moment)(arguments...);
    }

    SlotRecord& currentRecord();
    bool isGuest() const { return guest; }
    void addReelBorders(stage::Node* parent, const std::string& side, const std::string& top,
                        const std::string& bottom);
    void countBonusSymbols();
    stage::FiniteTimeAction* symbolActionFor(ZDAnimType kind, int reel, int row) const;
    void startPlay();
    void play();
    void refuseBet();
    MatchedPrizeTable& matchAndAdjustPrizes();
    void lastReelStopped();
    void passStopOn(std::size_t mechanism);
    void showDialogsIfNeeded(); // the jackpot's wheel, when this play has won it
    bool isPayLine(int line) const;
    bool isPending() const;
    void goOn();
    void endPlayIfDue();
    void startNextPlayIfDue();
    void showPayLinesLater();

    ZDMainScene* scene = nullptr;
    int game = 0;
    std::string shortCode;
    std::vector<Mechanism*> mechanisms;
    std::unique_ptr<Features> ownFeatures;

    stage::Ref<stage::Node> background;
    BonusLook alternativeLook;
    stage::Ref<TextureManager> baseSheet;
    stage::Ref<TextureManager> titleSheet;
    stage::Ref<TextureManager> frameSheet;

    std::vector<std::shared_ptr<SlotRecord>> records; // the main slot's first
    Slot* slot = nullptr; // the current one
    Slot* playedSlot = nullptr;
    const Slot* countedSlot = nullptr; // whose bonus symbols the columns know
    std::map<std::string, std::uint8_t> symbolNames;
    int lineCount = 0;
    bool fixedLines = false;
    bool guest = false;

    std::vector<std::string> symbolPaths;
    SymbolPictures pictures;
    stage::Vec2 symbolStart;
    stage::Vec2 symbolOffset;
    std::array<Column, mostReels> columns;
    std::map<std::pair<ZDAnimType, std::uint8_t>, stage::Ref<stage::FiniteTimeAction>>
        symbolActions;
    std::vector<stage::Ref<stage::Sprite>> movingSymbols; // over the reels until they spin
    std::vector<ZDPayLine> payLines;

    Phase phase = Phase::Idle;
    int freeSpinsBefore = 0;
    bool stoppable = false;
    bool settlesLater = false;
    PlayAccount account;
    OwedCoins jackpot; // that the bet of this play has won
    std::vector<int> titleSpinSounds;
    int spinSound = -1; // the one that plays
    std::bitset<mostReels> spinningReels;
    int featureSymbolsSeen = 0;

    stage::Ref<stage::FiniteTimeAction> prizeSequence;
    bool waitsForLines = false;
    int countUp = 0; // the callback that waits to start it; then 0
    Holds holds;
    std::function<void()> offeredSpin;
    Celebrations celebrations;
    Autoplay autoplay = Autoplay::Off;
    int lastCallback = 1000;
};
