/*
 * Gives each test a stage that draws into an offscreen window, with a folder of its own for
 * packaged and private files. One window and its OpenGL ES context serve the whole process, while
 * stage, painter and scene are made anew for each test. The context must exist before the painter
 * is attached, and the app's objects must end before the stage does. Tests change nodes, let time
 * pass with step, and read the result back as an image whose pixels the helpers at the end
 * compare.
 */
#include "tests/support/DrawnStage.h"

#include "base/Files.h"
#include "platform/android/DeviceLayout.h"
#include "stage/Scenes.h"
#include "stage/Stage.h"
#include "stage/device/Files.h"
#include "stage/device/View.h"
#include "stage/drawing/Painter.h"
#include "tests/support/App.h"
#include "tests/support/Folders.h"

#include <SDL.h>
#include <cstdlib>
#include <filesystem>
#include <stdexcept>
#include <unistd.h>

namespace {

constexpr int windowWidth = 2048;
constexpr int windowHeight = 1536;

struct Window {
    // The driver keeps memory in a way that looks lost to the leak check.
    ~Window() { SDL_GL_DeleteContext(context); }
    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;

    SDL_Window* window = nullptr;
    SDL_GLContext context = nullptr;

    Window()
    {
        // The hint has to be set before SDL_Init, which picks the video driver.
        SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
        // With a display but without a message bus, SDL looks for one and loses memory over it.
        setenv("DBUS_SESSION_BUS_ADDRESS", "disabled:", 0);
        if (SDL_Init(SDL_INIT_VIDEO) != 0)
            throw std::runtime_error(SDL_GetError());
        // SDL applies these attributes when it creates the window and context, so they have to
        // come first.
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 2);
        SDL_GL_SetAttribute(SDL_GL_STENCIL_SIZE, 8);
        window = SDL_CreateWindow("", 0, 0, windowWidth, windowHeight, SDL_WINDOW_OPENGL);
        context = window ? SDL_GL_CreateContext(window) : nullptr;
        if (!context)
            throw std::runtime_error(SDL_GetError());
    }
};

std::filesystem::path outputFolder() { return testOutputFolder(); }

}

// The static object is made on the first call, and later calls do nothing. If making it throws,
// the next call tries again.
void openDrawingContext() { static const Window window; }

DrawnStage::DrawnStage()
{
    // The process id keeps test programs that run side by side out of each other's files. Removing
    // the folder first clears what an earlier process with the same id may have left.
    const std::filesystem::path own
        = outputFolder() / ("stage-" + std::to_string(static_cast<long>(getpid())));
    std::filesystem::remove_all(own);
    std::filesystem::create_directories(own / "packaged");
    folder = own / "packaged";
    openDrawingContext();
    ownStage = std::make_unique<stage::Stage>(
        stage::Stage::Setup{folder, (own / "private/").string(), true});
    setDesign({480, 320});
    ownStage->attachPainter();
    scene = stage::create<stage::Scene>();
    stage::scenes().run(scene);
    step(0);
}

DrawnStage::~DrawnStage()
{
    endApp();
    ownStage.reset();
    // The parent of the packaged folder holds the private one too, so both go.
    std::filesystem::remove_all(std::filesystem::path(folder).parent_path());
}

void DrawnStage::setDesign(stage::Size points, float density)
{
    forgetDeviceLayout();
    // 480 x 320 points at a density of 2 make a window of 960 x 640 pixels.
    stage::view().setWindowPixels(points * density);
    stage::view().setDesignSize(points);
    stage::view().setContentScaleFactor(density);
}

void DrawnStage::step(float seconds) { ownStage->step(seconds); }

stage::Image DrawnStage::picture()
{
    // A frame of no time draws what has changed since the last one without moving any action or
    // timer on.
    step(0);
    return ownStage->getPainter()->readFrame();
}

void DrawnStage::pack(const std::string& name, const std::string& content) const
{
    writeFile(folder + "/" + name, content);
    // The index may already have been built without this file, so it has to be made again for the
    // name to be found.
    stage::files().forgetIndex();
}

void DrawnStage::pack(const std::string& name, const stage::Image& image) const
{
    image.writePng(folder + "/" + name);
    stage::files().forgetIndex();
}

void DrawnStage::packContent() const { stage::files().addSearchFolder(contentFolder()); }

stage::Image solidImage(int width, int height, stage::Color color, int opacity)
{
    stage::Image image{width, height, {}};
    // Pixels are four bytes each, in the order red, green, blue, opacity, which is how pixelAt
    // reads them.
    for (int pixel = 0; pixel < width * height; ++pixel)
        image.pixels.insert(image.pixels.end(),
                            {color.r, color.g, color.b, static_cast<std::uint8_t>(opacity)});
    return image;
}

void keepPicture(const stage::Image& image, const std::string& name)
{
    const std::filesystem::path pictures = outputFolder() / "pictures";
    std::filesystem::create_directories(pictures);
    image.writePng(pictures / (name + ".png"));
}

Pixel pixelAt(const stage::Image& image, int x, int y)
{
    // A point outside the picture gives a pixel of zeros instead of reading past the data.
    if (x < 0 || y < 0 || x >= image.width || y >= image.height)
        return {};
    // Rows follow each other without gaps: in a picture 10 wide, the pixel at x 3, y 2 is number
    // 23 and starts at byte 92.
    const std::uint8_t* const at
        = &image.pixels[(static_cast<std::size_t>(y) * image.width + x) * 4];
    return {at[0], at[1], at[2], at[3]};
}

void PrintTo(const Pixel& pixel, std::ostream* out)
{
    *out << "(" << pixel.r << ", " << pixel.g << ", " << pixel.b << ", " << pixel.a << ")";
}

testing::AssertionResult isNear(const Pixel& shown, const Pixel& expected, int tolerance)
{
    // The tolerance itself still counts as near: with 3, a channel of 103 matches 100 and 104 does
    // not.
    const auto far = [tolerance](int one, int other) { return std::abs(one - other) > tolerance; };
    if (far(shown.r, expected.r) || far(shown.g, expected.g) || far(shown.b, expected.b)
        || far(shown.a, expected.a))
        return testing::AssertionFailure() << "shows " << testing::PrintToString(shown) << ", not "
                                           << testing::PrintToString(expected);
    return testing::AssertionSuccess();
}
