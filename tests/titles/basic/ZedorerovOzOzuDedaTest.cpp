/*
 * Wins the jackpots of a shipped title by forced stops and compares the pay with the amounts read
 * from the texts of its bar. A second test lets autoplay run into a jackpot and watches that
 * neither coins nor reels move on while it is celebrated. Both rely on winsOnly() to keep other
 * prizes out of the round.
 */
#include "slot/engine/Game.h"
#include "slot/engine/PrizePattern.h"
#include "tests/support/Finger.h"
#include "tests/support/players/AtShippedTitle.h"
#include "titles/common/celebrations/DeclaredCelebration.h"

namespace {

class FixedJackpots: public AtShippedTitle {
protected:
    void SetUp() override { ASSERT_TRUE(open("mon")); }

    // The letter is taken as unsigned char because the functions of <cctype> are undefined for
    // negative values other than EOF.
    static std::string only(std::string text, int (*kept)(int))
    {
        std::erase_if(text, [kept](unsigned char letter) { return !kept(letter); });
        return text;
    }

    // Each display is a row of eights with its text on it; the value follows the name.
    std::int64_t onBar(const std::string& name) const
    {
        const auto texts = textsOn(machine->getChildByName("Jackpots Layer"));
        // A name at index is followed by the eights behind the value and then by the value, hence
        // index + 2. Adding on the left keeps the comparison right for fewer than two texts, where
        // size() - 2 would wrap around.
        for (std::size_t index = 0; index + 2 < texts.size(); ++index)
            if (only(texts[index], std::isalpha) == name)
                return std::stoll(only(texts[index + 2], std::isdigit));
        // A name that is not found gives 0, which no paid jackpot equals.
        return 0;
    }

    // The name is copied into the function, since callers pass temporaries that are gone when it
    // is called.
    std::function<bool()> winsOnly(const std::string& prize) const
    {
        return [=, this] { return prizes().size() == 1 && prizes()[0]->pattern->name() == prize; };
    }

    // Gives null when no dialog is open and also when the last one is of another type.
    const Dialog* celebration() const
    {
        const std::vector<Dialog*> dialogs = Dialog::openDialogsFor(machine->contentNode());
        EXPECT_LE(dialogs.size(), 1u) << "it is celebrated twice";
        return dialogs.empty() ? nullptr : dynamic_cast<DeclaredCelebration*>(dialogs.back());
    }
};

TEST_F(FixedJackpots, EachPaysWhatTheBarShowsAtThePresentBet)
{
    const std::pair<std::string, std::string> jackpots[] = {{"mini", "JACKPOT-MINI"},
                                                            {"minor", "JACKPOT-MINOR"},
                                                            {"major", "JACKPOT-MAJOR"},
                                                            {"grand", "JACKPOT-GRAND"},
                                                            {"mega", "JACKPOT-MEGA"}};
    for (std::size_t step = 0; const auto& [name, prize] : jackpots) {
        // Each jackpot is played at a different bet, so an amount that ignores the bet would show
        // up. The promise is read after the bet is set and before the round can change the bar.
        machine->setBetPerLine(slot().game().betSequence().at(step++));
        const std::int64_t promised = onBar(name);
        EXPECT_EQ(playFrom(1, winsOnly(prize)).paid, promised) << name;
    }
}

// The smallest is no big win.
TEST_F(FixedJackpots, AutoplayWaitsForTheOneCelebrationOfAJackpot)
{
    for (const char* prize : {"JACKPOT-MINI", "JACKPOT-GRAND"}) {
        SCOPED_TRACE(prize);
        // The stops are forced before autoplay begins, so that its first spin is the one that
        // wins.
        ASSERT_TRUE(reels().forceStops(winsOnly(prize), 1, 1'000'000));
        reels().beginAutoplay();
        ASSERT_TRUE(waitUntil([this] { return celebration() != nullptr; }));
        const std::int64_t before = coins();
        // For six seconds the same celebration must stay open with the coins unchanged; only then
        // may autoplay spin again by itself.
        for (int step = 0; step < 60; ++step) {
            frame(0.1f);
            ASSERT_TRUE(celebration() && coins() == before && !reels().allowsToChangeBet());
        }
        EXPECT_TRUE(waitUntil([this] { return reels().spinning(); }));
        reels().endAutoplay();
        ASSERT_TRUE(waitUntilIdle());
    }
}

}
