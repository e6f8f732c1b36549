#include "slot/machine/ZDReelsNode.h"

#include "base/Log.h"
#include "game/ZDConfig.h"
#include "game/ZumoraDovelGame.h"
#include "platform/android/CurrentDevice.h"
#include "remote/Defaults.h"
#include "shell/Dialog.h"
#include "shell/SoundManager.h"
#include "slot/engine/Game.h"
#include "slot/engine/SlotReader.h"
#include "slot/machine/SpinAction.h"
#include "slot/machine/ZDPayLine.h"
#include "slot/scenes/machine/ZDMainScene.h"
#include "stage/Actions.h"
#include "stage/Events.h"
#include "stage/Files.h"
#include "stage/Sprite.h"
#include "stage/SpriteBatch.h"
#include "ui/AssetNames.h"
#include "ui/FillText.h"
#include "ui/Layout.h"
#include "ui/TextureManager.h"

ZDReelsNode::ZDReelsNode() = default;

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
        initializeSlot();
    } catch (const std::out_of_range& mistake) {
        logLine(shortCode + " can't be played: " + mistake.what());
        return false;
    }
    slot->spin();
    Game& bank = slot->game();
    const auto betIndex = static_cast<std::size_t>(ZDConfig::getInstance().betIndex);
    if (betIndex < bank.betSequence().size())
        bank.setBetPerLine(bank.betSequence()[betIndex]);

    SoundManager::getInstance().loadSoundsForSet(ZumoraGame::getInstance().gameClass(gameId));
    return true;
}

void ZDReelsNode::initializeSlot()
{
    reader = getSlotReaderFor(mathInfo());
    slot = std::move(reader->slot);
    if (slot->window().width() > mostReels || slot->window().height() >= mostCells)
        throw std::out_of_range("its window is too large");
    wildSymbols = reader->wildSymbols;
    scatterSymbols = reader->scatterSymbols;
    bonusSymbol = reader->bonusSymbol;
    blankSymbol = reader->blankSymbol;
    fixedLines = reader->fixedLines;
    lineCount = reader->lineCount;
    minFeatureCount = reader->featureTriggerCount;
    unmutatedReels = slot->reels();
    if (const float probability = Defaults::getInstance().voidWinProb(); probability > 0)
        slot->setVoidWinProb(probability);
    mutateSymbols();
}

std::unique_ptr<SlotReader> ZDReelsNode::getSlotReaderFor(const ValueMap& definition)
{
    Defaults& tuning = Defaults::getInstance();
    const SlotReader::PayLineMasks masks{{{3, 5}, tuning.payLineSequence()}};
    return std::make_unique<SlotReader>(definition, masks, tuning.linesSequence(), true);
}

void ZDReelsNode::drawWithTournament()
{
    reelsX = pick(148.5f, 84.0f);
    mkReelsArea();
    createSymbols();
    mkReelsBorders();
    mkPayLines();
    updateSymbols();
    showAllPayLines();
}

std::string ZDReelsNode::gameTextureName()
{
    const std::string name = "zd_t_" + ZumoraGame::getInstance().gameName(game);
    return stage::files().exists(Hdname(name + ".png")) ? name : udocs(name);
}

void ZDReelsNode::onEnter()
{
    Node::onEnter();
    dialogListener = stage::events().listen(
        "DIALOG_CLOSED", [this](void*) { postCallback([this] { dialogClosedCallback(); }, 0); });
}

void ZDReelsNode::onLeft()
{
    Node::onLeft();
    stage::events().remove(dialogListener.get());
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
    for (const auto& [name, id] : reader->symbolNames)
        if (id == symbol)
            return name;
    return {};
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
    action->setTag(lastCallback);
    runAction(action);
    return lastCallback++;
}

void ZDReelsNode::cancelCallback(int& number)
{
    if (number)
        stopActionsByTag(number);
    number = 0;
}

void ZDReelsNode::celebrationEnded()
{
    if (const stage::Ref<Dialog> open = std::exchange(celebration, nullptr))
        open->close();
}
