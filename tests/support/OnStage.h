#pragma once

#include "platform/android/DeviceLayout.h"
#include "stage/Scenes.h"
#include "stage/Stage.h"
#include "stage/device/View.h"
#include "tests/support/App.h"
#include "tests/support/TemporaryFolder.h"

#include <chrono>
#include <filesystem>
#include <gtest/gtest.h>
#include <memory>
#include <thread>

// A stage without a screen, with a design area of 480 x 320 points and a running scene. Time
// passes when the test says so.
class OnStage: public testing::Test {
protected:
    OnStage()
    {
        const std::string path = folder.string() + "/";
        stage = std::make_unique<stage::Stage>(stage::Stage::Setup{path, path, true});
        stage::view().setWindowPixels({960, 640});
        stage::view().setDesignSize({480, 320});
        scene = stage::create<stage::Scene>();
        stage::scenes().run(scene);
        frame();
    }

    // The stage goes first: what ends with it may still use the members of a test.
    void TearDown() override
    {
        endApp();
        stage.reset();
        forgetDeviceLayout();
    }

    // The next frame, so many seconds after the last one.
    void frame(float seconds = 0) { stage->step(seconds); }
    void frames(int count, float seconds)
    {
        for (; count > 0; --count)
            frame(seconds);
    }

    // Networks and other threads have their own time: frames go by until something has happened.
    template<class Happened>
    void waitFor(Happened happened)
    {
        const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(20);
        while (!happened() && std::chrono::steady_clock::now() < end) {
            frame();
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        ASSERT_TRUE(happened());
    }

    // The window and the design area of another device: 568 x 320 points is a phone, 693 x 320 a
    // tall one, 1024 x 768 a tablet.
    void use(stage::Size device)
    {
        stage::view().setWindowPixels(device * 2);
        stage::view().setDesignSize(device);
        stage::view().setContentScaleFactor(2);
        forgetDeviceLayout();
    }
    static constexpr stage::Size phone{568, 320};
    static constexpr stage::Size tallPhone{693, 320};
    static constexpr stage::Size tablet{1024, 768};

    const TemporaryFolder ownFolder;
    const std::filesystem::path folder = ownFolder.path();
    std::unique_ptr<stage::Stage> stage;
    stage::Scene* scene = nullptr;
};
