#pragma once

#include "host/DeveloperTools.h"

#include <functional>
#include <optional>
#include <string>
#include <vector>

// What a script asks of the game, in order of time. One step a line: the second at which it
// happens, a word, and its arguments; places are design points, y upwards; "#" starts a comment.
//
//   1.5  tap 284 40               a finger lands and lifts
//   2    hold 284 40 1.2          it lifts after some seconds
//   4    drag 100 90 300 90 0.5   it moves from one place to another
//   5    key back                 "back", "enter", "backspace" or one character
//   6    type Anna                into the field that has the keyboard
//   7    answer 1                 presses a button of the phone's alert, the first being 0
//   7    picture lobby            leaves lobby.png
//   8    background / foreground  as if the player left the game and came back
//   8    title hw                 goes to the machine with that short code
//   8    cheats                   opens the cheat panel over the machine
//   8    cheat WIN JACKPOT MINI   plays one of the machine's cheats or prizes at once
//   8    devstate                 shows how far the work on the machine has come
//   9    test Open Games 10 19    runs one of the screen's tests; a walk may name its two ends
//   9    end
//
// The script's time stands still while the game waits for the network or the phone, so a script
// does the same on every machine. It also waits at "title" until the machine is on the screen:
// "0 title hw" and "1 picture reels" are a whole script. Whoever goes to a title is an adult who
// needn't pass the age gate, and sees no start-up pop-ups. So is whoever runs a test; the script
// waits for its result, and fails with any but "[Passed]".
class Script {
public:
    struct Step {
        double time = 0;
        std::function<void()> run{};
        std::string picture{}; // to be taken after the frame
        std::string title{}; // the short code of a machine to go to
        std::function<void(DeveloperTools&)> useTool{};
        std::string test{};
        std::optional<DeveloperTools::Range> testedTitles{};
        bool ends = false;
    };

    // The steps in order of time; throws std::invalid_argument with the line that it can't read.
    static Script parse(const std::string& text);

    // Takes the steps that are due by now.
    std::vector<Step> takeDue(double time);
    bool skipsStartUp() const;
    bool isOver() const { return next >= steps.size(); }

private:
    std::vector<Step> steps;
    std::size_t next = 0;
};
