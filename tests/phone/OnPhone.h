#pragma once

#include "platform/android/Backend.h"
#include "tests/support/OnStage.h"

#include <functional>
#include <string>
#include <vector>

// A game on a phone that was never used before, with the real Java side and its services. Nothing
// is waited for: the services have answered after `letAnswer`, and the game has heard them after
// `settle`.
class OnPhone: public OnStage {
protected:
    OnPhone();

    // Something that the game does in one turn; the Java objects that it gets live that long.
    static void turn(const std::function<void()>& work);
    static void letAnswer();
    void settle();

    // What happens to the phone; the Java class Script tells more.
    static void plan(const std::string& call, const std::string& how);
    static void choose(const std::string& call, const std::string& button);
    static void press(int button, const std::string& text = "");
    static void releaseLateAnswers();
    static void setNetwork(bool up);
    static void passTime(std::int64_t seconds);
    static void saveElsewhere(const std::string& changes,
                              const std::string& installation = "another device");
    static void push(const std::string& payload, bool now);
    static void openLink(const std::string& data);
    static std::vector<std::string> calls(const std::string& start);

    // Until the next start the app has lost one of its own objects, such as "iapHelper" of the
    // class "IAPHelper": whoever asks it fails.
    static void lose(const std::string& field, const std::string& type);

    // The app ends and starts again with what the phone has kept.
    static void restart();

    // Somebody else sits down at the phone, as the sign-in services know him.
    struct Person {
        std::string id;
        std::string firstName;
        std::string lastName;
        std::string email;
    };
    static void seat(const Person& person);
    // Another phone at the same backend: a new one, or one that was used before.
    void takePhone(const std::string& name);

    // A new player, logged in.
    void logIn();
    // A value of the player as the backend holds it: what is unsaved doesn't show.
    static Value ofPlayer(const std::string& key);
    // The game server's answer to a device that asks for its session; empty when it knows none.
    static std::string recoverSession(const std::string& deviceId);

    // Puts a file where players download from.
    static void publish(const std::string& name, const std::string& content);

    std::string folder; // for files of the test's own
    std::string phoneName = "phone";
};

// Where the phones of this process keep their files. Gone at its end.
const std::string& phoneFiles();
