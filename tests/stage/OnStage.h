#pragma once

#include "stage/Scenes.h"
#include "stage/Stage.h"
#include "stage/View.h"

#include <filesystem>
#include <gtest/gtest.h>

// A stage without a screen, with a design area of 480 x 320 points and a running scene. Time
// passes when the test says so.
class OnStage: public testing::Test {
protected:
    OnStage()
    {
        stage::view().setWindowPixels({960, 640});
        stage::view().setDesignSize({480, 320});
        scene = stage::create<stage::Scene>();
        stage::scenes().run(scene);
        frame();
    }

    // The next frame, so many seconds after the last one.
    void frame(float seconds = 0) { stage.step(seconds); }
    void frames(int count, float seconds)
    {
        for (; count > 0; --count)
            frame(seconds);
    }

private:
    static std::string emptyFolder()
    {
        const auto folder = std::filesystem::temp_directory_path() / "zumora-test-stage";
        std::filesystem::create_directories(folder);
        return folder.string() + "/";
    }

protected:
    stage::Stage stage{{emptyFolder(), emptyFolder(), true}};
    stage::Scene* scene = nullptr;
};
