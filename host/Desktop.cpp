/*
 * Opens an SDL window with an OpenGL ES context and runs the game in it, either for a player at
 * the real clock's pace or for a script. The command line becomes DesktopOptions, from which
 * runDesktop() builds the window, the Java side and the stage, in that order, before it launches
 * the game. For a player, play() hands each SDL event to the stage in a turn of its own, then
 * steps and shows one frame. For a script, ScriptPlayer takes the place of that loop. After
 * either, the game is terminated in a last turn, and only then are failed saves looked for.
 */
#include "host/Desktop.h"

#include "base/Log.h"
#include "host/ScriptPlayer.h"
#include "host/java/JavaSide.h"
#include "platform/android/GameTurn.h"
#include "platform/android/UserDefaults.h"
#include "remote/StorageNames.h"
#include "stage/App.h"
#include "stage/Events.h"
#include "stage/Stage.h"
#include "stage/device/Audio.h"
#include "stage/device/Http.h"
#include "stage/device/Language.h"
#include "stage/device/View.h"

#include <SDL.h>
#include <algorithm>
#include <cerrno>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <memory>
#include <sstream>
#include <stdexcept>
#include <thread>

namespace {

// The mouse is one finger: press, motion and release must carry the same number to make up one
// touch.
constexpr int mouseFinger = 0;
constexpr double longestFrame = 0.25; // a machine that hung doesn't make the game jump

// Owns SDL as a whole, not just the window: the destructor shuts it down. It copes with an open()
// that stopped halfway, as whatever wasn't made is still null.
struct Window {
    SDL_Window* window = nullptr;
    SDL_GLContext context = nullptr;

    // False means failure, with the reason left in SDL_GetError() for the caller's message. The
    // hints have to be set before start(), because SDL reads them while it initialises.
    bool open(const DesktopOptions& options, const stage::FrameFormat& format)
    {
        if (options.offscreen)
            SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
        // SDL would make an event of Ctrl-C, and a script hears none.
        if (options.script)
            SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
        if (!start())
            return false;
        // Without a display SDL would fall back to a window that nobody sees.
        const std::string driver = SDL_GetCurrentVideoDriver();
        if (!options.offscreen && (driver == "offscreen" || driver == "dummy")) {
            // Set by hand, since SDL itself sees no error in this case and the caller prints
            // SDL_GetError().
            SDL_SetError("no display");
            return false;
        }
        // These must be set before the window is created: SDL chooses the window's pixel format
        // from them, and the context its version.
        const std::pair<SDL_GLattr, int> attributes[] = {
            {SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES},
            {SDL_GL_CONTEXT_MAJOR_VERSION, 2},
            {SDL_GL_CONTEXT_MINOR_VERSION, 0},
            {SDL_GL_RED_SIZE, format.red},
            {SDL_GL_GREEN_SIZE, format.green},
            {SDL_GL_BLUE_SIZE, format.blue},
            {SDL_GL_ALPHA_SIZE, format.alpha},
            {SDL_GL_DEPTH_SIZE, format.depth},
            {SDL_GL_STENCIL_SIZE, format.stencil},
            {SDL_GL_MULTISAMPLESAMPLES, format.samples},
        };
        for (const auto& [attribute, value] : attributes)
            SDL_GL_SetAttribute(attribute, value);
        // With ALLOW_HIGHDPI the drawable can have more pixels than the size asked for, so
        // anything that draws has to go by pixels() and not by the options.
        window = SDL_CreateWindow(
            "Zumora Dovel", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, options.width,
            options.height, SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
        if (!window)
            return false;
        context = SDL_GL_CreateContext(window);
        return context != nullptr;
    }

    static bool start()
    {
        const QuietErrors quiet;
        return SDL_Init(SDL_INIT_VIDEO) == 0;
    }

    ~Window()
    {
        // The context goes before the window it was made for, and SDL itself last.
        if (context)
            SDL_GL_DeleteContext(context);
        if (window)
            SDL_DestroyWindow(window);
        SDL_Quit();
    }

    stage::Size pixels() const
    {
        int width = 0;
        int height = 0;
        SDL_GL_GetDrawableSize(window, &width, &height);
        return {static_cast<float>(width), static_cast<float>(height)};
    }

    // The mouse counts in window units, which a dense screen fills with several pixels.
    stage::Vec2 toPixels(int x, int y) const
    {
        int width = 1;
        int height = 1;
        SDL_GetWindowSize(window, &width, &height);
        const stage::Size size = pixels();
        // If a window 1136 units wide has 2272 pixels, a click at x = 100 lands on pixel 200.
        return {static_cast<float>(x) * size.width / static_cast<float>(width),
                static_cast<float>(y) * size.height / static_cast<float>(height)};
    }
};

// Gives None for keys the game has no use for, such as the arrows. SDL's codes from space to "z"
// equal their ASCII characters and pass through unchanged.
stage::Key keyOf(SDL_Keycode code, bool shifted)
{
    switch (code) {
    case SDLK_ESCAPE:
    case SDLK_AC_BACK: return stage::Key::Back;
    case SDLK_RETURN:
    case SDLK_KP_ENTER: return stage::Key::Enter;
    case SDLK_BACKSPACE: return stage::Key::Backspace;
    case SDLK_TAB: return stage::Key::Tab;
    default: break;
    }
    if (code < SDLK_SPACE || code > SDLK_z)
        return stage::Key::None;
    const bool letter = code >= SDLK_a && code <= SDLK_z;
    // SDL names a key by its unshifted character, so capitals are made here: 97 for "a" becomes 97
    // - 97 + 65 = 65, "A". Only letters change; Shift with "1" stays "1".
    return static_cast<stage::Key>(letter && shifted ? code - 'a' + 'A' : code);
}

void hearKey(const SDL_KeyboardEvent& event, DeveloperTools& tools)
{
    // F1 to F9 have consecutive codes, so F3 gives 3. Repeats are left out, or a key held down
    // would start its tool over and over. These keys then end at the None below.
    if (const SDL_Keycode code = event.keysym.sym;
        code >= SDLK_F1 && code <= SDLK_F9 && event.type == SDL_KEYDOWN && !event.repeat)
        tools.pressFunctionKey(code - SDLK_F1 + 1);
    const bool shifted = event.keysym.mod & (KMOD_SHIFT | KMOD_CAPS);
    const stage::Key key = keyOf(event.keysym.sym, shifted);
    if (key == stage::Key::None)
        return;
    if (event.type == SDL_KEYUP)
        return stage::events().releaseKey(key);
    stage::events().pressKey(key);
    // SDL sends text events for printable characters only, so Backspace and Enter have to reach
    // the text field from here. A key held down repeats, and so goes on deleting.
    if (key == stage::Key::Backspace)
        stage::view().deleteBackward();
    if (key == stage::Key::Enter)
        stage::view().insertText("\n");
}

void hearWindow(const SDL_WindowEvent& event, const Window& window)
{
    // The pixels are asked of the window, because the event tells its size in window units.
    if (event.event == SDL_WINDOWEVENT_SIZE_CHANGED)
        stage::view().setWindowPixels(window.pixels());
    if (event.event == SDL_WINDOWEVENT_MINIMIZED) {
        // The two cases mirror each other: the audio device is held after the game has gone to the
        // background and let go before it returns, so the game's own handling of both runs with
        // the device free.
        stage::gameApp().enterBackground();
        stage::audio().holdDevice(true);
    }
    if (event.event == SDL_WINDOWEVENT_RESTORED) {
        stage::audio().holdDevice(false);
        stage::gameApp().enterForeground();
    }
}

void hear(const SDL_Event& event, const Window& window, stage::Stage& stage, DeveloperTools& tools)
{
    // `phase` is one of the View's touch methods; they share one signature, so a single helper
    // serves press, motion and release.
    const auto finger = [&](auto phase, int x, int y) {
        (stage::view().*phase)(mouseFinger, window.toPixels(x, y));
    };
    switch (event.type) {
    case SDL_MOUSEBUTTONDOWN:
        if (event.button.button == SDL_BUTTON_LEFT)
            finger(&stage::View::beginTouch, event.button.x, event.button.y);
        break;
    case SDL_MOUSEBUTTONUP:
        if (event.button.button == SDL_BUTTON_LEFT)
            finger(&stage::View::endTouch, event.button.x, event.button.y);
        break;
    case SDL_MOUSEMOTION:
        // Motion counts only with the left button down; a phone knows no finger that hovers.
        if (event.motion.state & SDL_BUTTON_LMASK)
            finger(&stage::View::moveTouch, event.motion.x, event.motion.y);
        break;
    case SDL_KEYDOWN:
    case SDL_KEYUP: hearKey(event.key, tools); break;
    case SDL_TEXTINPUT: stage::view().insertText(event.text.text); break;
    case SDL_WINDOWEVENT: hearWindow(event.window, window); break;
    // play() looks at hasEnded() once per frame, so the frame under way is still finished.
    case SDL_QUIT: stage.end(); break;
    default: break;
    }
}

// Events come before the step, so that a frame already shows what the player has just done.
// `before` measures the time to step by, `due` the moment the next frame may start.
void play(stage::Stage& stage, const Window& window, DeveloperTools& tools)
{
    SDL_GL_SetSwapInterval(1);
    using Clock = std::chrono::steady_clock;
    Clock::time_point before = Clock::now();
    Clock::time_point due = before;
    while (!stage.hasEnded()) {
        SDL_Event event;
        while (SDL_PollEvent(&event))
            stage.runTurn([&] { hear(event, window, stage, tools); });
        const Clock::time_point now = Clock::now();
        const double seconds = std::chrono::duration<double>(now - before).count();
        before = now;
        // After a hang of 3 seconds the game moves on by 0.25 only.
        stage.step(static_cast<float>(std::min(seconds, longestFrame)));
        SDL_GL_SwapWindow(window.window);
        // While nothing moves, the loop rests for up to 100 milliseconds. Any event ends the rest,
        // and as no place is given for it, it stays in the queue for the next SDL_PollEvent().
        if (!stage.isAnimating())
            SDL_WaitEventTimeout(nullptr, 100);
        // Not every screen makes the swap wait for it.
        const std::chrono::duration<double> interval(stage.getFrameInterval());
        // Adding to `due` rather than to the present keeps the pace even. With an interval of 20
        // ms, a `due` of 100 and a `now` of 105, the next frame waits until 120. With a `now` of
        // 400, `due` becomes 400 and nothing is slept, so lost frames aren't made up in a burst.
        due = std::max(due + std::chrono::duration_cast<Clock::duration>(interval), now);
        std::this_thread::sleep_until(due);
    }
}

// The game's own servers, "https://….localhost", all answer on this machine at one port.
std::string onThisMachine(const std::string& url, int port)
{
    const std::string scheme = "https://";
    // Where the host ends: at the first slash after the scheme, or at the end of an address
    // without a path.
    const std::size_t end = std::min(url.find('/', scheme.size()), url.size());
    if (!url.starts_with(scheme) || !url.substr(0, end).ends_with(".localhost"))
        return url;
    return "http" + url.substr(5, end - 5) + ":" + std::to_string(port) + url.substr(end);
}

std::string defaultDataFolder()
{
    // An XDG_DATA_HOME that is set but empty counts as unset. Without HOME as well, the data goes
    // below the current folder.
    const char* data = std::getenv("XDG_DATA_HOME");
    const char* home = std::getenv("HOME");
    const std::string base
        = data && *data ? data : std::string(home ? home : ".") + "/.local/share";
    return base + "/zumora-dovel";
}

// Such as "fr"; the first that the player prefers.
std::string desktopLanguage()
{
    // SDL returns one block that the caller must free, and its list ends with an entry whose
    // language is null. Hence the two checks below; if either fails, the language is an empty
    // string.
    const std::unique_ptr<SDL_Locale, void (*)(void*)> preferred(SDL_GetPreferredLocales(),
                                                                 SDL_free);
    return preferred && preferred->language ? preferred->language : "";
}

std::string readText(const std::string& path)
{
    std::ifstream file(path);
    if (!file)
        throw std::invalid_argument("can't read " + path + ": " + std::strerror(errno));
    std::ostringstream text;
    text << file.rdbuf();
    return text.str();
}

Script readScript(const std::string& path)
{
    Script script = Script::parse(readText(path));
    // A script just parsed is over only if it holds no step, for instance when it is all comments.
    if (script.isOver())
        throw std::invalid_argument("the script " + path + " has no steps");
    return script;
}

// The game trusts what it was shipped with.
void checkContent(const std::string& folder)
{
    // This one file stands for the whole folder; the others aren't looked for here.
    if (!std::filesystem::exists(std::filesystem::path(folder) / tuningFileName))
        throw std::invalid_argument("--content needs the folder of the game's files; \"" + folder
                                    + "\" has no " + tuningFileName);
}

}

const char* const desktopHelp = R"(Plays Zumora Dovel.

  --window WxH       the window's size in pixels; 1136x640 is a phone, 1024x768 a tablet
  --data FOLDER      where the player's data is kept
  --script FILE      a script plays, without a screen; host/Script.h tells what it can say
  --pictures FOLDER  where a script's pictures go
  --offscreen        no window, also without a script
  --settings FILE    the build's settings: hosts, prices, who sits at the machine
  --content FOLDER   the files that ship with the game
  --help             this text
)";

// The words must come without the program's own name, which would be refused as an unknown option.
// Defaults are filled in first, so whatever is typed replaces them, and the last of two equal
// options wins.
DesktopOptions readDesktopOptions(int count, const char* const* words)
{
    DesktopOptions options;
    options.data = defaultDataFolder();
    options.pictures = ".";
    for (int i = 0; i < count; ++i) {
        const std::string word = words[i];
        // Takes the following word and moves `i` past it, so that the loop doesn't read the value
        // as an option.
        const auto next = [&]() -> std::string {
            if (i + 1 >= count)
                throw std::invalid_argument(word + " needs a value");
            return words[++i];
        };
        if (word == "--content")
            options.content = std::filesystem::absolute(next());
        else if (word == "--data")
            options.data = std::filesystem::absolute(next());
        else if (word == "--settings")
            options.settings = next();
        else if (word == "--script")
            options.script = readScript(next());
        else if (word == "--pictures")
            options.pictures = next();
        else if (word == "--offscreen")
            options.offscreen = true;
        else if (word == "--help")
            options.help = true;
        else if (word == "--window") {
            const std::string size = next();
            // Both numbers have to be there and be at least 1: "1136" and "0x640" are refused.
            if (std::sscanf(size.c_str(), "%dx%d", &options.width, &options.height) != 2
                || options.width < 1 || options.height < 1)
                throw std::invalid_argument("--window takes a size such as 1136x640");
        } else
            throw std::invalid_argument("unknown option " + word + "; --help lists them");
    }
    // A script never opens a window. This is settled after the loop, so the order of the options
    // doesn't matter.
    options.offscreen = options.offscreen || options.script;
    return options;
}

int runDesktop(const DesktopOptions& options)
{
    // Comes first, so that a wrong folder is reported before any window opens or any folder is
    // created.
    checkContent(options.content);
    // Declared before the Java side and the stage, and so destroyed after them: the GL context
    // outlives the stage that draws with it.
    Window window;
    if (!window.open(options, stage::gameApp().getFrameFormat())) {
        std::fprintf(stderr,
                     "There is no screen to play on (%s). Without one: ./play --script FILE\n",
                     SDL_GetError());
        return 1;
    }
    std::filesystem::create_directories(options.data);
    std::filesystem::create_directories(options.pictures);

    const JavaSide phone({.files = options.data + "/phone",
                          .settings = options.settings,
                          .storage = {options.content, options.content + "/downloads"},
                          .headless = options.offscreen});
    stage::Stage stage({options.content, options.data + "/", options.offscreen});
    // Language, size, openers, route and guard are all set before launch(), so the game finds them
    // from its first turn on.
    stage::setDeviceLanguage(desktopLanguage());
    stage::view().setWindowPixels(window.pixels());
    stage::view().urlOpener = JavaSide::openLink;
    stage::view().windowHider = [&window] { SDL_MinimizeWindow(window.window); };
    stage::http().setRoute(
        [port = phone.webPort()](const std::string& url) { return onThisMachine(url, port); });
    stage.setTurnGuard(runGameTurn);
    stage.attachPainter();
    bool launched = false;
    stage.runTurn([&launched] { launched = stage::gameApp().launch(); });
    if (!launched)
        return 1;
    // Declared after the stage and so destroyed before it, as its destructor still takes listeners
    // out of the stage's events.
    DeveloperTools tools;
    if (options.script)
        ScriptPlayer(stage, phone, tools, options.pictures).play(*options.script);
    else
        play(stage, window, tools);
    // The saves are checked only after this, so that a failure in the game's last turn counts too.
    // The device is asked first; the backend's message can therefore say that the device has the
    // save.
    stage.runTurn([] { stage::gameApp().terminate(); });
    if (userDefaults_LastSaveFailed())
        throw std::runtime_error("The game has ended without being saved");
    if (phone.lastSaveFailed())
        throw std::runtime_error("The game is saved on this device, but not at the backend");
    return 0;
}
