#pragma once

#include "host/Script.h"

#include <chrono>
#include <functional>
#include <string>

class JavaSide;

namespace stage {
class Stage;
}

// Plays a script on a game that has been launched, as fast as the machine can. While it lives, the
// game's clock is the script's.
class ScriptPlayer {
public:
    ScriptPlayer(stage::Stage& stage, const JavaSide& phone, DeveloperTools& tools,
                 std::string pictureFolder);
    ~ScriptPlayer();
    ScriptPlayer(const ScriptPlayer&) = delete;
    ScriptPlayer& operator=(const ScriptPlayer&) = delete;

    // Prints the path of every picture. Throws std::runtime_error in words when a step fails.
    void play(Script script);

private:
    void runFrame(bool drawn);
    // False when it doesn't happen in any reasonable time.
    bool runFramesUntil(const std::function<bool()>& happened);
    void keepPhoneClockUp();
    void awaitPlayer(); // in the lobby or at a machine
    void goToTitle(const std::string& code);
    // In a turn of the game; what the tool has to say against it gets out.
    void useTool(const std::function<void(DeveloperTools&)>& use);
    void runTest(const Script::Step& step);
    void keepPicture(const std::string& name) const;

    stage::Stage& stage;
    const JavaSide& phone;
    DeveloperTools& tools;
    const std::string pictureFolder;
    const std::chrono::steady_clock::time_point began = std::chrono::steady_clock::now();
    double gameSeconds = 0;
    int phoneSecondsAhead = 0;
};
