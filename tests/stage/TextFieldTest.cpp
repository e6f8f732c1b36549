/*
 * Drives text fields through the view, as a device keyboard would, on a stage that really draws.
 * Typed text goes from the view to the field that holds the keyboard, which asks its delegate
 * before it changes anything. The listener keeps these questions in order and can turn one down,
 * so the tests can compare both the events and the text that results.
 */
#include "stage/text/TextField.h"

#include "stage/Scenes.h"
#include "stage/device/View.h"
#include "tests/support/DrawnStage.h"

#include <vector>

namespace {

using namespace stage;

// Writes down what it hears, and refuses what it is told to.
class Listener: public TextFieldDelegate {
public:
    std::vector<std::string> heard;
    std::string refused;

    bool keyboardAttached(TextField*) override { return hear("attached"); }
    bool keyboardDetached(TextField*) override { return hear("detached"); }
    bool textInserted(TextField* field, const std::string& text) override
    {
        // The field's own string comes first to show that the question arrives before the change:
        // typing é after "a" is heard as "a+é" if the field still holds "a".
        return hear(field->getString() + "+" + text);
    }
    bool textDeleted(TextField* field, const std::string& text) override
    {
        return hear(field->getString() + "-" + text);
    }

private:
    bool hear(const std::string& event)
    {
        heard.push_back(event);
        // While refused is empty, each event passes, as no event is ever an empty string.
        return event != refused;
    }
};

class TextFields: public DrawnStage {
protected:
    TextFields()
    {
        setDesign({480, 320}, 2);
        packContent();
        field = create<TextField>("Type here", "Roboto-Regular.ttf", 16.0f, Size{200, 20});
        field->setPosition(240, 160);
        field->setDelegate(&listener);
        field->setCursorShown(true);
        scene->addChild(field);
    }

    Listener listener;
    TextField* field = nullptr;
};

TEST_F(TextFields, AnnounceWhatIsTypedBeforeItIsThere)
{
    view().insertText("nobody listens");
    ASSERT_TRUE(field->attachKeyboard());
    view().insertText("a\u00e9");
    view().deleteBackward();
    view().deleteBackward();
    // The third deletion meets an empty field and must not be announced, so the list below ends
    // with "a-a".
    view().deleteBackward();
    EXPECT_EQ(listener.heard,
              (std::vector<std::string>{"attached", "+a\u00e9", "a\u00e9-\u00e9", "a-a"}));
    EXPECT_EQ(field->getString(), "") << "the placeholder is never the text";

    // The field is empty here, so typing x is heard as "+x" and matches exactly.
    listener.refused = "+x";
    view().insertText("x");
    EXPECT_EQ(field->getString(), "");
}

TEST_F(TextFields, SettingTheTextFromCodeTellsNobody)
{
    field->setString("remembered");
    EXPECT_EQ(field->getString(), "remembered");
    EXPECT_TRUE(listener.heard.empty());
}

TEST_F(TextFields, EnterEndsTheTypingOrMakesANewLine)
{
    field->attachKeyboard();
    // In a field of one line the newline gives the keyboard back and isn't kept in the text.
    view().insertText("one\n");
    EXPECT_FALSE(field->hasKeyboard());
    EXPECT_EQ(field->getString(), "one");
    field->setMultiline(true);
    field->attachKeyboard();
    view().insertText("\ntwo");
    EXPECT_TRUE(field->hasKeyboard());
    EXPECT_EQ(field->getString(), "one\ntwo");
}

TEST_F(TextFields, OneHasTheKeyboardAndLetsGoWhenItDies)
{
    field->attachKeyboard();
    auto* other = create<TextField>("", "Roboto-Regular.ttf", 16.0f, Size{200, 20});
    scene->addChild(other);
    EXPECT_TRUE(other->attachKeyboard());
    EXPECT_FALSE(field->hasKeyboard());
    other->removeFromParent();
    // The frame lets the removed field go; afterwards the keyboard must be closed, and typing must
    // not reach a field that is gone.
    step(0);
    EXPECT_FALSE(view().isKeyboardOpen());
    view().insertText("x");
}

TEST_F(TextFields, TheEndOfALongTextShowsInsideTheBox)
{
    auto* lines = create<TextField>("", "Roboto-Regular.ttf", 16.0f, Size{200, 60});
    lines->setMultiline(true);
    lines->setPosition(240, 60);
    lines->setString("Several lines that say what went wrong, more of them than the box has room "
                     "for, so that only the last ones show");
    scene->addChild(lines);
    lines->attachKeyboard();
    keepPicture(picture(), "textfield-lines");
    EXPECT_EQ(lines->getContentSize(), (Size{200, 60}));
    // The box begins at y 0, so the last line has to end there; one point is allowed for what
    // hangs below.
    EXPECT_GE(lines->getQuads().back().bottomLeft.position.y, -1);

    field->attachKeyboard();
    view().insertText("somebody.with.a.very.long.name@example.com");
    EXPECT_LE(field->getQuads().back().bottomRight.position.x, 200);
    // The text is wider than the box of 200 points: its end stays inside while its start is pushed
    // out past the left edge.
    EXPECT_LT(field->getQuads().front().bottomLeft.position.x, 0);
    keepPicture(picture(), "textfield");
}

}
