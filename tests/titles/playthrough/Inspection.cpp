/*
 * Watches a running game through global listeners and gathers what they and its own checks find
 * into one set of faults. While an Inspection lives, log messages go straight into that set, and
 * nodes are recorded as they come and go. readTexts and countNodes, called at moments that the
 * test chooses, add to the same set, and report turns it into a single test failure. The state
 * belongs to the file and not to the object, so only one Inspection may live at a time.
 */
#include "tests/titles/playthrough/Inspection.h"

#include "base/Log.h"
#include "platform/android/CurrentDevice.h"
#include "slot/dialogs/celebrations/ZDCustomizableBonusWinDialog.h"
#include "stage/NodeListener.h"
#include "stage/Scenes.h"
#include "stage/drawing/Texture.h"
#include "stage/text/Fonts.h"
#include "stage/text/Label.h"
#include "tests/support/Folders.h"
#include "tests/support/Reading.h"
#include "ui/HotTip.h"

#include <cxxabi.h>
#include <filesystem>
#include <gtest/gtest.h>
#include <mutex>
#include <unordered_set>

namespace {

std::mutex faultsLock; // any thread may log
std::set<std::string> faults;
std::unordered_set<const stage::Node*> livingNodes;
// Each text is judged once per font, however often the screen is read.
std::set<std::pair<const stage::Font*, std::string>> textsRead;

void note(std::string_view fault)
{
    const std::lock_guard guard(faultsLock);
    faults.emplace(fault);
}

bool fitsBelow(stage::Node& node, const std::function<bool(stage::Node&)>& fits)
{
    // A hidden node hides all below it, so its children aren't asked.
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
    if (!textsRead.emplace(label.getFont(), label.getString()).second)
        return;
    if (const std::string fault = faultOf(label); !fault.empty())
        note(fault);
}

void compareWordsIn(const stage::Node& shown)
{
    for (const std::string& overlap : overlapsOn(shown))
        note("In " + shown.getName() + " " + classOf(shown) + " " + overlap);
}

void readAllBelow(const stage::Node& node)
{
    // Only the comparison of words needs a visible node; the walk goes on below hidden ones, and
    // their labels are read too.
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
    // The demangler allocates with malloc, so the name is released with free.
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
    // The listeners go first, so that they add nothing to what is cleared here.
    setLogListener(nullptr);
    stage::setNodeListener(nullptr);
    livingNodes.clear();
    textsRead.clear();
    faults.clear();
}

void Inspection::readTexts() { readAllBelow(*stage::scenes().getRunning()); }

void Inspection::countNodes()
{
    // Only the top of a forgotten tree is named, since the nodes below it have a parent.
    for (const stage::Node* node : livingNodes)
        if (!node->getParent() && node != stage::scenes().getRunning())
            note("Still alive after leaving: " + classOf(*node) + " \"" + node->getName() + "\"");
}

void Inspection::report()
{
    const std::lock_guard guard(faultsLock);
    std::string all;
    // Takes the faults out, so a second report tells only what came since.
    for (const std::string& fault : std::exchange(faults, {}))
        all += "\n" + fault;
    if (!all.empty())
        ADD_FAILURE() << all.substr(1);
}
