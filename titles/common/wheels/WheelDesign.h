#pragma once

#include "titles/common/wheels/WheelArt.h"

#include <vector>

// A title's own wheel as its design sheet says it, from the back to the front. Fields that are
// named stand in the order of this file. The macro, and what a wheel overrides, are in
// DeclaredWheel.h.
struct WheelDesign {
    struct Lamps {
        int count = 0;
        Measure radius{};
        float firstAngle = 0;
        std::string off{};
        std::string on{}; // blinks over it
        float scale = 1;
    };
    struct Button {
        std::string frames{}; // "%s" in them is the state, so they are written whole
        Place at{};
        std::string sound = "zd_generic_button.caf";
        // Pictures over it: one that pulses while it may be pressed, and one for each state.
        std::string glow{};
        std::string up{};
        std::string disabled{};
        std::string pressed{};
    };

    int slices = 8;
    int startSlice = 0; // at the top
    float level = 0.52f; // of its centre, as a share of the screen's height
    Measure lowered{}; // from there

    std::string sheet{}; // "zd_t_some_wof.png"; else the title's own
    std::string background{}; // a file for the whole screen

    // At rest behind the slices; round things are named by their upper right quarters.
    std::vector<WheelPicture> behind{};
    std::vector<std::string> base{};

    std::vector<std::string> slicePictures{}; // in turn
    std::string highlightedSlice{}; // for the one at `highlightIndex`, which takes no turn
    Spoke slice{.radius = 1}; // how all of them stand

    // At rest in front of them.
    std::vector<std::string> border{};
    Lamps lamps{};
    Spoke glow{}; // at each pointer, when the wheel has stopped
    Spoke pointer{};
    float pointersTurned = 0; // degrees from the top, for the place that pays
    WheelPicture hub{};
    Button button{};

    std::string music{};
    bool musicWaitsForArrival = true; // else it plays from the reels' stop
    bool musicEndsAtStop = false;
    std::string stopSound{};
};
