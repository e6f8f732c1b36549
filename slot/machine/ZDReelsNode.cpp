/*
 * Sets a machine up and answers questions about its title. `init` fixes the sheets and measures,
 * makes the slot, lets the mechanisms read the definition, and then loads bet, sounds and pictures
 * before it schedules `goOn`; `drawWithTournament` builds what is seen. The slots live in
 * `records`, while `slot` is a plain pointer to the one in use, so it has to point into that list.
 * Delayed calls are actions told apart by their tags.
 */
#include "slot/machine/ZDReelsNode.h"

#include "base/Log.h"
#include "base/MissingKey.h"
#include "game/ZDConfig.h"
#include "game/ZumoraDovelGame.h"
#include "remote/Defaults.h"
#include "remote/GameDownloader.h"
#include "remote/StorageNames.h"
#include "shell/SoundManager.h"
#include "slot/engine/Game.h"
#include "slot/engine/SlotReader.h"
#include "slot/machine/SpinAction.h"
#include "slot/machine/TitleFiles.h"
#include "slot/machine/ZDPayLine.h"
#include "slot/machine/definition/Definition.h"
#include "slot/machine/definition/SlotRecord.h"
#include "slot/machine/features/Features.h"
#include "slot/machine/paytable/ZDPayTableDialog.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/actions/Actions.h"
#include "stage/device/Files.h"
#include "stage/drawing/Texture.h"
#include "stage/nodes/Sprite.h"
#include "stage/nodes/SpriteBatch.h"
#include "stage/text/Fonts.h"
#include "ui/Layout.h"
#include "ui/sheets/TextureManager.h"
#include "ui/text/FillText.h"

namespace {

// The package's own, of which many titles make their sparks and glows.
constexpr const char* sharedEffects[]
    = {"et_s_flash1.png", "zk_s_bwparticle.png", "zk_s_bwglowwhite.png"};

// Decoding one in the middle of a play would cost frames. A font brings the picture of its letters,
// which titles can share and which isn't among their own then.
void preloadPicturesOf(const std::string& gameName)
{
    for (const char* file : sharedEffects)
        stage::textures().get(file);
    // `titleFile` may name a place where nothing lies, so files that are absent are skipped here
    // and below.
    for (const std::string& name : GameDownloader::pictureNames(gameName))
        if (const std::string file = titleFile(name); stage::files().exists(file))
            stage::textures().get(file);
    for (const std::string& path : GameDownloader::collectFiles(gameName))
        if (const std::string file = titleFile(nameOnDevice(path));
            file.ends_with(".fnt") && stage::files().exists(file))
            stage::fonts().getBitmapFont(file);
}

}

ZDReelsNode::ZDReelsNode(): ownFeatures(std::make_unique<Features>(*this)) {}

// Defined here, where Features is a complete type, as unique_ptr needs that to delete it.
ZDReelsNode::~ZDReelsNode() = default;

bool ZDReelsNode::init(int gameId, ZDMainScene* scene)
{
    if (!Node::init())
        return false;
    setName("ZDReelsNode");
    this->scene = scene;
    game = gameId;
    shortCode = ZumoraGame::getInstance().shortNameForGame(gameId);
    titleSpinSounds = spinSounds();

    mkBackground();
    baseSheet = TextureManager::textureManagerWithAsset("zd_t_reels");
    titleSheet = TextureManager::textureManagerWithPNG(gameTextureName());
    // The same asset again, since bases below the symbols and frames above them need a batch node
    // each.
    frameSheet = TextureManager::textureManagerWithAsset("zd_t_reels");
    if (!baseSheet->getBatchNode() || !titleSheet->getBatchNode())
        return false;
    reelWidth = pick(231.0f, 100.5f);
    reelGap = pick(20.0f, 6.5f);
    reelsBaseY = pick(72.0f, 30.24f);
    reelMargin = pick(9.0f, 4.0f);

    symbolLayer = stage::create<stage::Node>();
    for (stage::Node* layer :
         std::initializer_list<stage::Node*>{baseSheet->getBatchNode(), titleSheet->getBatchNode(),
                                             symbolLayer, frameSheet->getBatchNode()})
        addChild(layer);

    try {
        // Has to come first: it fills `symbolNames` and makes the slot that the mechanisms find
        // when they read the definition.
        initializeSlot();
        readDefinition({mathInfo(), symbolNames});
    } catch (const MissingKey& missing) {
        logLine(shortCode + " can't be played: \"" + missing.key + "\" is missing");
        return false;
    } catch (const std::out_of_range& mistake) {
        logLine(shortCode + " can't be played: " + mistake.what());
        return false;
    }
    // Taken only now, as reading the definition may have made another slot the current one.
    playedSlot = slot;
    slot->spin();
    Game& bank = slot->game();
    // A negative index turns into a huge one, so it fails the comparison just as one beyond the
    // list does, and the bank keeps its bet.
    const auto betIndex = static_cast<std::size_t>(ZDConfig::getInstance().betIndex);
    if (betIndex < bank.betSequence().size())
        bank.setBetPerLine(bank.betSequence()[betIndex]);

    SoundManager::getInstance().loadSoundsForSet(ZumoraGame::getInstance().gameClass(gameId));
    preloadPicturesOf(ZumoraGame::getInstance().gameName(gameId));
    schedule(
        "ZDReelsNode::goOn", [this](float) { goOn(); }, 0);
    return true;
}

void ZDReelsNode::initializeSlot()
{
    const auto reader = getSlotReaderFor(mathInfo());
    // The first record is the main slot's, as `getMainSlot` expects. The pointer stays good when
    // the list grows, because the records are held by shared pointers and don't move.
    slot = records.emplace_back(std::make_shared<SlotRecord>(*reader))->slot.get();
    // Such reels would keep adding free spins, and the run would have no end.
    if (!freeSpinsCanEnd(*slot))
        throw std::out_of_range("\"reels\" win free spins at every stop");
    symbolNames = reader->symbolNames;
    wildSymbols = reader->wildSymbols;
    scatterSymbols = reader->scatterSymbols;
    bonusSymbol = reader->bonusSymbol;
    blankSymbol = reader->blankSymbol;
    fixedLines = reader->fixedLines;
    lineCount = reader->lineCount;
    minFeatureCount = reader->featureTriggerCount;
    if (const float probability = Defaults::getInstance().voidWinProb(); probability > 0)
        slot->setVoidWinProb(probability);
    // Last, so that an override finds the slot and the symbols' ids filled in.
    mutateSymbols();
}

Slot& ZDReelsNode::getMainSlot() const { return *records.front()->slot; }

Slot* ZDReelsNode::addSlot(const Definition& definition)
{
    const auto reader = getSlotReaderFor(definition.values());
    return records.emplace_back(std::make_shared<SlotRecord>(*reader))->slot.get();
}

// `borrowed` must be one of the host's slots, or `currentRecord` has nothing to find. Sharing the
// records keeps them alive while either node uses them. The line count and special symbols are not
// taken over.
void ZDReelsNode::borrowSlot(const ZDReelsNode& host, Slot* borrowed)
{
    guest = true;
    records = host.records;
    slot = borrowed;
    symbolNames = borrowed->symbolNames();
}

SlotRecord& ZDReelsNode::currentRecord()
{
    return **std::ranges::find(records, slot, [](const auto& own) { return own->slot.get(); });
}

void ZDReelsNode::readDefinition(const Definition& definition)
{
    tell(&Mechanism::readDefinition, definition);
}

std::unique_ptr<Feature> ZDReelsNode::buildFeature(int id)
{
    return std::make_unique<Feature>(id, *this);
}

// Both `initializeSlot` and `addSlot` come through here, so an override reaches the main slot and
// further ones alike.
std::unique_ptr<SlotReader> ZDReelsNode::getSlotReaderFor(const ValueMap& definition)
{
    Defaults& tuning = Defaults::getInstance();
    const SlotReader::PayLineMasks masks{{{3, 5}, tuning.payLineSequence()},
                                         {{1, 3}, tuning.payLineSequence_1x3()}};
    return std::make_unique<SlotReader>(definition, masks, tuning.linesSequence(), true);
}

void ZDReelsNode::drawWithTournament()
{
    // The other measures are set in `init`. Below, `updateSymbols` needs the nodes that
    // `createSymbols` makes, and the mechanisms draw last, on a finished machine.
    reelsX = pick(148.5f, 84.0f);
    mkReelsArea();
    createSymbols();
    mkReelsBorders();
    mkPayLines();
    updateSymbols();
    showAllPayLines();
    tell(&Mechanism::draw);
}

Dialog* ZDReelsNode::createPayTable() { return stage::create<ZDPayTableDialog>(this); }

std::string ZDReelsNode::gameTextureName()
{
    // For a game named abc this looks for the sheet zd_t_abc.
    return titleSheetNamed("zd_t_" + ZumoraGame::getInstance().gameName(game));
}

void ZDReelsNode::onEnter()
{
    Node::onEnter();
    tell(&Mechanism::entered);
    features().checkAndShowInitialTip();
}

void ZDReelsNode::cleanUp()
{
    Node::cleanUp();
    // Coins still owed are paid on leaving, so an override must call this version.
    account.payWhatIsOwed();
}

ValueMap ZDReelsNode::mathInfo() const { return ZumoraGame::getInstance().mathInfoForGame(game); }

Value ZDReelsNode::getGameState() const { return ZumoraGame::getInstance().getGameState(game); }

void ZDReelsNode::setGameState(const Value& state)
{
    ZumoraGame::getInstance().setGameState(state, game);
}

std::string ZDReelsNode::replaceShort(const std::string& text) const
{
    return fillText(text, {shortCode});
}

std::string ZDReelsNode::symbolName(std::uint8_t symbol) const
{
    // The map is sorted by name, so where two names share an id the alphabetically first is given.
    for (const auto& [name, id] : symbolNames)
        if (id == symbol)
            return name;
    return {};
}

std::uint8_t ZDReelsNode::symbolNamed(const std::string& name) const
{
    const auto found = symbolNames.find(name);
    return found == symbolNames.end() ? 0 : found->second;
}

int ZDReelsNode::sound(const std::string& file) const
{
    return SoundManager::getInstance().loadedSound(ZumoraGame::getInstance().gameClass(game), file);
}

std::vector<int> ZDReelsNode::getReelsPositions() const
{
    std::vector<int> positions;
    for (const Reel& reel : slot->reels())
        positions.push_back(reel.position());
    return positions;
}

int ZDReelsNode::postCallback(std::function<void()> function, float seconds)
{
    stage::Action* const action
        = stage::sequence({stage::wait(seconds), stage::call(std::move(function))});
    // Numbers start at 1000 and go up by one, so each callback has its own tag and 0 is free to
    // mean none.
    action->setTag(lastCallback);
    runAction(action);
    return lastCallback++;
}

void ZDReelsNode::cancelCallback(int& number)
{
    // 0 stands for no callback; resetting the caller's variable makes a second cancel harmless.
    if (number)
        stopActionsByTag(number);
    number = 0;
}
