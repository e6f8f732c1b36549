/*
 * Turns key presses into a search over the games' short codes and titles. A press changes `typed`,
 * and `showText` then searches anew and rewrites both labels. Enter repeats that same search, so
 * the game handed to the callback is the one the hint names. The two maps are filled in `init`,
 * and the key listener is attached from `onEnter` until the dialog closes or leaves.
 */
#include "shell/dialogs/SearchGameDialog.h"

#include "base/Strings.h"
#include "game/ZumoraGame.h"
#include "stage/nodes/DrawNode.h"
#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/Layout.h"

#include <string_view>

namespace {

constexpr std::string_view typingKeys = " \"&'*-./0123456789,;?@ABCDEFGHIJKLMNOPQRSTUVWXYZ[\\]_"
                                        "abcdefghijklmnopqrstuvwxyz{}";

constexpr stage::Color typedColor{0, 200, 0};
constexpr stage::Color hintColor{0, 128, 0};

}

bool SearchGameDialog::init(const std::function<void(int game)>& chosen)
{
    if (!Dialog::init())
        return false;
    this->chosen = chosen;
    ZumoraGame& game = ZumoraGame::getInstance();
    for (int id = 0; id < ZumoraGame::noGame; ++id) {
        // The maps are keyed by text, so of two games with the same code or title the later id
        // stays.
        byShortCode[game.shortNameForGame(id)] = id;
        byTitle[game.gameTitle(id)] = id;
    }

    const stage::Size layout = layoutSize();
    const stage::Size size = pick(stage::Size(440, 40), stage::Size(220, 20));
    const stage::Rect box{(layout.width - size.width) / 2, (layout.height - size.height) / 2,
                          size.width, size.height};
    const float border = pick(2.0f, 1.0f);
    auto* shapes = stage::create<stage::DrawNode>();
    shapes->drawSolidBox(screenArea(), {stage::Color::black, 200});
    shapes->drawSolidBox({box.minX() - border, box.minY() - border, size.width + 2 * border,
                          size.height + 2 * border},
                         {0, 1, 0, 0.8f});
    shapes->drawSolidBox(box, {0, 0.2f, 0, 0.8f});
    addChild(shapes);

    const auto addLabel = [&](stage::Color color) {
        auto* label = stage::create<stage::Label>("", design::condensedFont, pick(30.0f, 15.0f));
        label->setAnchorPoint({0, 0.5f});
        label->setPosition(box.minX() + border, box.center().y);
        label->setColor(color);
        addChild(label);
        return label;
    };
    // Both labels start at the same point. The hint repeats the typed text before its title, so
    // the typed label covers that part in the brighter green.
    hintLabel = addLabel(hintColor);
    typedLabel = addLabel(typedColor);

    keys = stage::create<stage::KeyListener>();
    keys->pressed = [this](stage::KeyEvent& event) { keyPressed(event); };
    keys->released = [this](stage::KeyEvent& event) { keyReleased(event); };
    return true;
}

void SearchGameDialog::onEnter()
{
    Dialog::onEnter();
    stage::events().add(keys.get(), -2);
}

void SearchGameDialog::onLeft()
{
    Dialog::onLeft();
    stage::events().remove(keys.get());
}

// Keys stop with the closing itself; `onLeft` removes the listener too, for a dialog that leaves
// without `close`.
void SearchGameDialog::close()
{
    Dialog::close();
    stage::events().remove(keys.get());
}

int SearchGameDialog::searchGame(const std::string& text) const
{
    // Takes what follows the last '>', so a hint like "ab>Title" searches for "title". Without
    // one, `rfind` gives npos, and npos + 1 is 0: the whole text counts. An empty key would match
    // the first code, which is why the callers test `typed` first.
    const std::string key = toLower(text.substr(text.rfind('>') + 1));
    // The key is lowered but the codes are compared as they stand. Among several matches the first
    // in the map's alphabetical order wins.
    for (const auto& [code, id] : byShortCode)
        if (code.starts_with(key))
            return id;
    for (const auto& [title, id] : byTitle)
        if (toLower(title).find(key) != std::string::npos)
            return id;
    return -1;
}

void SearchGameDialog::keyPressed(stage::KeyEvent& event)
{
    event.stop();
    const auto code = static_cast<char>(event.key);
    if (event.key == stage::Key::Enter) {
        const int game = typed.empty() ? -1 : searchGame(typed);
        if (game < 0)
            return;
        // The callback may let go of this dialog, so the reference keeps it alive for `close`, and
        // the copy keeps the function itself alive while it runs.
        const stage::Ref<SearchGameDialog> held(this);
        const auto take = chosen;
        take(game);
        return close();
    }
    if (event.key == stage::Key::Backspace && !typed.empty())
        typed.pop_back();
    else if (typingKeys.find(code) != typingKeys.npos)
        typed += code;
    showText();
}

// Not when the key goes down: its release would then close what is below, too.
void SearchGameDialog::keyReleased(stage::KeyEvent& event)
{
    event.stop();
    if (event.key == stage::Key::Back)
        close();
}

void SearchGameDialog::showText()
{
    typedLabel->setString(typed);
    const int game = typed.empty() ? -1 : searchGame(typed);
    hintLabel->setString(game < 0 ? "" : typed + ">" + ZumoraGame::getInstance().gameTitle(game));
}
