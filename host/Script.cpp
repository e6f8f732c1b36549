/*
 * Turns a script's text into timed steps and hands them out as their time comes. parse() goes line
 * by line, readStep() makes one or more steps of each, and a sort puts them in order of time.
 * Touches, keys, typed text and changes between background and foreground carry an action of their
 * own; pictures, titles, tests, tools and the end only fill fields of the step, for the player to
 * act on. Mistakes in the wording are thrown while parsing, before anything is played.
 */
#include "host/Script.h"

#include "platform/android/Jni.h"
#include "slot/catalogue/Titles.h"
#include "stage/App.h"
#include "stage/Events.h"
#include "stage/device/View.h"

#include <algorithm>
#include <regex>
#include <sstream>
#include <stdexcept>

using stage::Vec2;

namespace {

constexpr int finger = 0;
constexpr double tapSeconds = 0.06;
constexpr int dragSteps = 20;

// Called when a step runs and not when it is read, so a place is converted with the view as it is
// at that moment.
Vec2 inWindow(Vec2 world) { return stage::view().toWindow(world); }

std::function<void()> landing(Vec2 place)
{
    return [=] { stage::view().beginTouch(finger, inWindow(place)); };
}

std::function<void()> moving(Vec2 place)
{
    return [=] { stage::view().moveTouch(finger, inWindow(place)); };
}

std::function<void()> lifting(Vec2 place)
{
    return [=] { stage::view().endTouch(finger, inWindow(place)); };
}

stage::Key keyByName(const std::string& name)
{
    if (name == "back")
        return stage::Key::Back;
    if (name == "enter")
        return stage::Key::Enter;
    if (name == "backspace")
        return stage::Key::Backspace;
    // A single character stands for itself, so "a" and "A" are different keys.
    if (name.size() == 1)
        return static_cast<stage::Key>(name[0]);
    throw std::invalid_argument("unknown key " + name);
}

std::string knownTitle(const std::string& code)
{
    // Checked while reading, so that a mistyped code doesn't come to light only in the middle of a
    // run.
    if (std::ranges::none_of(titles, [&](const Title& title) { return title.shortName == code; }))
        throw std::invalid_argument("no title has the short code " + code);
    return code;
}

void pressAndRelease(stage::Key key)
{
    stage::events().pressKey(key);
    stage::events().releaseKey(key);
}

Script::Step testStep(double time, const std::string& arguments)
{
    std::smatch parts;
    // The last two numbers are the range, if there are two: "Play all 3 12" is the test "Play all"
    // with titles 3 to 12, while "Play all 3" is a name as a whole. Nine digits at most keep
    // std::stoi within an int.
    if (!std::regex_match(arguments, parts, std::regex(R"((.+) +(\d{1,9}) +(\d{1,9}))")))
        return {.time = time, .test = arguments};
    const DeveloperTools::Range range{std::stoi(parts[2]), std::stoi(parts[3])};
    if (range.first > range.last || range.last >= std::ssize(titles))
        throw std::invalid_argument("the ids of titles rise from 0 to "
                                    + std::to_string(std::size(titles) - 1));
    return {.time = time, .test = parts[1], .testedTitles = range};
}

std::vector<Script::Step> readStep(const std::string& line)
{
    // The helpers below all read on from this one stream, so the order in which they are called is
    // the order of the words in the line.
    std::istringstream words(line);
    double time = 0;
    std::string word;
    if (!(words >> time >> word))
        throw std::invalid_argument("a step needs a time and a word");

    const auto number = [&] {
        float value = 0;
        if (!(words >> value))
            throw std::invalid_argument(word + " needs another number");
        return value;
    };
    const auto place = [&] {
        const float x = number();
        return Vec2{x, number()};
    };
    // All that is left of the line, with the spaces inside it kept, as typed text needs.
    const auto rest = [&] {
        std::string text;
        std::getline(words >> std::ws, text);
        return text;
    };
    const auto text = [&] {
        std::string value;
        if (!(words >> value))
            throw std::invalid_argument(word + " needs a name");
        return value;
    };
    // Words joined by single spaces, however many stood between them, so that the result can match
    // a test's or cheat's name.
    const auto name = [&] {
        std::string value = text();
        for (std::string more; words >> more;)
            value += " " + more;
        return value;
    };

    // "1.5 tap 100 200" lands at 1.5 and lifts at 1.56 seconds; "hold" reads its own duration
    // after the place.
    if (word == "tap" || word == "hold") {
        const Vec2 at = place();
        const double seconds = word == "hold" ? number() : tapSeconds;
        return {{time, landing(at)}, {time + seconds, lifting(at)}};
    }
    if (word == "drag") {
        const Vec2 from = place();
        const Vec2 to = place();
        const double seconds = number();
        std::vector<Script::Step> steps{{time, landing(from)}};
        // A drag of 1 second from x = 0 to x = 100 moves by 5 every 0.05 seconds. The last move
        // reaches the goal at the very time of the lifting, and stays ahead of it because the sort
        // is stable.
        for (int i = 1; i <= dragSteps; ++i) {
            const float part = static_cast<float>(i) / dragSteps;
            steps.push_back({time + seconds * part, moving(from + (to - from) * part)});
        }
        steps.push_back({time + seconds, lifting(to)});
        return steps;
    }
    if (word == "key") {
        const stage::Key key = keyByName(rest());
        return {{time, [key] { pressAndRelease(key); }}};
    }
    if (word == "type") {
        const std::string text = rest();
        return {{time, [text] { stage::view().insertText(text); }}};
    }
    if (word == "answer") {
        const auto button = static_cast<std::int32_t>(number());
        return {{time, [button] {
                     jni::callStatic("net/pellwyn/zumora/Script", "press", "(ILjava/lang/String;)V",
                                     {button, ""});
                 }}};
    }
    if (word == "picture")
        return {{.time = time, .picture = text()}};
    if (word == "title")
        return {{.time = time, .title = knownTitle(text())}};
    if (word == "test")
        return {testStep(time, name())};
    if (word == "cheats")
        return {{.time = time, .useTool = &DeveloperTools::openCheatPanel}};
    // runCheat() and toggleDevelopmentState() are static and take no tools object, so they need a
    // lambda where openCheatPanel() can be named directly. The name is read now, not when the step
    // runs.
    if (word == "cheat")
        return {
            {.time = time, .useTool = [cheat = name()](auto& tools) { tools.runCheat(cheat); }}};
    if (word == "devstate")
        return {{.time = time, .useTool = [](auto& tools) { tools.toggleDevelopmentState(); }}};
    if (word == "background")
        return {{time, [] { stage::gameApp().enterBackground(); }}};
    if (word == "foreground")
        return {{time, [] { stage::gameApp().enterForeground(); }}};
    if (word == "end")
        return {{.time = time, .ends = true}};
    throw std::invalid_argument("unknown word " + word);
}

}

Script Script::parse(const std::string& text)
{
    Script script;
    std::istringstream lines(text);
    std::string line;
    for (int number = 1; std::getline(lines, line); ++number) {
        // A "#" starts a comment wherever it stands, so a script can't type one. A line without it
        // gives npos, at which erase() would throw; hence the smaller of the two.
        line.erase(std::min(line.find('#'), line.size()));
        // "\r" counts as blank, for files with Windows line ends.
        if (line.find_first_not_of(" \t\r") == std::string::npos)
            continue;
        try {
            for (Step& step : readStep(line))
                script.steps.push_back(std::move(step));
        } catch (const std::invalid_argument& problem) {
            throw std::invalid_argument("line " + std::to_string(number) + ": " + problem.what());
        }
    }
    // Lines may stand in any order. Those with equal times keep the order of the text, which a
    // plain sort wouldn't promise.
    std::stable_sort(script.steps.begin(), script.steps.end(),
                     [](const Step& a, const Step& b) { return a.time < b.time; });
    return script;
}

bool Script::skipsStartUp() const
{
    // One such step is enough, whatever its time. Ask before takeDue() is used, as that moves the
    // steps' contents away.
    return std::ranges::any_of(
        steps, [](const Step& step) { return !step.title.empty() || !step.test.empty(); });
}

std::vector<Script::Step> Script::takeDue(double time)
{
    std::vector<Step> due;
    // A step due exactly at `time` is included. Steps are moved out and `next` never goes back
    // here, so each is handed out once.
    while (!isOver() && steps[next].time <= time)
        due.push_back(std::move(steps[next++]));
    return due;
}
