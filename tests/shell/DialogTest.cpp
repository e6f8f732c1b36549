/*
 * Follows dialogs from opening to release, on screens that are showing, covered or changing. The
 * fixture puts up a screen and records the notices of opening and closing, while the tests open
 * and close dialogs and let frames pass in between, since on a running screen a closed dialog
 * leaves with the next frame. The last test draws the stage and compares pixels.
 */
#include "shell/dialogs/Dialog.h"

#include "shell/dialogs/ZDDialog.h"
#include "shell/scenes/CommonScene.h"
#include "shell/scenes/CommonTransition.h"
#include "stage/Events.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/DrawNode.h"
#include "tests/support/DrawnStage.h"
#include "tests/support/OnStage.h"

#include <gmock/gmock.h>

namespace {

using stage::create;
using stage::Ref;
using testing::ElementsAre;

struct Notice: Dialog {
    const char* dialogName() const override { return "Notice"; }
};

class DialogTest: public OnStage {
protected:
    DialogTest()
    {
        use(tallPhone);
        screen = create<CommonScene>();
        stage::scenes().replace(screen);
        frame();
        for (const char* name : {"DIALOG_OPENED", "DIALOG_CLOSED"})
            stage::events().listen(name, [this, name](void* dialog) {
                // Both notices have to come while the dialog hangs in the tree, so closing is told
                // before it is taken out.
                EXPECT_NE(static_cast<Dialog*>(dialog)->getParent(), nullptr);
                heard.push_back(name);
            });
    }

    CommonScene* screen;
    std::vector<std::string> heard;
};

TEST_F(DialogTest, OpensAndClosesOnce)
{
    // The reference keeps the dialog alive once it has left the stage, so that it can open a
    // second time below.
    const Ref<Notice> notice = create<Notice>();
    notice->close();
    EXPECT_THAT(heard, ElementsAre()) << "it wasn't open";
    notice->open();
    notice->open();
    // Without a given parent a dialog goes into the content of the current screen, and it is
    // listed under that node, not under the screen itself.
    EXPECT_EQ(notice->getParent(), screen->contentNode());
    EXPECT_TRUE(Dialog::isDialogOpenedOn(screen->contentNode(), "Notice"));
    EXPECT_FALSE(Dialog::isDialogOpenedOn(screen, "Notice"));

    notice->close();
    notice->close();
    EXPECT_EQ(Dialog::openDialogs(), 1) << "until the next frame";
    frame();
    EXPECT_EQ(Dialog::openDialogs(), 0);
    EXPECT_THAT(heard, ElementsAre("DIALOG_OPENED", "DIALOG_CLOSED"));

    notice->open();
    EXPECT_EQ(Dialog::openDialogs(), 1) << "it can open again";
}

TEST_F(DialogTest, IsForgottenByAScreenThatPutsItIntoItsContent)
{
    auto* notice = create<Notice>();
    notice->open(screen);
    EXPECT_EQ(Dialog::openDialogs(), 1);
    notice->close();
    frame();
    // The list is asked for by the node that was handed to open, even if the dialog was hung in
    // elsewhere.
    EXPECT_TRUE(Dialog::openDialogsFor(screen).empty());
}

TEST_F(DialogTest, OneThatOpensAgainWhileItClosesStays)
{
    const Ref<Notice> notice = create<Notice>();
    notice->open();
    notice->close();
    // Opening within the same frame has to call off the removal that closing had planned, or the
    // frames below would take an open dialog away.
    notice->open();
    frames(3, 0.1f);
    EXPECT_EQ(Dialog::openDialogs(), 1);
    EXPECT_TRUE(notice->isOpen());
}

TEST_F(DialogTest, TakesTheTouchesThatItsChildrenLeave)
{
    const auto countTouches = [](stage::Node* node) {
        // The listener goes on counting after this helper has returned, so both share the number.
        // Its false leaves the touch to whoever comes next.
        const auto count = std::make_shared<int>(0);
        auto* listener = create<stage::TouchListener>();
        listener->began = [count](stage::Touch*) { return ++*count, false; };
        stage::events().add(listener, node);
        return count;
    };
    const auto tap = [] {
        stage::events().beginTouch(0, {50, 50});
        stage::events().endTouch(0, {50, 50});
    };
    const auto onScreen = countTouches(screen);
    const Ref<Notice> notice = create<Notice>();
    auto* child = create<stage::Node>();
    notice->addChild(child);
    const auto onChild = countTouches(child);
    notice->open();
    tap();
    EXPECT_EQ(*onScreen, 0);
    EXPECT_EQ(*onChild, 1);
    notice->close();
    // The dialog holds back touches until it is removed, hence a frame before the screen can get
    // one.
    frame();
    tap();
    EXPECT_EQ(*onScreen, 1);
}

TEST_F(DialogTest, HasNowhereToOpenBetweenTwoScreens)
{
    stage::scenes().replace(create<GameTransition>(create<CommonScene>()));
    frame();
    const Ref<Notice> notice = create<Notice>();
    notice->open();
    EXPECT_FALSE(notice->isOpen());
    EXPECT_THAT(heard, ElementsAre());
}

TEST_F(DialogTest, OutlivesItsClosingUnderAnotherScreen)
{
    bool gone = false;
    struct Watched: Notice {
        bool* gone = nullptr;
        ~Watched() override { *gone = true; }
    };
    // Held by a plain pointer, so that the test itself doesn't keep the dialog alive and its
    // destructor shows when the last owner let go.
    auto* notice = create<Watched>();
    notice->gone = &gone;
    notice->open();
    stage::scenes().push(create<CommonScene>());
    frame();
    notice->close();
    EXPECT_FALSE(gone) << "whoever closes it goes on using it";
    frame();
    EXPECT_TRUE(gone);
}

TEST_F(DialogTest, ClosesWhileItsScreenIsCoveredOrOnItsWayOut)
{
    const Ref<Notice> notice = create<Notice>();
    notice->open();
    stage::scenes().push(create<GameTransition>(create<CommonScene>()));
    frame();
    notice->close();
    frame();
    EXPECT_EQ(notice->getParent(), nullptr);

    // The parent is named because a transition is current, and a dialog that looks for its own
    // place finds none then.
    notice->open(screen->contentNode());
    // One second is enough to finish the transition, which the next line makes sure of. From then
    // on the screen is covered, and closing has to remove the dialog at once instead of with the
    // next frame.
    frames(10, 0.1f);
    ASSERT_FALSE(screen->isRunning());
    notice->close();
    EXPECT_EQ(notice->getParent(), nullptr) << "it would flash up when the screen comes back";
    EXPECT_THAT(heard,
                ElementsAre("DIALOG_OPENED", "DIALOG_CLOSED", "DIALOG_OPENED", "DIALOG_CLOSED"));
}

TEST_F(DialogTest, BouncesAroundTheMiddleOfTheScreen)
{
    auto* notice = create<Notice>();
    notice->setContentSize(tallPhone);
    notice->open();
    notice->bounce();
    notice->bounce();
    // Two calls must not leave two actions that both change the scale.
    EXPECT_EQ(notice->getRunningActionCount(), 1);
    frame();
    frame();
    // The box includes the scale, so its middle would wander off if the dialog, which is as large
    // as the screen, shrank towards a corner.
    const stage::Vec2 middle = notice->getBoundingBox().origin
        + stage::Vec2(notice->getBoundingBox().size.width, notice->getBoundingBox().size.height)
            / 2;
    EXPECT_NEAR(middle.x, tallPhone.width / 2, 0.01);
    EXPECT_NEAR(middle.y, tallPhone.height / 2, 0.01);
    EXPECT_LT(notice->getScale(), 1);
    frames(5, 0.1f);
    EXPECT_FLOAT_EQ(notice->getScale(), 1);
}

TEST_F(DrawnStage, ADialogsBackdropDimsAsMuchAsItsOpacitySays)
{
    struct Dimming: ZDDialog {
        const char* dialogName() const override { return "Dimming"; }
        using ZDDialog::backdropLayer;
    };
    scene->addChild(create<stage::ColorBox>(stage::Color::white, 255, stage::Size(480, 320)));
    auto* dialog = create<Dimming>();
    dialog->open(scene);
    // Black at an opacity of 140 leaves 255 - 140 = 115 of the white behind it, and 196 leaves 59.
    // The two pixels lie in opposite corners, so the backdrop has to reach across the whole stage.
    EXPECT_TRUE(isNear(pixelAt(picture(), 1, 1), {115, 115, 115, 255}));
    dialog->backdropLayer->setOpacity(196);
    EXPECT_TRUE(isNear(pixelAt(picture(), 478, 318), {59, 59, 59, 255}));
}

}
