/*
 * Turns the command line into options and takes each named definition through the same path: load,
 * list the mistakes, build a `Machine`, play it, print what came back. Faulty arguments end the
 * run before a file is read, whereas trouble with one definition is printed and the next one still
 * gets its turn. The results of the files are joined into the exit status.
 */
#include "devtools/player/Command.h"

#include "base/Strings.h"
#include "devtools/player/Report.h"
#include "devtools/player/Return.h"
#include "slot/engine/DefinitionCheck.h"

#include <algorithm>
#include <charconv>
#include <cstdio>
#include <cstdlib>
#include <stdexcept>

namespace {

constexpr const char* help = R"(player [options] DEFINITION...

Reads a slot machine's definition ("NAME-math.plist"), lists its mistakes, plays it and says what
comes back of the bets. Fails when there are mistakes, or when it can't be played.

  --plays N         paid plays (10); free ones follow from them
  --show N          how many plays are shown (10)
  --seed N          the seed of the stops (0)
  --stops A,B,...   where the first play stops its reels
  --bet N           the bet per line (1)
  --credits N       what the player starts with (1000)
  --exact           also works out from every stop what comes back, if there are not too many
)";

struct Options {
    long plays = 10;
    long show = 10;
    int seed = 0;
    std::vector<int> stops;
    int bet = 1;
    long credits = 1000;
    bool exact = false;
    std::vector<std::string> files;
};

template<class Number>
Number wholeNumber(const std::string& text)
{
    Number number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // `std::from_chars` stops at the first character that doesn't fit and reports no error for it,
    // so "12x" is caught only by comparing the end. Empty text and numbers too large for the type
    // come back as errors; a minus sign is accepted, a plus sign or a leading space isn't.
    if (error != std::errc() || end != text.data() + text.size())
        throw std::invalid_argument("\"" + text + "\" is no whole number, or too large.");
    return number;
}

std::vector<int> wholeNumbers(const std::string& text)
{
    std::vector<int> list;
    for (const std::string& piece : tokenize(text, ","))
        list.push_back(wholeNumber<int>(piece));
    return list;
}

Options optionsFrom(const std::vector<std::string>& arguments)
{
    Options options;
    for (std::size_t i = 0; i < arguments.size(); i++) {
        const std::string& name = arguments[i];
        if (!name.starts_with("--")) {
            options.files.push_back(name);
            continue;
        }
        // Has to come before the step to the next argument, because it is the one option without a
        // value.
        if (name == "--exact") {
            options.exact = true;
            continue;
        }
        // From here on `i` stands on the value, which the loop then passes over. The value is
        // taken as it comes: "--seed --exact" fails as a number instead of setting two options.
        if (++i == arguments.size())
            throw std::invalid_argument(help);
        const std::string& value = arguments[i];
        if (name == "--plays")
            options.plays = wholeNumber<long>(value);
        else if (name == "--show")
            options.show = wholeNumber<long>(value);
        else if (name == "--seed")
            options.seed = wholeNumber<int>(value);
        else if (name == "--stops")
            options.stops = wholeNumbers(value);
        else if (name == "--bet")
            options.bet = wholeNumber<int>(value);
        else if (name == "--credits")
            options.credits = wholeNumber<long>(value);
        else
            throw std::invalid_argument(help);
    }
    if (options.files.empty())
        throw std::invalid_argument(help);
    return options;
}

// A share of 0.953, a deviation of 0.012 and a hit rate of 0.25 read "95.30% of the bets come
// back, give or take 1.20; one play in 4.0 wins."
void print(const Return& back, const char* how)
{
    std::printf("%s%.2f%% of the bets come back", how, back.share * 100);
    if (back.deviation > 0)
        std::printf(", give or take %.2f", back.deviation * 100);
    if (back.hitRate > 0)
        std::printf("; one play in %.1f wins.\n", 1 / back.hitRate);
    else
        std::printf("; no play wins.\n");
    if (back.ownBonusRate > 0)
        std::printf("That leaves out the bonus games that the title plays by itself: one in %.1f "
                    "plays.\n",
                    1 / back.ownBonusRate);
}

void play(Machine& machine, const Options& options)
{
    machine.game().setBetSequence({options.bet});
    // What comes back is a share of this bet, so it must not be 0 when the returns divide by it.
    if (machine.slot().totalBet() <= 0)
        throw std::runtime_error("a play costs nothing");
    machine.game().addCredits(options.credits);
    // Before the first round, which is the one that these stops are meant for. An empty list
    // forces nothing.
    machine.slot().forceReelPosition(options.stops);
    long shown = 0;
    // The function sees single plays, so free spins and bonus games use up `--show` as well, while
    // `--plays` counts paid rounds.
    const Return measured = measuredReturn(machine, options.plays, [&](Slot& slot) {
        if (shown++ < options.show)
            std::printf("%s", reportPlay(slot).c_str());
    });
    // Without a round the averages are 0 divided by 0.
    if (options.plays > 0)
        print(measured, "");
    if (!options.exact)
        return;
    // Five reels of 32 stops make about 33.6 million combinations and are worked out; five of 36
    // make about 60.5 million and are not.
    constexpr double mostStops = 4e7;
    if (const auto exact = exactReturn(machine, mostStops))
        print(*exact, "By every stop, ");
    else
        std::printf("There is no telling from the stops what comes back.\n");
}

// Whether the definition has no mistakes and could be played.
bool playFile(const std::string& file, const Options& options)
{
    if (options.files.size() > 1)
        std::printf("%s:\n", file.c_str());
    // Outside the `try`, so that the handler can tell whether the reason has been printed already.
    std::vector<std::string> mistakes;
    try {
        const ValueMap definition = loadDefinition(file);
        mistakes = definitionMistakes(definition);
        for (const std::string& mistake : mistakes)
            std::printf("%s\n", mistake.c_str());
        // Tried in spite of mistakes, as some of them don't prevent playing; the answer is false
        // all the same.
        Machine machine(definition, options.seed);
        play(machine, options);
        return mistakes.empty();
    } catch (const std::out_of_range& refusal) {
        // The mistakes say better than the reader why it refuses.
        if (mistakes.empty())
            std::printf("It can't be played: %s.\n", refusal.what());
        else
            std::printf("So it can't be played.\n");
    } catch (const std::exception& obstacle) {
        std::printf("There is no telling what comes back: %s.\n", obstacle.what());
    }
    return false;
}

}

int runPlayer(const std::vector<std::string>& arguments)
{
    // Wins over whatever else is there, even arguments that would be refused.
    if (std::ranges::count(arguments, "--help") > 0) {
        std::printf("%s", help);
        return EXIT_SUCCESS;
    }
    try {
        const Options options = optionsFrom(arguments);
        bool good = true;
        // `playFile` stands on the left of `&&`, so a failure before doesn't keep the later files
        // from being played.
        for (const std::string& file : options.files)
            good = playFile(file, options) && good;
        return good ? EXIT_SUCCESS : EXIT_FAILURE;
    } catch (const std::invalid_argument& usage) {
        std::fprintf(stderr, "%s\n", usage.what());
        return EXIT_FAILURE;
    }
}
