#include "slot/scenes/bars/ZDHotTip.h"
#include "slot/scenes/lobby/ZDLobbyScene.h"
#include "tests/support/AtMachine.h"
#include "tests/support/Reading.h"
#include "ui/Nodes.h"

namespace {

// The tips that all machines share, and those of the lobby; a machine's own are read in its
// play-through.
class TipLooks: public AtMachine {
protected:
    static void readAllTips()
    {
        int count = 0;
        applyToHierarchy(stage::scenes().getRunning(), [&](stage::Node* node) {
            if (const auto* tip = dynamic_cast<const ZDHotTip*>(node)) {
                SCOPED_TRACE(tip->getName());
                expectReadable(*tip);
                ++count;
            }
        });
        EXPECT_GT(count, 1);
    }
};

TEST_F(TipLooks, EveryLanguageFitsTheBubbles)
{
    for (const stage::Size device : {phone, tablet})
        for (const char* language : languages) {
            SCOPED_TRACE(std::string(language)
                         + (device == phone ? " on a phone" : " on a tablet"));
            use(device);
            speak(language);
            stage::scenes().replace(stage::create<ZDLobbyScene>());
            frame();
            readAllTips();
            ASSERT_TRUE(sitDownAt("ZDRudurazuZirezevReelsNode")); // it asks for a higher bet
            readAllTips();
        }
}

}
