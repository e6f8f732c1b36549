#pragma once

#include "base/Value.h"
#include "stage/Counted.h"

#include <optional>
#include <set>
#include <string>
#include <vector>

class ATResult;
class CommonScene;
class ZDReelsNode;

namespace stage {
class EventListener;
}

// The one way to the tests and tools of devtools/, for scripts and for the window's function keys.
// It lives from the game's launch on, and keeps the last plays for the recall viewer.
//
// The operations run in a turn of the game. They throw std::runtime_error in words when the screen
// doesn't offer what is asked for.
class DeveloperTools {
public:
    // Of titles, for the tests that walk through the catalogue.
    struct Range {
        int first = 0;
        int last = 0;
    };

    DeveloperTools();
    ~DeveloperTools();
    DeveloperTools(const DeveloperTools&) = delete;
    DeveloperTools& operator=(const DeveloperTools&) = delete;

    // -- The running scene's tests. A test's name and result are printed, and how much it has seen.
    static std::vector<std::string> testNames();
    // Without a range a walk goes on where the last one stopped, to the end of the catalogue.
    void startTest(const std::string& name, std::optional<Range> titles = {});
    bool hasTestPassed() const { return passed; } // the one that was started last
    // Rises with every scene that is entered and every play.
    int signsOfLife() const { return signs; }

    // -- At a machine that rests.
    void openCheatPanel() const;
    static std::vector<std::string> cheatNames();
    static void runCheat(const std::string& name);
    // Shows the overlay and an alert for each problem, or takes the overlay away again.
    static void toggleDevelopmentState();

    // F1 to F9, by their numbers; see README.md. What can't be done is logged.
    void pressFunctionKey(int number);

private:
    void sceneEntered(CommonScene* scene);
    void prizesShown(const ZDReelsNode* reels);
    void testEnded(const ATResult& result);
    void useFunctionKey(int number);
    void chooseNextCheat();

    std::vector<stage::Ref<stage::EventListener>> listeners;
    ValueList history;
    int signs = 0;
    std::string testName;
    std::set<int> titlesSeen; // by that test
    int playsSeen = 0;
    bool passed = false;
    std::size_t cheatsChosen = 0;
    std::string chosenCheat;
};
