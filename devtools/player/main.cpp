#include "devtools/player/Report.h"
#include "devtools/player/Return.h"
#include "slot/engine/DefinitionCheck.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <stdexcept>
#include <string_view>

namespace {

constexpr const char* help = R"(player [options] DEFINITION...

Reads a slot machine's definition ("NAME-math.plist"), lists its mistakes and plays it.

  --seed N          the seed of the stops (0)
  --bet N           the bet per line (1)
  --credits N       what the player starts with (1000)
  --stops A,B,...   where the first spin stops its reels
  --plays N         plays that are shown (10)
  --measure N       plays N more without showing them and says what came back of the bets
  --exact           works that out from every stop instead, where there are not too many
  --within A,B      fails when less than A or more than B percent come back

It fails, too, when a definition has mistakes.
)";

struct Options {
    int seed = 0;
    int bet = 1;
    long credits = 1000;
    std::vector<int> stops;
    long plays = 10;
    long measure = 0;
    bool exact = false;
    std::vector<int> within;
    std::vector<std::string> files;
};

std::vector<int> numbers(const std::string& text)
{
    std::vector<int> list;
    map_get(ValueMap{{"", text}}, "", list);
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
        if (name == "--exact") {
            options.exact = true;
            continue;
        }
        if (++i == arguments.size())
            throw std::invalid_argument(help);
        const std::string& value = arguments[i];
        const long number = std::strtol(value.c_str(), nullptr, 10);
        if (name == "--seed")
            options.seed = static_cast<int>(number);
        else if (name == "--bet")
            options.bet = static_cast<int>(number);
        else if (name == "--credits")
            options.credits = number;
        else if (name == "--stops")
            options.stops = numbers(value);
        else if (name == "--plays")
            options.plays = number;
        else if (name == "--measure")
            options.measure = number;
        else if (name == "--within")
            options.within = numbers(value);
        else
            throw std::invalid_argument(help);
    }
    if (options.files.empty() || (!options.within.empty() && options.within.size() != 2))
        throw std::invalid_argument(help);
    return options;
}

void show(Machine& machine, const Options& options)
{
    machine.game().setBetSequence({options.bet});
    machine.game().addCredits(options.credits);
    machine.slot().forceReelPosition(options.stops);
    long shown = 0;
    while (shown < options.plays) {
        if (!machine.slot().hasEnoughToSpin()) {
            std::printf("The credits don't cover the bet of %d.\n", machine.slot().totalBet());
            return;
        }
        machine.playRound([&](Slot& slot) {
            if (shown++ < options.plays)
                std::printf("%s", reportPlay(slot).c_str());
        });
    }
}

// Whether the return lies within the limits asked for.
bool measure(Machine& machine, const Options& options)
{
    constexpr double mostStops = 4e7;
    Return result;
    const auto exact = options.exact ? exactReturn(machine, mostStops) : std::nullopt;
    if (exact)
        result = *exact;
    else if (options.measure > 0)
        result = measuredReturn(machine, options.measure);
    else
        return options.within.empty();
    std::printf("%.2f%% of the bets come back", result.share * 100);
    if (!exact)
        std::printf(" (give or take %.2f)", result.deviation * 100);
    std::printf("; one play in %.1f wins.\n", 1 / result.hitRate);
    return options.within.empty()
        || (result.share * 100 >= options.within[0] && result.share * 100 <= options.within[1]);
}

// Those of its bonus machines, too, which are definitions inside the definition.
std::vector<std::string> allMistakes(const ValueMap& definition)
{
    auto mistakes = definitionMistakes(definition);
    for (const auto& [name, bonus] : definition)
        if (name.starts_with("bonus") && bonus.asMap().count("reels"))
            for (const std::string& mistake : definitionMistakes(bonus.asMap()))
                mistakes.push_back(name + ": " + mistake);
    return mistakes;
}

bool play(const std::string& file, const Options& options)
{
    if (options.files.size() > 1)
        std::printf("%s: ", file.substr(file.rfind('/') + 1).c_str());
    const ValueMap definition = loadDefinition(file);
    const auto mistakes = allMistakes(definition);
    for (const std::string& mistake : mistakes)
        std::printf("%s\n", mistake.c_str());
    Machine machine(definition, options.seed);
    show(machine, options);
    return measure(machine, options) && mistakes.empty();
}

}

int main(int count, char** values)
{
    try {
        const Options options = optionsFrom({values + 1, values + count});
        bool good = true;
        for (const std::string& file : options.files)
            good = play(file, options) && good;
        return good ? EXIT_SUCCESS : EXIT_FAILURE;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return EXIT_FAILURE;
    }
}
