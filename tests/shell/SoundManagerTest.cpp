/*
 * Plays music and effects through the sound manager and judges the result by the samples that the
 * mixer gives out. The fixture registers its sounds, loads them and chooses a tune, but starts
 * nothing, so each test begins in silence. Fades move on only with frames, so a test has to let
 * frames pass before it listens for their end.
 */
#include "shell/SoundManager.h"

#include "stage/device/Audio.h"
#include "stage/device/Files.h"
#include "tests/support/Folders.h"
#include "tests/support/OnStage.h"

#include <algorithm>
#include <cstdlib>

namespace {

using stage::audio;

class Sounds: public OnStage {
protected:
    Sounds()
    {
        stage::files().addSearchFolder(contentFolder());
        // The ids below are made by member initialisers, which run before this body, so they are
        // registered by now. The search folder has to be known before the files are loaded.
        sounds.loadSounds();
        sounds.setBackgroundMusic(tune);
    }

    // Whether anything comes out of the mixer.
    static bool isHeard()
    {
        std::int16_t samples[2 * 8192];
        audio().mix(samples, 8192); // what was switched off fades within some milliseconds
        audio().mix(samples, 8192);
        // Only what the second pass leaves in the buffer is judged. The limit of 100, out of
        // 32767, lets a faint rest pass as silence.
        return std::any_of(std::begin(samples), std::end(samples),
                           [](std::int16_t sample) { return std::abs(sample) > 100; });
    }

    // Longer than any fade.
    void waitForFade() { frames(30, 0.05f); }

    const int tune = SoundManager::newSoundId("Menu", "zd_j_background.caf");
    const int otherTune = SoundManager::newSoundId("Menu", "zd_daily_bonus_background.caf");
    const int bells = SoundManager::newSoundId("Menu", "zd_jackpot_bells.caf");
    const int lost = SoundManager::newSoundId("Menu", "nobody_has_this.caf");
    SoundManager& sounds = ZDSoundManager::getInstance();
};

TEST_F(Sounds, AFileOfASetHasOneId)
{
    EXPECT_EQ(SoundManager::newSoundId("Menu", "zd_jackpot_bells.caf"), bells);
    EXPECT_NE(SoundManager::newSoundId("ZDRudiRavReelsNode", "zd_jackpot_bells.caf"), bells);
}

TEST_F(Sounds, WhatIsMissingIsSilentAndHarmless)
{
    // The two failures differ: an id that was never given out yields 0, a registered sound without
    // its file yields -1.
    EXPECT_EQ(sounds.play(-1), 0);
    EXPECT_EQ(sounds.play(lost, true), -1);
    sounds.setBackgroundMusic(lost);
    sounds.fadeInBackgroundMusic();
    waitForFade();
    sounds.fadeOutBackgroundMusic();
    sounds.muteSfx(true);
    sounds.muteSfx(false);
    sounds.stopAllSounds(true, {});
    EXPECT_FALSE(isHeard());
    EXPECT_NE(sounds.play(bells), -1);
    EXPECT_TRUE(isHeard());
}

TEST_F(Sounds, EachSwitchSilencesItsOwnSounds)
{
    sounds.muteSfx(true);
    sounds.playBackgroundMusic(1);
    EXPECT_TRUE(isHeard()) << "the music has a switch of its own";
    // A looping effect that starts while effects are muted still gets a handle and runs at volume
    // 0, so that it can be heard as soon as the switch is back.
    const int ringing = sounds.play(bells, true);
    EXPECT_EQ(audio().getVolume(ringing), 0);

    sounds.muteMusic(true);
    EXPECT_FALSE(isHeard());
    sounds.muteSfx(false);
    EXPECT_TRUE(isHeard()) << "what was muted goes on";
    sounds.stopSound(ringing);
    EXPECT_FALSE(isHeard());
    sounds.muteMusic(false);
    EXPECT_TRUE(isHeard());
}

TEST_F(Sounds, MusicThatWasFadedOutStaysAwayWhateverIsSwitched)
{
    sounds.playBackgroundMusic(1);
    sounds.fadeOutBackgroundMusic();
    // Half a second into the fade, the music must still be audible.
    frames(5, 0.1f);
    EXPECT_TRUE(isHeard()) << "not at once";
    waitForFade();
    EXPECT_FALSE(isHeard());
    EXPECT_TRUE(sounds.isBackgroundMusicPlaying()) << "it goes on, unheard";

    // Coming back to the foreground and switching music on both bring back music that was playing.
    // Neither may undo the fade; only fading in does.
    sounds.appGoesToBackground();
    sounds.appGoesToForeground();
    sounds.muteMusic(true);
    sounds.muteMusic(false);
    EXPECT_FALSE(isHeard());
    sounds.fadeInBackgroundMusic();
    waitForFade();
    EXPECT_TRUE(isHeard());
}

TEST_F(Sounds, MusicIsBackAfterTheBackgroundUnlessThePlayerWantsNone)
{
    sounds.playBackgroundMusic(1);
    sounds.appGoesToBackground();
    EXPECT_FALSE(isHeard());
    sounds.appGoesToForeground();
    EXPECT_TRUE(isHeard());

    sounds.muteMusic(true);
    sounds.appGoesToBackground();
    sounds.appGoesToForeground();
    EXPECT_FALSE(isHeard());
}

TEST_F(Sounds, TheNextMusicIsNotFadedOutWithTheLast)
{
    sounds.playBackgroundMusic(1);
    sounds.fadeOutBackgroundMusic();
    frame(0.1f);
    // The fade of the first tune is only 0.1 s old here. If it went on, it would silence the
    // second tune during the wait below.
    sounds.setBackgroundMusic(otherTune);
    sounds.playBackgroundMusic(1);
    waitForFade();
    EXPECT_TRUE(isHeard());
}

TEST_F(Sounds, StoppingEverythingPausesTheMusic)
{
    sounds.playBackgroundMusic(1);
    frame(0.5f);
    sounds.play(bells, true);
    // The first argument decides about the music: false stops the effects and lets it play, true
    // silences it as well.
    sounds.stopAllSounds(false, {});
    EXPECT_TRUE(sounds.isBackgroundMusicPlaying());
    sounds.stopAllSounds(true, {});
    EXPECT_FALSE(isHeard());
    sounds.playBackgroundMusic(1);
    EXPECT_TRUE(isHeard());
}

TEST_F(Sounds, OneVersionOfATuneIsHeardAtATime)
{
    sounds.addAltBackgroundMusic(otherTune);
    sounds.setAltBackgroundMusic(otherTune);
    sounds.playBackgroundMusic(1);
    EXPECT_TRUE(isHeard());
    sounds.muteMusic(true);
    // Switching effects off and on again restores the volume of effects. The other version must
    // not be taken for one of them while music is muted.
    sounds.muteSfx(true);
    sounds.muteSfx(false);
    EXPECT_FALSE(isHeard()) << "the version is music, too";
    sounds.muteMusic(false);
    sounds.removeAltBackgroundMusic(otherTune);
    EXPECT_TRUE(isHeard()) << "the tune itself takes over";
}

}
