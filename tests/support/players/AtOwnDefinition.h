#pragma once

#include "platform/android/CurrentDevice.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/device/Files.h"
#include "tests/support/players/Player.h"
#include "tests/support/players/TestMachine.h"
#include "ui/text/LabelAtlasWithGap.h"

// A real title on a definition of the test's, with a total bet of 10 for each line.
class AtOwnDefinition: public Player {
protected:
    bool open(const std::string& code, const TestDefinition& definition)
    {
        const int id = game->gameForShortName(code);
        std::filesystem::create_directories(udocs(""));
        stage::files().writeMap(udocs(game->gameName(id) + "-math.plist"), definition.values);
        if (!sitDown(id))
            return false;
        machine->setBetPerLine(10);
        return true;
    }

    // Until the showing of the prizes begins.
    void spinTo(const std::vector<int>& stops)
    {
        forceStops(stops);
        reels().repeatBet();
        ASSERT_TRUE(waitUntil([this] { return !reels().awaitsResult(); }));
    }

    // The texts in drawn digits that can be seen, from reel to reel.
    std::vector<std::string> shownDigits() const
    {
        std::vector<std::string> texts;
        collectDigits(*reels().symbolLayer, texts);
        return texts;
    }

private:
    static void collectDigits(const stage::Node& node, std::vector<std::string>& texts)
    {
        if (!node.isVisible())
            return;
        const auto* const digits = dynamic_cast<const LabelAtlasWithGap*>(&node);
        if (digits && digits->getOpacity() > 0 && !digits->getString().empty())
            texts.push_back(digits->getString());
        for (const auto& child : node.getChildren())
            collectDigits(*child, texts);
    }
};
