#pragma once

#include "stage/Node.h"
#include "stage/drawing/Texture.h"

#include <gtest/gtest.h>
#include <memory>
#include <string>

namespace stage {
class Scene;
class Stage;
}

// A stage that really draws, without any screen: an offscreen window of OpenGL ES. Its clock is
// the test's own. The design area starts as 480 x 320 points of one pixel each.
class DrawnStage: public testing::Test {
public:
    DrawnStage();
    ~DrawnStage() override;

    // Another device: its design area in points, and the pixels for one point.
    void setDesign(stage::Size points, float density = 1);

    void step(float seconds);
    // The design area as it shows now, after a frame that took no time.
    stage::Image picture();

    // A packaged file for the test: its name is the one that the game would use.
    void pack(const std::string& name, const std::string& content) const;
    void pack(const std::string& name, const stage::Image& image) const;
    const std::string& packagedFiles() const { return folder; }
    // The game's own sheets, fonts, sounds and texts from now on.
    void packContent() const;

protected:
    // The running scene; nodes added to it show.
    stage::Scene* scene = nullptr;

private:
    std::string folder;
    std::unique_ptr<stage::Stage> ownStage;
};

// Makes the context of OpenGL ES current that a stage needs to attach a painter; there is one for
// the whole program.
void openDrawingContext();

// A picture of one colour.
stage::Image solidImage(int width, int height, stage::Color color, int opacity = 255);

// Leaves a picture for people to look at: "pictures/NAME.png" below the build folder of the
// tests.
void keepPicture(const stage::Image& image, const std::string& name);

// The colour at a pixel; rows from the top.
struct Pixel {
    int r = 0;
    int g = 0;
    int b = 0;
    int a = 0;
    bool operator==(const Pixel&) const = default;
};
Pixel pixelAt(const stage::Image& image, int x, int y);
void PrintTo(const Pixel& pixel, std::ostream* out);
// Equal but for what rounding may do.
testing::AssertionResult isNear(const Pixel& shown, const Pixel& expected, int tolerance = 3);
