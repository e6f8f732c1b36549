/*
 * Checks that destroying the activity waits for the running game turn, and that its event reaches
 * listeners even while events are switched off.
 */
#include "platform/android/GameTurn.h"

#include "platform/android/Jni.h"
#include "stage/Events.h"
#include "tests/support/OnStage.h"

#include <atomic>
#include <thread>

extern "C" void Java_net_pellwyn_zumora_ZumoraActivity_nativeOnDestroy(JNIEnv*, jobject);

namespace {

using GameTurnTest = OnStage;

// The phone destroys the activity on a thread of its own, whatever the game does just then.
TEST_F(GameTurnTest, TheActivityGoesBetweenTwoTurnsAndEverybodyHasHeardIt)
{
    std::atomic<int> heard = 0;
    stage::events().listen("AndroidActivityWillBeDestroyed", [&heard](void*) { ++heard; });
    std::thread phone;
    runGameTurn([&] {
        stage::events().setEnabled(false);
        phone = std::thread([&heard] {
            Java_net_pellwyn_zumora_ZumoraActivity_nativeOnDestroy(nullptr, nullptr);
            EXPECT_EQ(heard, 1);
        });
        // Gives the other thread time to try; it has to wait, since this turn is still running.
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
        EXPECT_EQ(heard, 0) << "in the middle of a turn";
        EXPECT_FALSE(stage::events().isEnabled());
    });
    // Joined only after the turn: inside it, each thread would wait for the other.
    phone.join();
    EXPECT_EQ(heard, 1);
    // Telling the listeners must leave events switched off, as the turn had left them.
    EXPECT_FALSE(stage::events().isEnabled()) << "input is on in the middle of a transition";
}

}
