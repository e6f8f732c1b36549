/*
 * Plays random stories against the whole game and audits the player's coins. The story number
 * seeds every draw; a story has chapters of random steps, each closed by killing the game and
 * settling up. Settling predicts the balance from the record kept on the phone, the one at the
 * backend and the notes of owed coins, then starts the game undisturbed and compares. A second
 * reckoning comes from a book of all credits, which travels inside the player's record. A story
 * with two devices is settled once more on the other one.
 */
#include "base/Files.h"
#include "base/Json.h"
#include "base/Lookup.h"
#include "game/Screens.h"
#include "game/record/RecordMerge.h"
#include "remote/Defaults.h"
#include "shell/dialogs/Dialog.h"
#include "slot/engine/Seeds.h"
#include "slot/engine/Slot.h"
#include "slot/scenes/wheels/ZDDailySpinScene.h"
#include "tests/phone/GameOnPhone.h"
#include "ui/buttons/ButtonSprite.h"

#include <algorithm>
#include <cstdlib>
#include <random>

// A player with two devices to whom everything happens: the game is killed at any moment, the
// network comes and goes, answers are lost, late, doubled or wrong, and a save can arrive when he
// has long been playing on the other device. Each story is drawn from its number. Whatever gives
// coins is in it, and at its end each of them was given once.
//
// STORIES=1000 tells so many of them, FIRST_STORY=17 begins with that one.

namespace {

constexpr const char* bookKey = "book"; // among what the machines keep
constexpr const char* pack = "net.pellwyn.zumoradovel.coins2";
// Has to match ZumoraRewardsIAPPoints in tuning(), where the amount is written out again as text;
// levelPoints is handed over there as it is.
constexpr int packPoints = 1000;
constexpr int levelPoints = 10;

ValueMap entryOf(const std::string& source, std::int64_t coins, double time)
{
    // No check here looks at the time; it helps to read the book in the traces of a failed story.
    return {{"source", source}, {"coins", coins}, {"time", time}};
}

// Enters every credit in the player's record, which takes the book along wherever it goes.
class Bookkeeper: public ZumoraDovelGame {
    void addCredits(std::int64_t coins, const std::string& source, bool notify) override
    {
        // The entry is made before the base class adds the coins, so a state written during that
        // call cannot hold the coins without their entry.
        ValueMap& states = State::getInstance().gamesState;
        ValueList book = states[bookKey].asList();
        book.push_back(entryOf(source, coins, currentDate()));
        states[bookKey] = book;
        ZumoraDovelGame::addCredits(coins, source, notify);
    }
};

std::int64_t number(const ValueMap& record, const char* key)
{
    // A key that is missing counts as zero, so records of a fresh player need no special case.
    return valueOr(record, key, std::int64_t{0});
}

ValueList list(const ValueMap& record, const char* key)
{
    return valueOr(record, key, ValueList());
}

ValueList bookOf(const ValueMap& record)
{
    return list(valueOr(record, "GamesState", ValueMap()), bookKey);
}

std::int64_t sum(const ValueList& entries, const char* key)
{
    std::int64_t coins = 0;
    for (const Value& entry : entries)
        coins += number(entry.asMap(), key);
    return coins;
}

std::string shown(const ValueMap& record)
{
    // Besides the traces, hearLastSave() sends this text as a save, so it has to stay valid JSON.
    std::string text;
    valueToJSON(record, text);
    return text;
}

std::ptrdiff_t countOf(const ValueList& book, const std::string& source)
{
    // The result is signed, like std::ssize, so the two can be compared directly.
    return std::ranges::count_if(
        book, [&source](const Value& entry) { return textOf(entry.asMap(), "source") == source; });
}

template<class Entries>
bool hasTwins(const Entries& entries)
{
    // Compares every pair with == alone, so it needs neither an order nor a hash for the entries.
    // Lists with fewer than two entries have no twins.
    for (auto one = entries.begin(); one != entries.end(); ++one)
        if (std::find(one + 1, entries.end(), *one) != entries.end())
            return true;
    return false;
}

bool isSameDay(double one, double other) { return dayNumber(one) == dayNumber(other); }

class UnluckyPlayer: public GameOnPhone {
protected:
    void tellStory(unsigned story)
    {
        // All three sources of chance are seeded. If one were left out, the same number would no
        // longer bring back the same story.
        random.seed(story);
        seedEveryDraw(static_cast<int>(story));
        std::srand(story);
        // Starting at noon leaves half a day before the date changes, and firstDay is taken from
        // that moment.
        pass(secondsToNextNoon());
        firstDay = dayNumber(now);
        begin();
        stay(30);
        // One to three chapters of one to twelve steps each. After a failure the story stops,
        // since later sums would build on a wrong one.
        for (int chapter = below(3) + 1; chapter > 0 && !HasFailure(); --chapter) {
            for (int steps = below(12) + 1; steps > 0; --steps)
                takeStep();
            // settleUp() reads what a dead game has left behind and starts it again itself. The
            // next chapter goes on in that running game.
            die();
            settleUp();
        }
        if (!HasFailure())
            bringTogether();
    }

private:
    // Gives 0 to limit - 1, so limit must be above zero. The standard fixes the numbers of mt19937
    // but not those of its distributions; a plain remainder keeps a story the same with every
    // library.
    int below(int limit) { return static_cast<int>(random() % static_cast<unsigned>(limit)); }
    bool isLucky(int percent) { return below(100) < percent; }

    // Thousands tell the day of a daily spin, and points come in amounts that can be told apart.
    std::int64_t coinsOfToday() const { return 1000 * (dayNumber(now) - firstDay + 1); }
    ValueMap tuning() const
    {
        // Equal prizes, no extra per day and multipliers of 1 make a daily spin worth exactly
        // coinsOfToday(): 1000 on the first day, 3000 on the third. settleUp() reads the day back
        // from that amount.
        return {{"LoyaltyGifts", ValueMap{{"Rules", ""}}},
                {"DailySpinPrizes", "1,1,1,1,1,1,1,1,1,1,1,1"},
                {"DailySpinCredits", coinsOfToday()},
                {"DailySpinExtraPerDay", 0},
                {"ZumoraRewardsMultipliers", "1,1,1,1,1"},
                {"ZumoraRewardsLevelUpPoints", levelPoints},
                {"ZumoraRewardsIAPPoints", "1000,1000,1000"}};
    }

    void begin()
    {
        // The settings and the Bookkeeper have to be in place before start(), so that coins given
        // while the game starts are entered too.
        stage::files().writeMap(udocs("zumoradovel-defaults.plist"), tuning());
        turn([] { ZumoraGame::keep(new Bookkeeper); });
        start();
    }

    // --- what happens

    void takeStep()
    {
        // A step listed more than once is drawn more often: loseAnswers has 3 of 24 places, one
        // draw in eight. Adding or moving an entry changes what every story number tells.
        static constexpr void (UnluckyPlayer::*steps[])() = {
            &UnluckyPlayer::playSome,
            &UnluckyPlayer::playSome,
            &UnluckyPlayer::collectHourlyBonus,
            &UnluckyPlayer::spinDailyWheel,
            &UnluckyPlayer::spinDailyWheel,
            &UnluckyPlayer::followLink,
            &UnluckyPlayer::followLink,
            &UnluckyPlayer::riseALevel,
            &UnluckyPlayer::winJackpot,
            &UnluckyPlayer::buyPack,
            &UnluckyPlayer::winTournament,
            &UnluckyPlayer::loseAnswers,
            &UnluckyPlayer::loseAnswers,
            &UnluckyPlayer::loseAnswers,
            &UnluckyPlayer::hearLateAnswers,
            &UnluckyPlayer::changeNetwork,
            &UnluckyPlayer::rest,
            &UnluckyPlayer::rest,
            &UnluckyPlayer::goAway,
            &UnluckyPlayer::goAway,
            &UnluckyPlayer::hearLastSave,
            &UnluckyPlayer::changeDevice,
            &UnluckyPlayer::changeDevice,
            &UnluckyPlayer::beKilled,
        };
        (this->*steps[below(std::size(steps))])();
    }

    void playSome()
    {
        turn([this] {
            record().xp += 1 + below(400);
            // Between -200 and 299 coins, so the book holds losses as well as gains.
            game().addCredits(below(500) - 200, "Testing", true);
        });
        settleAll();
    }

    void collectHourlyBonus()
    {
        turn([] {
            if (game().hourlyBonusEnabled())
                game().collectHourlyBonus(true);
        });
    }

    void spinDailyWheel()
    {
        if (wheel()) // from a pop-up, maybe of yesterday, or still turning
            closeWheel();
        if (game().dailySpinRemainingSeconds() > 0)
            return;
        // The amount depends on the day, so the settings are written anew before each wheel opens.
        stage::files().writeMap(udocs("zumoradovel-defaults.plist"), tuning());
        Defaults::getInstance().readDefaults();
        openWheel();
        if (const double today = now; isLucky(20)) {
            goAway();
            // If the date has changed meanwhile, the amount written above is that of the day
            // before. A spin now would be booked under the wrong day and could look like a twin.
            if (!wheel() || !isSameDay(today, now))
                return;
        }
        turn([] { wheel()->spinButton()->click(); });
        if (!wheel() || isLucky(40))
            return; // whatever comes next finds it turning
        closeWheel();
    }
    void closeWheel()
    {
        // 30 frames of half a second give the wheel 15 seconds before its scene goes.
        frames(30, 0.5f);
        turn([] { stage::scenes().pop(); });
        frame();
    }

    void followLink()
    {
        // Half the time he follows the old link again, which must not bring its coins twice.
        // Offline he can get no new one.
        if (gift.empty() || isLucky(50))
            gift = isOnline ? sharedGift() : "";
        if (gift.empty())
            return;
        push(R"({"code":")" + gift + R"("})", true);
        settleAll();
        if (isLucky(50))
            turn(Dialog::closeOpenDialogs);
    }

    void riseALevel()
    {
        turn([this] {
            Slot slot(5, 3, "");
            const BetRewards rewards = game().reportBet(1000 + below(5000), slot);
            // Each reward is paid or left unpaid on its own; what is left is owed and has to come
            // from a later run.
            if (isLucky(50))
                rewards.levelUp.pay(); // its banner has shown
            if (isLucky(50))
                rewards.jackpot.pay();
        });
    }

    void winJackpot()
    {
        turn([this] {
            record().xp += 1; // of the bet
            const OwedCoins won = game().oweJackpot(100);
            // The state is written while the jackpot is owed but not yet paid, and half the time
            // it stays that way.
            record().writeState();
            if (isLucky(50))
                game().payJackpotLevel(below(3), won, true);
        });
    }

    void buyPack()
    {
        if (!isOnline || !game().inAppProductsAccepted())
            return;
        // Counted before any answer comes: from here on the pack is his, and bringTogether()
        // expects it in the record whatever gets lost.
        ++packsPaid;
        // Only ways that leave the purchase itself made belong here, or packsPaid would count a
        // pack that he never got.
        if (isLucky(30))
            plan("iap_purchase", isLucky(50) ? "twice" : "done silent");
        turn([] { game().buyProduct(pack); });
        if (isLucky(80))
            settleAll();
        else
            letAnswer();
    }

    void winTournament()
    {
        turn([] { game().tournamentsWinReported(1'000'000'000); });
        stay(60);
        if (isLucky(50)) {
            const int left = round - static_cast<int>(std::fmod(now, round));
            pass(left);
            // Clock and frame leap by the same time, so the rest of the tournament goes by in a
            // single frame.
            frame(static_cast<float>(left));
            stay(90);
        }
    }

    void loseAnswers()
    {
        static constexpr const char* calls[] = {"parse_SaveEventually",
                                                "parse_SaveEventually",
                                                "parse_SaveEventually",
                                                "parse_QueryCurrentUser",
                                                "parse_QueryCurrentUser",
                                                "parse_GetObjectInBackgroundWithId",
                                                "parse_FindObjects",
                                                "parse_CallFunc collectGift",
                                                "parse_CallFunc getAddressedGift",
                                                "parse_CallFunc validateAndRegisterIAP",
                                                "parse_CallFunc findWonTournaments",
                                                "parse_CallFunc createTournamentTicket",
                                                "parse_CallFunc currentDate"};
        static constexpr const char* ways[]
            = {"silent", "done silent", "late", "twice", "error 100 Lost", "done error 100 Lost"};
        // One call gets one to three plans, each with a way of its own. They wait for calls to
        // come, so a much later step may be the one to meet them.
        const char* call = calls[below(std::size(calls))];
        for (int times = below(3) + 1; times > 0; --times)
            plan(call, ways[below(std::size(ways))]);
    }

    void hearLateAnswers()
    {
        releaseLateAnswers();
        settleAll();
    }

    void changeNetwork()
    {
        // Keeps track of what the game was told, because buyPack() and followLink() depend on it.
        isOnline = !isOnline;
        setNetwork(isOnline);
        settleAll();
    }

    void rest()
    {
        // One rest in five lasts until the next noon, which brings a new day and with it a new
        // daily spin.
        if (isLucky(20))
            pass(secondsToNextNoon());
        stay(below(200) + 10);
    }

    void goAway()
    {
        leave();
        pass(below(isLucky(50) ? 60 : 4000));
        if (isLucky(50))
            hearLastSave();
        comeBack();
    }

    // He leaves this one, or its battery is empty.
    void changeDevice()
    {
        lastSave.clear();
        const bool hasLeft = isLucky(70);
        // Only a phone that was left properly can have a last save on its way; with an empty
        // battery there is none.
        const bool isSlow = hasLeft && isLucky(50);
        for (int saves = isSlow ? 9 : 0; saves > 0; --saves)
            plan("parse_SaveEventually", "silent");
        if (hasLeft)
            leave();
        pass(below(isLucky(50) ? 20 : 1000));
        die();
        // Has to be read after the game is dead and before the phones are changed, since kept()
        // reads the phone in hand.
        if (isSlow)
            lastSave = kept();
        takeOtherDevice();
        goOn();
        if (isLucky(50))
            hearLastSave();
    }

    // What was to close the session of the other device arrives only now.
    void hearLastSave()
    {
        letAnswer();
        if (lastSave.empty())
            return;
        lastSave.erase("Tags");
        lastSave["currentInstallationId"] = "<close-session>";
        // The save goes out in the name of the phone that was left. Emptying lastSave at the same
        // time makes it arrive only once.
        saveElsewhere(shown(std::exchange(lastSave, {})), installationOf(otherPhone()));
    }

    void beKilled()
    {
        die();
        goOn();
    }

    void goOn()
    {
        // Lost answers and a changed network are arranged before begin(), so that the start itself
        // runs into them.
        if (isLucky(50))
            loseAnswers();
        if (isLucky(20))
            changeNetwork();
        begin();
        if (isLucky(70))
            stay(below(100));
    }

    std::string otherPhone() const { return phoneName == "phone" ? "tablet" : "phone"; }
    std::string installationOf(const std::string& phone) const
    {
        // Read from the folder of that phone, so it need not be the one in hand.
        return textOf(parseValueFromJsonString(readFile(folder + phone + "/device.json")),
                      "installation");
    }
    void takeOtherDevice()
    {
        // Only the first change needs the session, and it has to be fetched before the phone in
        // hand is another one.
        if (!std::exchange(hasTwoDevices, true))
            sessionToken = recoverSession(CurrentDevice::deviceID()); // he signs in there
        killAndTakePhone(otherPhone());
    }

    void die()
    {
        kill();
        isOnline = true;
        // Counts what the dead game had kept; experience that was only in memory is gone and may
        // be missing later.
        mostXP = std::max(mostXP, number(kept(), "XP"));
    }

    static ValueMap kept() { return userDefaults_GetValueForKey("state.cfg").asMap(); }
    static ValueMap atBackend()
    {
        ValueMap record;
        // Keys that the backend lacks are left out, so an empty map means that it has nothing of
        // this player yet. A check in settleUp() on another key needs that key here too.
        for (const char* key :
             {"XP", "Money", "ZRPoints", "GamesState", "LastDSTime", "DSReturnDayCount",
              "PromoGiftCollected", "IAPsBought", "WonTournaments"})
            if (Value value = ofPlayer(key); !value.isNone())
                record[key] = std::move(value);
        return record;
    }

    // --- how it ends

    // What the next run of the game has to pay beside the record that stays.
    static std::int64_t owedFor(const ValueMap& staying)
    {
        std::int64_t coins = 0;
        const Value notes = userDefaults_GetValueForKey("OwedCredits");
        for (const Value& kept : notes.asList()) {
            const ValueMap& note = kept.asMap();
            const ValueMap details = valueOr(note, "Details", ValueMap());
            const double spun = valueOr(details, "LastDSTime", 0.0);
            const std::int64_t later
                = dayNumber(valueOr(staying, "LastDSTime", 0.0)) - dayNumber(spun);
            // The staying record has this spin already if its row of days reaches back to it. Spun
            // on day 10, with the last spin there on day 12 and a count of 4, later is 2 and below
            // 3, so nothing is owed; with a count of 3 it is not below 2, and the coins are due.
            const bool spunElsewhere = spun > 0 && later >= 0
                && later < std::max<std::int64_t>(number(staying, "DSReturnDayCount") - 1, 1);
            const bool takenElsewhere
                = std::ranges::count(list(staying, "PromoGiftCollected"),
                                     Value(textOf(details, "PromoGiftCollected")))
                > 0;
            if (!spunElsewhere && !takenElsewhere)
                coins += number(note, "Coins");
        }
        return coins;
    }

    // From here on all is well on this device: the richer record stays, and gets all that is owed.
    void settleUp()
    {
        lastSave.clear();
        pass(200); // the backend lets it in
        if (atBackend().empty()) { // it was killed before it had signed in
            begin();
            stay(30);
            die();
        }
        const ValueMap here = kept();
        const ValueMap there = atBackend();
        // staying may refer to any of these three maps, so they have to live as long as it is
        // used.
        ValueMap mixed;
        const ValueMap& staying = mergeState(here, there, mixed);
        // Reckoned before begin(), because the next run pays these notes.
        const std::int64_t owed = owedFor(staying);
        std::string notes;
        valueToJSON(userDefaults_GetValueForKey("OwedCredits"), notes);
        SCOPED_TRACE("owed: " + notes);
        SCOPED_TRACE("there: " + shown(there));
        SCOPED_TRACE("here: " + shown(here));
        begin();
        stay(120);
        // Brings back packs whose answers were lost; their coins are part of the sum below.
        turn([] { game().restorePurchases(); });
        stay(90);

        ValueMap record;
        State::getInstance().getCurrentState(record);
        const ValueList book = bookOf(record);
        SCOPED_TRACE("now: " + shown(record));
        const ValueList prizes = list(record, "WonTournaments");
        const ValueList packs = list(record, "IAPsBought");
        // Prizes and packs that staying already had are in its Money, so only new ones count. With
        // 5000 coins, 200 owed, one old prize of 300 and a new one of 700, that is 5000 + 200 +
        // 1000 - 300 = 5900.
        EXPECT_EQ(coins(),
                  number(staying, "Money") + owed + sum(prizes, "prize")
                      - sum(list(staying, "WonTournaments"), "prize") + sum(packs, "Coins")
                      - sum(list(staying, "IAPsBought"), "Coins"));
        // A second way to the same sum, which does not depend on how the records were merged.
        EXPECT_EQ(coins(), Defaults::getInstance().initialCredits() + sum(book, "coins"));
        EXPECT_EQ(coins(), ofPlayer("Money").asInt64()) << "the backend has something else";

        std::vector<std::int64_t> days;
        for (const Value& entry : book)
            if (textOf(entry.asMap(), "source") == "DailySpin")
                days.push_back(number(entry.asMap(), "coins") / 1000);
        // 3000 coins were booked as day 3, so the same number twice means two spins on one day.
        EXPECT_FALSE(hasTwins(days)) << "two daily spins on one day";
        EXPECT_EQ(countOf(book, "Purchase"), std::ssize(packs));
        EXPECT_EQ(countOf(book, "Tournament"), std::ssize(prizes));
        EXPECT_FALSE(hasTwins(prizes));
        const ValueList gifts = list(record, "PromoGiftCollected");
        EXPECT_EQ(countOf(book, "LinkCollect"), std::ssize(gifts));
        EXPECT_FALSE(hasTwins(gifts));
        // Two new levels and one pack, for example, make 2 * 10 + 1000 = 1020 points.
        EXPECT_EQ(number(record, "ZRPoints"),
                  levelPoints * countOf(book, "LevelUp") + packPoints * std::ssize(packs));
    }

    // What either device still had for itself is now the player's.
    void bringTogether()
    {
        if (hasTwoDevices) {
            // The last chapter has settled this phone. The other one may still keep a record or
            // notes of owed coins, which are settled in the same way.
            die();
            takeOtherDevice();
            settleUp();
        }
        EXPECT_GE(record().xp, mostXP) << "the poorer record has stayed";
        // Every pack that was paid for on either phone must be there, and none of them twice.
        EXPECT_EQ(std::ssize(record().iapsBought), packsPaid);
    }

    std::mt19937 random;
    std::int64_t firstDay = 0;
    bool isOnline = true;
    std::string gift; // the last link that he got
    bool hasTwoDevices = false;
    ValueMap lastSave; // of the other device, while it is on its way
    std::int64_t mostXP = 0; // of all records that were kept anywhere
    std::ptrdiff_t packsPaid = 0;
};

int fromEnvironment(const char* name, int otherwise)
{
    const char* text = std::getenv(name);
    // Text that is no number counts as 0, as atoi has it.
    return text ? std::atoi(text) : otherwise;
}

class Stories: public UnluckyPlayer, public testing::WithParamInterface<int> {};

TEST_P(Stories, EndWithASumThatIsRightToTheCoin) { tellStory(GetParam()); }

// The end of the range is not included: FIRST_STORY=17 with STORIES=3 tells 17, 18 and 19. Without
// either, stories 1 to 5 are told.
INSTANTIATE_TEST_SUITE_P(Of, Stories,
                         testing::Range(fromEnvironment("FIRST_STORY", 1),
                                        fromEnvironment("FIRST_STORY", 1)
                                            + fromEnvironment("STORIES", 5)));

}
