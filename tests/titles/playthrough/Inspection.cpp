#include "tests/titles/playthrough/Inspection.h"

#include "base/Log.h"
#include "platform/android/CurrentDevice.h"
#include "slot/dialogs/celebrations/ZDCustomizableBonusWinDialog.h"
#include "stage/NodeListener.h"
#include "stage/Scenes.h"
#include "stage/device/View.h"
#include "stage/drawing/Texture.h"
#include "stage/nodes/Sprite.h"
#include "stage/text/Fonts.h"
#include "stage/text/Label.h"
#include "tests/support/Folders.h"
#include "ui/HotTip.h"

#include <cxxabi.h>
#include <filesystem>
#include <gtest/gtest.h>
#include <limits>
#include <mutex>
#include <regex>
#include <unordered_set>

namespace {

std::mutex faultsLock; // any thread may log
std::set<std::string> faults;
std::unordered_set<const stage::Node*> livingNodes;
std::set<std::pair<const stage::Font*, std::string>> textsRead;

void note(std::string_view fault)
{
    const std::lock_guard guard(faultsLock);
    faults.emplace(fault);
}

bool fitsBelow(stage::Node& node, const std::function<bool(stage::Node&)>& fits)
{
    if (!node.isVisible())
        return false;
    if (fits(node))
        return true;
    for (const auto& child : node.getChildren())
        if (fitsBelow(*child, fits))
            return true;
    return false;
}

void read(const stage::Label& label)
{
    static const std::regex raw("[A-Z0-9]_[A-Z0-9]|%[0-9$.l]*[dsif@]");
    const std::string& text = label.getString();
    if (!textsRead.emplace(label.getFont(), text).second)
        return;
    if (text.find_first_of("_%") != text.npos && std::regex_search(text, raw))
        note("A key without a text, or a place that isn't filled: \"" + text + "\"");
    for (const char letter : text)
        if (letter > ' ' && label.getFont() && !label.getFont()->defines(letter))
            note("The font of \"" + text + "\" has no '" + letter + "'");
}

// --- words that lie on each other

struct Words {
    std::string text;
    stage::Rect box;
    std::function<bool(stage::Vec2)> showsAt = [](stage::Vec2) { return true; };
};

// Labels are higher than their letters.
Words wordsIn(const stage::Label& label)
{
    const stage::Rect box = label.getBoundingBox();
    const float margin = 0.15f * box.size.height;
    return {label.getString(),
            {box.minX(), box.minY() + margin, box.size.width, box.size.height - 2 * margin}};
}

// Only letters are that wide.
std::optional<Words> wordsIn(const stage::Sprite& picture)
{
    const stage::SpriteFrame* const frame = picture.getSpriteFrame();
    const stage::Rect part = frame->getRect();
    if (!frame->getTexture() || frame->isRotated() || part.size.width < 2 * part.size.height)
        return {};
    const stage::Vec2 corner = stage::Rect({}, frame->getUntrimmedSize()).center()
        + frame->getOffset() - stage::Rect({}, part.size).center();
    const auto isOpaque = [=, toPicture = picture.getNodeToParentTransform().inverse(),
                           scale = stage::view().getContentScaleFactor()](stage::Vec2 place) {
        const stage::Vec2 inPart = toPicture.apply(place) - corner;
        const stage::Vec2 pixel
            = stage::Vec2(part.minX() + inPart.x, part.maxY() - inPart.y) * scale;
        return frame->getTexture()->alphaAt(static_cast<int>(pixel.x), static_cast<int>(pixel.y))
            > 128;
    };
    return Words{frame->getName(), picture.getNodeToParentTransform().apply({corner, part.size}),
                 isOpaque};
}

// All labels, and the pictures that are no part of something else.
void collectWords(const stage::Node& parent, const stage::Transform& toTop, bool isTop,
                  std::vector<Words>& all)
{
    for (const auto& child : parent.getChildren()) {
        if (!child->isVisible() || child->getRunningActionCount() > 0)
            continue;
        if (const auto* label = dynamic_cast<const stage::Label*>(child.get())) {
            all.push_back(wordsIn(*label));
            all.back().box = toTop.apply(all.back().box);
        } else if (const auto* picture = dynamic_cast<const stage::Sprite*>(child.get()); !picture)
            collectWords(*child, toTop * child->getNodeToParentTransform(), false, all);
        else if (const auto words = isTop ? wordsIn(*picture) : std::nullopt)
            all.push_back(*words);
    }
}

// Outlines may touch, and one picture may be the stroke about the other.
bool lieOnEachOther(const Words& a, const Words& b)
{
    constexpr float tolerated = 0.15f;
    if (a.box.center().distanceTo(b.box.center()) < 2)
        return false;
    float lowest = std::numeric_limits<float>::max();
    float highest = std::numeric_limits<float>::lowest();
    for (float y = std::max(a.box.minY(), b.box.minY()); y < std::min(a.box.maxY(), b.box.maxY());
         ++y)
        for (float x = std::max(a.box.minX(), b.box.minX());
             x < std::min(a.box.maxX(), b.box.maxX()); ++x)
            if (a.showsAt({x, y}) && b.showsAt({x, y})) {
                lowest = std::min(lowest, y);
                highest = y;
            }
    return highest - lowest > tolerated * std::min(a.box.size.height, b.box.size.height);
}

void compareWordsIn(const stage::Node& shown)
{
    std::vector<Words> all;
    collectWords(shown, {}, true, all);
    for (std::size_t i = 0; i < all.size(); ++i)
        for (std::size_t j = 0; j < i; ++j)
            if (lieOnEachOther(all[i], all[j]))
                note("In " + shown.getName() + " " + classOf(shown) + " \"" + all[j].text
                     + "\" and \"" + all[i].text + "\" lie on each other");
}

void readAllBelow(const stage::Node& node)
{
    if (node.isVisible()
        && (dynamic_cast<const HotTip*>(&node)
            || dynamic_cast<const ZDCustomizableBonusWinDialog*>(&node)))
        compareWordsIn(node);
    if (const auto* label = dynamic_cast<const stage::Label*>(&node))
        read(*label);
    for (const auto& child : node.getChildren())
        readAllBelow(*child);
}

}

bool isOnScreen(const std::function<bool(stage::Node&)>& fits)
{
    return fitsBelow(*stage::scenes().getRunning(), fits);
}

std::string classOf(const stage::Node& node)
{
    const std::unique_ptr<char, decltype(&std::free)> name(
        abi::__cxa_demangle(typeid(node).name(), nullptr, nullptr, nullptr), std::free);
    return name.get();
}

std::set<std::string> decodedPictures()
{
    std::set<std::string> names;
    for (const std::string& folder : {contentFolder(), udocs("")})
        for (const auto& entry : std::filesystem::directory_iterator(folder)) {
            const std::filesystem::path& file = entry.path();
            const bool isPicture = file.extension() == ".png" || file.extension() == ".jpg";
            if (isPicture && stage::textures().find(file))
                names.insert(file.filename());
        }
    return names;
}

Inspection::Inspection()
{
    setLogListener(note);
    stage::setNodeListener([](const stage::Node* node, bool lives) {
        if (lives)
            livingNodes.insert(node);
        else
            livingNodes.erase(node);
    });
}

Inspection::~Inspection()
{
    setLogListener(nullptr);
    stage::setNodeListener(nullptr);
    livingNodes.clear();
    textsRead.clear();
    faults.clear();
}

void Inspection::readTexts() { readAllBelow(*stage::scenes().getRunning()); }

void Inspection::countNodes()
{
    for (const stage::Node* node : livingNodes)
        if (!node->getParent() && node != stage::scenes().getRunning())
            note("Still alive after leaving: " + classOf(*node) + " \"" + node->getName() + "\"");
}

void Inspection::report()
{
    const std::lock_guard guard(faultsLock);
    std::string all;
    for (const std::string& fault : std::exchange(faults, {}))
        all += "\n" + fault;
    if (!all.empty())
        ADD_FAILURE() << all.substr(1);
}
