/*
 * Plays short generated tones through the stage's audio and checks ids, states, positions and the
 * mixed samples. The fixture writes a one-second tone into the writable folder, and the tests
 * start sounds from its path. They move a sound on in two ways: step takes seconds and yields no
 * samples, while hear pulls frames through mix and returns them. One test instead builds a stage
 * with SDL's dummy driver, where the position has to move without either call.
 */
#include "stage/device/Audio.h"

#include "base/Files.h"
#include "stage/device/Files.h"
#include "tests/support/OggTone.h"
#include "tests/support/OnStage.h"

#include <SDL_stdinc.h>
#include <algorithm>
#include <chrono>
#include <cmath>
#include <thread>

using stage::Audio;
using stage::DecodedSound;
using stage::SoundState;

namespace {

constexpr int rate = Audio::sampleRate;

class AudioTest: public OnStage {
protected:
    // Bound while the fixture is constructed, as is the path below, so the base class must have
    // the stage running before SetUp.
    stage::Audio& audio = stage::audio();
    const std::string second = write("second.ogg", OggTone{}.encode());

    static std::string write(const std::string& name, const std::string& content)
    {
        const std::string path = stage::files().getWritablePath() + name;
        writeFile(path, content);
        return path;
    }

    // The next frames of the left side.
    std::vector<int> hear(int frames)
    {
        std::vector<std::int16_t> samples(static_cast<std::size_t>(frames) * 2);
        audio.mix(samples.data(), frames);
        std::vector<int> left;
        // Samples come interleaved, left then right, so the even indices are the left side.
        for (std::size_t i = 0; i < samples.size(); i += 2)
            left.push_back(samples[i]);
        return left;
    }
    int loudest(int frames) { return std::ranges::max(hear(frames)); }
};

TEST_F(AudioTest, ASoundIsThereUntilItsEndOrItsStopAndItsIdNeverComesBack)
{
    const int first = audio.play(second);
    const int other = audio.play(second, true, 0);
    EXPECT_NE(first, other);
    EXPECT_EQ(audio.getState(first), SoundState::Playing);

    audio.step(1.1f);
    EXPECT_EQ(audio.getState(first), SoundState::None) << "it lasts a second";
    EXPECT_EQ(audio.getState(other), SoundState::Playing) << "it loops, if silently";

    audio.stop(other);
    // Ids that have ended, were stopped or never named a sound must take these calls without
    // effect: the volume stays 0 even after setVolume(dead, 1).
    for (const int dead : {first, other, 0, Audio::failed}) {
        audio.setVolume(dead, 1);
        audio.resume(dead);
        audio.setPosition(dead, 0);
        audio.stop(dead);
        EXPECT_EQ(audio.getState(dead), SoundState::None);
        EXPECT_EQ(audio.getVolume(dead), 0);
    }
    EXPECT_GT(audio.play(second), other);
}

TEST_F(AudioTest, APausedSoundGoesOnWhereItStood)
{
    const int id = audio.play(second, true, 0.3f);
    EXPECT_EQ(audio.getVolume(id), 0.3f);
    audio.step(0.25f);
    audio.pause(id);
    audio.step(10);
    EXPECT_EQ(audio.getState(id), SoundState::Paused);
    EXPECT_NEAR(audio.getPosition(id), 0.25, 0.001);
    audio.resume(id);
    // The ten paused seconds do not count, so the loop has run 0.25 + 1 = 1.25 seconds and stands
    // at 0.25 again.
    audio.step(1);
    EXPECT_NEAR(audio.getPosition(id), 0.25, 0.001) << "one round later";
    audio.setPosition(id, 0.5f);
    EXPECT_NEAR(audio.getPosition(id), 0.5, 0.001);
}

TEST_F(AudioTest, WhatCannotBePlayedFailsAndSaysSo)
{
    const std::string whole = OggTone{}.encode();
    const std::string files[] = {
        "",
        "missing.ogg",
        write("empty.ogg", ""),
        write("garbage.ogg", std::string(5000, 'x')),
        write("headless.ogg", whole.substr(100)),
        write("cut.ogg", whole.substr(0, 1000)),
        write("surround.ogg", OggTone{.channels = 3}.encode()),
    };
    for (const std::string& file : files) {
        testing::internal::CaptureStderr();
        EXPECT_EQ(audio.play(file), Audio::failed) << file;
        const std::string log = testing::internal::GetCapturedStderr();
        // Each failure logs exactly one line, except the empty path, which fails silently.
        EXPECT_EQ(std::ranges::count(log, '\n'), file.empty() ? 0 : 1) << file << "\n" << log;
    }
}

TEST_F(AudioTest, SoundsAddUpAndFadeInsteadOfClicking)
{
    constexpr int half = 16'384;
    const int one = audio.play(second);
    EXPECT_NEAR(loudest(rate / 10), half, 400);
    const int two = audio.play(second);
    // Two equal tones add up to a full peak only in phase: 16,384 + 16,384 lies just above the
    // 16-bit limit of 32,767.
    audio.setPosition(two, audio.getPosition(one)); // in step
    EXPECT_NEAR(loudest(rate / 10), 32'767, 100);

    audio.setVolume(two, 0);
    audio.stop(one);
    // Both changes take effect within this tenth of a second. Cut off at a peak, the sum could
    // drop by some 32,000 between neighbouring samples.
    const std::vector<int> end = hear(rate / 10);
    int steepest = 0;
    for (std::size_t i = 1; i < end.size(); ++i)
        steepest = std::max(steepest, std::abs(end[i] - end[i - 1]));
    EXPECT_LT(steepest, 3000) << "a click";
    EXPECT_EQ(end.back(), 0);
    EXPECT_EQ(audio.getState(two), SoundState::Playing) << "volume 0 plays on";
}

// The tone has whole waves in its file, so a loop without a seam is one long tone.
TEST_F(AudioTest, ALoopHasNoSeam)
{
    audio.play(second, true);
    hear(rate - 1000);
    // The file ends in the middle of these 2000 frames, around index 1000. Comparing samples 100
    // apart needs a tone that repeats within 100 frames.
    const std::vector<int> seam = hear(2000);
    for (std::size_t i = 100; i < seam.size(); ++i)
        ASSERT_NEAR(seam[i], seam[i - 100], 1500) << "at " << i;
}

TEST_F(AudioTest, ADroppedSoundPlaysOut)
{
    audio.preload(second);
    const int id = audio.play(second);
    // The running sound must keep its own hold on the samples. A new play finds neither the
    // preloaded sound nor the file.
    audio.drop(second);
    std::filesystem::remove(second);
    EXPECT_GT(loudest(rate / 2), 10'000);
    EXPECT_EQ(audio.getState(id), SoundState::Playing);
    EXPECT_EQ(audio.play(second), Audio::failed);
}

// The device has its own time.
TEST_F(AudioTest, SoundsGoOnWhileTheAnimationStands)
{
    SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
    // The driver has to be chosen before the new stage opens its device. The fixture's audio
    // reference belongs to the stage destroyed here, hence the calls to stage::audio() below.
    stage.reset();
    stage = std::make_unique<stage::Stage>(stage::Stage::Setup{folder, folder, false});
    const int id = stage::audio().play(second, true);
    stage->stopAnimation();
    const float before = stage::audio().getPosition(id);
    // The deadline only keeps a position that never moves from hanging the test.
    const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(20);
    while (stage::audio().getPosition(id) == before && std::chrono::steady_clock::now() < end)
        std::this_thread::yield();
    EXPECT_NE(stage::audio().getPosition(id), before);
}

TEST_F(AudioTest, AWholeFileIsDecodedAtTheRateThatIsAskedFor)
{
    const std::string low = OggTone{.seconds = 0.5, .rate = 22'050}.encode();
    const DecodedSound sound = DecodedSound::decode(low, 48'000);
    EXPECT_EQ(sound.sampleRate, 48'000);
    EXPECT_EQ(sound.getFrameCount(), 24'000);
    for (std::size_t i = 0; i < sound.samples.size(); i += 2)
        ASSERT_EQ(sound.samples[i], sound.samples[i + 1]) << "one side differs";
    EXPECT_TRUE(DecodedSound::decode("no sound", 48'000).isEmpty());
}

}
