#pragma once

#include "base/Dates.h"
#include "game/ZumoraDovelGame.h"
#include "game/record/State.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/Store.h"
#include "platform/android/UserDefaults.h"
#include "slot/engine/Game.h"
#include "stage/GameThread.h"
#include "stage/device/Files.h"
#include "stage/device/Http.h"
#include "tests/phone/OnPhone.h"
#include "tests/support/Finger.h"
#include "tests/support/Folders.h"

#include <cmath>

class ZDDailySpinScene;

// The whole game on a phone with its services. It can be killed at any moment and started again.
class GameOnPhone: public OnPhone {
protected:
    static constexpr int round = 1800; // the seconds of a tournament

    GameOnPhone()
    {
        setClock([this] { return now; });
        stage::files().addSearchFolder(contentFolder());
        stage::http().setTransport([this](const stage::HttpRequest& request, auto answer) {
            requests.push_back(request.url);
            const std::string body = gameServerAnswer(request.url);
            answer({.succeeded = !body.empty(), .status = body.empty() ? 404 : 200, .body = body});
        });
        tellAge();
    }
    void TearDown() override
    {
        OnPhone::TearDown();
        setClock({});
        std::filesystem::remove_all(phoneFiles() + "published");
    }

    void start()
    {
        turn([] {
            game().createInstances();
            iaps_init(nullptr);
            game().run();
        });
        settleAll();
    }
    // The process ends without a word. Answers can be planned for the next one before it starts.
    void kill()
    {
        endApp();
        OnPhone::restart();
        passTime(passed);
        forgetAnswers();
    }
    void killAndStart()
    {
        kill();
        start();
    }
    // The game is killed on this phone; `start` goes on with another one.
    void killAndTakePhone(const std::string& name);
    void startOnPhone(const std::string& name)
    {
        killAndTakePhone(name);
        start();
    }
    void settleAll()
    {
        for (int i = 0; i < 15; ++i)
            settle();
    }
    void leave()
    {
        turn([] { CurrentDevice::forceDispatchEvent("ApplicationDidEnterBackground"); });
        settleAll();
    }
    void comeBack()
    {
        turn([] { CurrentDevice::forceDispatchEvent("ApplicationWillEnterForeground"); });
        settleAll();
    }
    void pass(int seconds)
    {
        now += seconds;
        passed += seconds;
        passTime(seconds);
    }
    // Tournaments follow the clock on the wall: to that second of the next one.
    void passIntoTournament(int second)
    {
        pass(round - static_cast<int>(std::fmod(now, round)) + second);
    }
    // Time passes with the game on the screen: its timers run, and the services answer.
    void stay(int seconds)
    {
        constexpr int step = 10;
        for (int left = seconds; left > 0; left -= step) {
            pass(std::min(left, step));
            frame(static_cast<float>(std::min(left, step)));
            for (int i = 0; i < 4; ++i)
                settle();
        }
    }

    // In small steps, so that what moves on the screen moves; false when it doesn't come in a
    // minute.
    bool watchUntil(const std::function<bool()>& happened);
    void watch(float seconds);
    void tap(const stage::Node* node);
    void tap(stage::Vec2 point);
    void swipe(stage::Vec2 from, stage::Vec2 to);
    // The player closes the pop-ups that come before the dialog of this name. Null when it doesn't
    // come.
    Dialog* reach(const std::string& name);
    void passPopUps();

    static ZumoraDovelGame& game() { return ZumoraDovelGame::getInstance(); }
    static State& record() { return State::getInstance(); }
    static std::int64_t coins() { return Game::sharedGame().credits(); }
    // What the top bar of the running scene reads; -1 without one.
    static std::int64_t shownCoins();
    void play(std::int64_t xp, std::int64_t won)
    {
        turn([&] {
            record().xp += xp;
            game().addCredits(won, "Testing", true);
        });
        settleAll();
    }

    // Every slice of the daily wheel is worth the same.
    static constexpr std::int64_t wheelPrize = 609; // on the first day
    static void tuneWheel();
    void openWheel();
    static ZDDailySpinScene* wheel();
    int secondsToNextNoon() const;

    // The code of 500 coins for whoever follows a link.
    std::string sharedGift()
    {
        std::string link;
        turn([&] {
            parse_CallFunc("generateFreeCoinsLink", {}, [&](ParseHandle made, const ParseError*) {
                link = parse_AsValue(made).asMap().at("link").asString();
            });
        });
        settleAll();
        return link.substr(link.find("p=") + 2);
    }

    std::string gameServerAnswer(const std::string& url) const
    {
        const std::string question = "recoverSessionToken?IDFA=";
        const std::size_t at = url.find(question);
        if (at == std::string::npos)
            return "";
        return sessionToken.empty() ? recoverSession(url.substr(at + question.size()))
                                    : sessionToken;
    }

    double now = currentDate();
    int passed = 0;
    std::string sessionToken; // told in place of the one that the backend would recover
    std::vector<std::string> requests;

private:
    static void tellAge();
    static void forgetAnswers();
    void step(float seconds);
    void passPopUp();

    float partOfSecond = 0; // the phone's clock counts whole ones
    std::map<std::string, std::string> memories; // the game's on the phones that lie aside
};
