#pragma once

#include <string>
#include <vector>

// The phone around the game: starts a Java VM in this process, has Java load the game's library and
// bring up the activity. The thread that makes it goes on as the game's thread. There is one in a
// process; when it goes, what the game asked for is still done, and the VM stays.
class JavaSide {
public:
    struct Setup {
        std::string files; // the folder for everything that the phone and its services keep
        std::string settings; // the build's settings file
        std::vector<std::string> storage{}; // folders with the files that players download
        bool headless = false; // no windows: scripts answer the phone's questions
        std::vector<std::string> options{}; // more options for the VM
    };

    // Throws std::runtime_error in words when the phone can't start.
    explicit JavaSide(const Setup& setup);
    ~JavaSide();
    JavaSide(const JavaSide&) = delete;
    JavaSide& operator=(const JavaSide&) = delete;

    // Where on this machine the game's hosts answer.
    int webPort() const;
    // Hands a link to the desktop; false unless its scheme is among the settings' "device.schemes".
    static bool openLink(const std::string& url);
    // Of the backend, once it has done what the game has asked.
    bool lastSaveFailed() const;

    // For a headless phone. Returns once everything that the game has asked is answered.
    void awaitAnswers() const;
    // The services' clocks go forward.
    void passTime(int seconds) const;
    // Those that wait for a button: title, message and buttons, a line each.
    std::vector<std::string> openAlerts() const;
};
