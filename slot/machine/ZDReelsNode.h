#pragma once

#include "base/Value.h"
#include "game/OwedCoins.h"
#include "slot/machine/Autoplay.h"
#include "slot/machine/MatchedPaylines.h"
#include "slot/machine/ReelLaps.h"
#include "slot/machine/SymbolAnimationProtocol.h"
#include "slot/machine/SymbolPictures.h"
#include "stage/Node.h"

#include <array>
#include <functional>
#include <map>
#include <memory>
#include <set>

namespace stage {
class Animation;
class EventListener;
class FiniteTimeAction;
class Particles;
class RectClip;
class SpriteBatch;
class Sprite;
}

class Dialog;
class MutateSymbolsRule;
class Reel;
class SlotReader;
class SymbolNode;
class ZDMainScene;
class ZDPayLine;
class ZDSpinAction;
struct MatchedPrize;

// The pictures about the reels. Those of the common sheet are the same for most machines; "%s" is
// the title's short code.
struct ReelPictures {
    std::string frameCenter = "zd_s_reelc.png";
    std::string frameLeft = "zd_s_reell.png";
    std::string frameRight = "zd_s_reelr.png";
    std::string baseCenter = "zd_s_reelbasec.png";
    std::string baseLeft = "zd_s_reelbasel.png";
    std::string borderSide = "%s_s_reelborderl.png";
    std::string borderTop = "%s_s_reelbordert.png";
    std::string borderBottom = "%s_s_reelborderb.png";
    // A second set that a title can fade in; none without a top.
    std::string altBorderSide;
    std::string altBorderTop;
    std::string altBorderBottom;
};

// The side of a reel's frame.
struct FrameSide {
    std::string picture;
    bool mirrored;
};

using ZDAnimType = AnimType;

// One slot machine on the screen, and the base of every title. It owns the title's slot, which
// decides each play at once; all that follows is its presentation: the reels spin and stop on the
// outcome, the prizes are shown one after the other, and the next play starts by itself where free
// spins or autoplay say so.
//
// A title adds its symbols' pictures in `init`, after the base's, and names its spin sounds.
// Whatever else it does differently it does by overriding operations, as a rule with the base's
// version first. At most 10 reels with 8 rows; a cell is (reel, row) from the top left.
//
// Each group below has a source of its own in this folder.
class ZDReelsNode: public stage::Node, public SymbolAnimationProtocol {
public:
    static constexpr int mostReels = 10;
    static constexpr int mostCells = ReelLaps::mostCells;
    using Actions = std::vector<stage::FiniteTimeAction*>;

    ZDReelsNode();
    ~ZDReelsNode() override;

    // -- Set-up (ZDReelsNode.cpp). False when the title has no definition that can be played.
    using Node::init;
    virtual bool init(int gameId, ZDMainScene* scene);
    // Draws everything beside the tournament panel; called once.
    virtual void drawWithTournament();
    virtual std::string alternativeBackgroundFileName() { return {}; }
    virtual std::string gameTextureName();
    virtual std::vector<int> spinSounds() = 0;
    // Throws std::out_of_range when the definition lacks something.
    virtual void initializeSlot();
    virtual std::unique_ptr<SlotReader> getSlotReaderFor(const ValueMap& definition);
    // Null: the title has none.
    virtual Dialog* createPayTable() { return nullptr; }

    ZDMainScene* mainScene() const { return scene; }
    int gameId() const { return game; }
    Slot* getSlot() const override { return slot.get(); }
    ValueMap mathInfo() const; // the title's definition
    Value getGameState() const; // what the title has kept
    void setGameState(const Value& state);
    std::string replaceShort(const std::string& text) const; // "%s" by the short code
    int getLineCount() const { return lineCount; }
    std::uint8_t getBlankSymbol() const { return blankSymbol; }
    std::uint8_t getBonusSymbol() const { return bonusSymbol; }
    std::string symbolName(std::uint8_t symbol) const; // "" for none
    std::vector<int> getReelsPositions() const;

    // -- Background, frames and borders (ReelsArea.cpp).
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
    virtual stage::FiniteTimeAction* alternativeBackgroundFadeAction(bool in, float seconds);
    std::string backgroundFileName() const;
    stage::Node* getBackground() const { return background.get(); }
    stage::Vec2 posForReel(int reel) const; // the bottom left corner of its frame
    // From the title's own sheet.
    stage::Sprite* getGameSprite(const std::string& frame, stage::Vec2 position) const;
    stage::Animation* getGameAnimation(const std::string& frames, int first, int last,
                                       float framesPerSecond) const;
    stage::Texture* gameTexture() const { return pictures.getTexture(false); }
    stage::Texture* blurTexture() const { return pictures.getTexture(true); }

    // -- Symbols (ReelSymbols.cpp).
    // Called in the order of the symbols' ids, from 1.
    void addSymbolPath(const std::string& picture) { symbolPaths.push_back(picture); }
    const std::vector<std::string>& getSymbolPaths() const { return symbolPaths; }
    stage::Rect symbolImgsRectForIx(int index, bool blurred) const
    {
        return pictures.rectFor(index, blurred);
    }
    // All columns, or one into its node: where the first reel's top symbol stands, the way to the
    // next reel and up to the row before, and a symbol's size.
    virtual void createSymbols();
    virtual void createSymbols(stage::Vec2 start, stage::Vec2 offset, stage::Size size,
                               stage::Node* parent, int reel);
    virtual SymbolNode* createSymbolNode(int reel, int row);
    virtual float getSymbolHeight(const SymbolPictures::Frames& frames);
    // Two reels in the frame of one.
    virtual void placeTwoSymbolsPerReel();
    virtual int pairedReelsCount() const { return visualWindowWidth() / 2; }

    virtual int visualWindowWidth() const;
    virtual int visualWindowHeight() const;
    int visualSymbolHeight(int reel) override;
    stage::Vec2 getSymbolOffset(int) const override { return symbolOffset; }
    stage::Vec2 getSymbolStartPos(int) const override { return symbolStart; }
    stage::Vec2 offsetForReel(int) override { return {}; }
    // Moves a symbol that is larger than its cell.
    virtual stage::Vec2 deltaForSymbol(std::uint8_t) { return {}; }
    virtual stage::Vec2 deltaForSymbol(std::uint8_t symbol, int) { return deltaForSymbol(symbol); }

    virtual SymbolNode* getSymbolNodeAt(int reel, int row);
    stage::Node* symbolSpriteAt(int reel, int row) override;
    std::uint8_t visualSymbolAt(Cell cell) override;
    std::uint8_t visualSpinSymbolAt(Cell cell) override;
    virtual void selectStartSpinPositions();
    void setSymbol(std::uint8_t symbol, int reel, int row) override;
    virtual void reorderSymbol(stage::Node* symbol, int reel, int row);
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
    virtual int symbolCountOnWindow(int symbol, int reel);
    int symbolCountOnWindow(const SymbolTest& test, int reel) const;

    // Changes the strips as the definition's rules say, from the strips before any change.
    virtual void mutateSymbols();
    virtual const Reel& getOriginalReel(int reel);
    virtual const std::map<std::uint8_t, std::uint8_t>& getMutatedSymbols() { return mutations; }
    virtual const std::vector<MutateSymbolsRule>& getMutableSymbols();
    // Writes a symbol of three rows over each marker of a strip that has room for it.
    static void replaceLongSymbol(Reel& reel, std::uint8_t marker, std::uint8_t top,
                                  std::uint8_t middle, std::uint8_t bottom);

    // -- A play, from the bet to the last reel (SpinCycle.cpp).
    // What the spin button does; nothing while a reel spins.
    virtual void repeatBet();
    virtual void doRepeatBet();
    virtual void repeatBet(bool resetWin);
    virtual void spinReels();
    virtual void setSpinOrder();
    virtual void stopReels(); // the player wants to see the result
    bool allowsToSkipLoops(int, int) override { return true; }
    void stopSpinSound();
    void reelBounced(SpinAction* action) override;
    void reelStopped(SpinAction* action) override;
    virtual void allReelsStopped();
    bool spinning() const { return spinningReels.any(); }
    bool isSpinningReel(int reel) const { return spinningReels[reel]; }
    void setReelToStop(int reel, bool spins) { spinningReels[reel] = spins; }
    // From a bet until its prizes are presented, and as long as free spins are left, the player
    // stays here.
    bool mayBeLeft() const;

    virtual void maxBet();
    virtual bool allowsToChangeBet();
    virtual void betChanged();
    void notEnoughReturnToGame(); // to the highest bet that the coins allow
    void notEnoughBuyCoins();

    // Runs the function once, unless it is cancelled by its number, which then reads 0.
    int postCallback(std::function<void()> function, float seconds);
    void cancelCallback(int& number);

    // -- What a stopping reel promises (ExpectantReels.cpp).
    virtual bool isFeatureSymbol(std::uint8_t symbol) { return symbol == bonusSymbol; }
    virtual bool shouldPreannouncePrize(int reel);
    virtual int preannounceSnd(int count);
    // Whether the reel after this one may complete something big: it runs longer, in flames.
    virtual bool isNextReelExpectant(int) { return false; }
    virtual void showExpectantReel(int reel);
    virtual void resetLaps(int laps, int reel, bool faster);
    virtual void addExpectantParticlesForReel(int reel);
    virtual std::string getExpectantParticlesPlist() { return "flame.plist"; }
    void startExpectantReelParticles(int reel);
    void stopExpectantReelParticles(int reel);

    // -- Autoplay (AutoplayControl.cpp).
    void beginAutoplay();
    void endAutoplay(); // free spins that are left are played first
    void pauseAutoplay() { autoplay.pause(); }
    void resumeAutoplay();
    bool isAutoplayActive() const { return autoplay.isActive(); }
    bool isAutoplayPaused() const { return autoplay.isPaused(); }
    // The next play, when there is one that starts by itself and no dialog is open.
    void autospin();
    void spinIfEnable();
    void dialogClosedCallback();

    // -- Prizes (Prizes.cpp).
    virtual void showPrizes();
    void showDialogsIfNeeded(); // the jackpot's wheel, when this play has won it
    virtual void doShowPrizes();
    virtual void gatherMatchedPaylines();
    virtual std::vector<MatchedPrize*>
    sortMatchedPaylines(const std::vector<MatchedPrize*>& prizes);
    // Prizes beyond the pay lines, such as scatters, are shown when the title says so.
    virtual bool includeInMatchedPaylines(const MatchedPrize*) const { return false; }
    virtual void gatherMatchedPrizesActions(Actions& actions);
    virtual stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line);
    virtual stage::FiniteTimeAction* getMatchedActionForOneLine(const MatchedPaylines::MP& line);
    virtual void showPrizesFinished();
    virtual void stopShowingPrizes();
    virtual void playEnd();
    virtual bool wonBigWin();
    // Celebrates a win that is counted up for so many seconds; here the numbers do it alone.
    virtual void showBigWinDialog(long long credits, float seconds);
    virtual float getBigWinDelay();
    virtual float getUpdateWinDelay() { return 0; }
    virtual void updateWinAndCredits(float seconds) const;
    virtual long long visualWonCredits() const;
    virtual int visualTotalCredits() const;
    // The seconds for which a win is counted up.
    static float getWinTuneDuration(long long won, int totalBet);
    ValueMap lastGameRecall() const;
    std::string winMessageFor(const MatchedPrize* prize) const;
    // Closes the title's celebration.
    virtual void celebrationEnded();

    // The lines over the reels; these do nothing where there is only one.
    virtual void mkPayLines();
    void showAllPayLines();
    void hideAllPayLines();
    void hidePayLinesWithFade(float seconds);
    void showPayLinesWithFade(float seconds);
    void cancelPaylineAutoShow();
    void showAllPayLinesFilled();
    void showPayLineFilled(int line);
    bool mustShowPaylineCircles() const { return lineCount >= 2 && lineCount <= 9; }

    void onEnter() override;
    void onLeft() override;

protected:
    // Where the reels stand, in this node's points.
    float reelWidth = 0;
    float reelGap = 0;
    float reelsX = 0;
    float reelsBaseY = 0;
    float reelMargin = 0;
    stage::Size reelsAreaSize;
    ReelPictures reelPictures;

    // The lower symbols cover those above them unless this is set, before the symbols are made.
    bool reverseSymbolOrder = false;
    stage::Size symbolSize;

    TextureManager* gameAtlas() const { return titleSheet.get(); }
    stage::Node* symbolLayer = nullptr; // a child, between the bases and frames of the reels
    std::vector<std::uint8_t> wildSymbols;
    std::vector<std::uint8_t> scatterSymbols;
    MatchedPaylines matchedPaylines;
    stage::Ref<Dialog> celebration;
    OwedCoins jackpot; // that the bet of this play has won

private:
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

    void addReelBorders(stage::Node* parent, int reels, const std::string& side,
                        const std::string& top, const std::string& bottom);
    void countBonusSymbols();
    stage::FiniteTimeAction* symbolActionFor(ZDAnimType kind, int reel, int row) const;
    int freeSpins() const;
    void play();
    void refuseBet();
    void showPayLinesLater();
    void startNextPlay();
    bool hasSeveralPayLines() const;

    ZDMainScene* scene = nullptr;
    int game = 0;
    std::string shortCode;

    stage::Ref<stage::Node> background;
    stage::Node* alternativeBackground = nullptr;
    stage::Node* alternativeBorders = nullptr;
    stage::Ref<TextureManager> baseSheet;
    stage::Ref<TextureManager> titleSheet;
    stage::Ref<TextureManager> frameSheet;

    std::unique_ptr<SlotReader> reader;
    std::unique_ptr<Slot> slot;
    std::vector<Reel> unmutatedReels;
    std::map<std::uint8_t, std::uint8_t> mutations;
    int lineCount = 0;
    int minFeatureCount = 0; // symbols that start the feature
    std::uint8_t bonusSymbol = 0;
    bool bonusSymbolsCounted = false;
    std::uint8_t blankSymbol = 0;
    bool fixedLines = false;

    std::vector<std::string> symbolPaths;
    SymbolPictures pictures;
    stage::Vec2 symbolStart;
    stage::Vec2 symbolOffset;
    std::array<Column, mostReels> columns;
    std::map<std::pair<ZDAnimType, std::uint8_t>, stage::Ref<stage::FiniteTimeAction>>
        symbolActions;
    std::vector<stage::Ref<stage::Sprite>> movingSymbols; // over the reels until they spin

    std::vector<int> titleSpinSounds;
    int spinSound = -1; // the one that plays
    std::bitset<mostReels> spinningReels;
    bool playing = false; // from the bet until the prizes are presented
    int featureSymbolsSeen = 0;
    Autoplay autoplay;
    stage::Ref<stage::EventListener> dialogListener;
    int lastCallback = 1000;
    int countUp = 0; // the callback that waits to start it

    std::vector<ZDPayLine> payLines;
    stage::Ref<stage::FiniteTimeAction> prizeSequence;
};
