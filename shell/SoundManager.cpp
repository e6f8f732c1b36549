/*
 * Gives sound files their ids, loads them and plays them, and runs the background music. Ids
 * belong to sets shared by the whole program, while paths holds what this manager has loaded; play
 * turns an id into the number of one playing sound. Music is a main track plus alternates that
 * loop together, with at most one of them audible. Its volume comes from wantedVolume and the
 * mute, joined in applyMusicVolume.
 */
#include "shell/SoundManager.h"

#include "base/Paths.h"
#include "platform/android/CurrentDevice.h"
#include "stage/Timers.h"
#include "stage/device/Audio.h"
#include "stage/device/Files.h"
#include "stage/device/View.h"
#include "ui/Sounds.h"

#include <algorithm>
#include <cmath>
#include <unordered_map>
#include <utility>

namespace {

const char* const fadeKey = "SoundManager.fadeTag";
// Ten steps of 0.1 lead from 1 to 0; one more makes up for rounding, and the clamp in fadeMusic
// keeps the result in range.
constexpr int fadeSteps = 11;
constexpr float fadeStep = 0.1f;

using SoundSet = std::map<int, std::string>;

// The sounds that every screen may play. They have the first ids, in this order: some are a scale.
const char* const menuSounds[] = {
    "zd_generic_button.caf",
    "zd_button_back.caf",
    "zd_open_game.caf",
    "zd_reelspin_tune_01.caf",
    "zd_reelspin_tune_02.caf",
    "zd_reelspin_tune_03.caf",
    "zd_reelspin_tune_05.caf",
    "zd_reelspin_tune_06.caf",
    "zd_reel_stop.caf",
    "zk_credit_ramp_unit.caf",
    "zd_ds_needle.caf",
    "zd_ds_needle_reverse.caf",
    "zd_ds_wheel_stops.caf",
    "zd_ds_return_multiplier.caf",
    "zd_ds_wheel.caf",
    "zd_ds_celebration.caf",
    "zd_ds_numberzoom.caf",
    "zd_ds_totalzoomin.caf",
    "zd_ds_totalzoomout.caf",
    "zd_daily_bonus_background.caf",
    "zd_dailyspin_musicloop.m4a",
    "zd_jackpot_notification.caf",
    "zd_big_win_jackpot.caf",
    "zd_jackpotwon.caf",
    "zd_jackpot_bells.caf",
    "zd_vo_jackpot.caf",
    "zd_vo_welcometozd_1.caf",
    "zd_promo_dialog.caf",
    "zd_level_up.caf",
    "zd_big_win.caf",
    "zd_login.caf",
    "zk_menu_page_slide.caf",
    "zd_coins_collect.caf",
    "zd_reel_expectante.caf",
    "zd_bonus_symb_hit_01.caf",
    "zd_bonus_symb_hit_02.caf",
    "zd_bonus_symb_hit_03.caf",
    "zd_bonus_symb_hit_04.caf",
    "zd_bonus_symb_hit_05.caf",
    "zd_j_background.m4a",
    "zd_jackpot_final_sign.m4a",
    "zd_moregames_background.m4a",
    "zd_torunamentwon.caf",
    "zd_featureon.caf",
    "zd_featureoff.caf",
    "zd_jackpotbanner_in_out.caf",
    "zd_jackpotsigncoins01.caf",
    "zd_jackpotsigncoins02.caf",
};

std::unordered_map<std::string, SoundSet> firstSets()
{
    SoundSet menu;
    for (const char* file : menuSounds)
        menu.emplace(static_cast<int>(menu.size()), file);
    return {{"Menu", std::move(menu)}};
}

// Made on first use, since ids are handed out before `main` runs.
std::unordered_map<std::string, SoundSet>& soundSets()
{
    static std::unordered_map<std::string, SoundSet> sets = firstSets();
    return sets;
}

// Packaged sounds first; a title's downloaded ones stand in the documents folder.
std::string findSound(const std::string& name)
{
    // Not finding a packaged file is normal here, so the report of it is held back during the
    // lookup.
    const stage::MissingFilesUnreported quiet;
    const std::string packaged = stage::files().getFullPath(name);
    return packaged.empty() ? udocs(name) : packaged;
}

}

int SoundManager::newSoundId(const char* set, const char* file)
{
    // One counter serves all sets and starts behind the 48 menu sounds, so an id names one sound
    // across sets.
    static int _soundCount = static_cast<int>(std::size(menuSounds));
    SoundSet& sounds = soundSets()[set];
    // The same file in the same set keeps its id; in another set it gets a second one.
    for (const auto& [id, name] : sounds)
        if (name == file)
            return id;
    sounds[_soundCount] = file;
    return _soundCount++;
}

// From now on the toolkit's buttons and actions are heard.
void SoundManager::init()
{
    setSoundPlayer([this](int id, float gain, float pitch, float pan, bool loop) {
        play(id, gain, pitch, pan, loop);
    });
}

SoundManager::~SoundManager()
{
    // The player set in init captures this object and must not outlive it.
    setSoundPlayer(nullptr);
    stage::timers().cancelAll(this);
}

void SoundManager::load(int id, const char* file)
{
    paths[id] = findSound(getFilenameByPlatform(file));
    stage::audio().preload(paths[id]);
}

void SoundManager::unload(int id)
{
    const auto found = paths.find(id);
    if (found == paths.end())
        return;
    stage::audio().drop(found->second);
    paths.erase(found);
}

void SoundManager::loadSoundsForSet(const std::string& set)
{
    // An unknown name creates an empty set here, so nothing is loaded.
    const SoundSet sounds = soundSets()[set];
    for (const auto& [id, file] : sounds)
        load(id, file.c_str());
}

int SoundManager::loadedSound(const std::string& set, const std::string& file)
{
    // A menu sound keeps its id in the menu set whatever set is asked for. Others join the given
    // set, so unloadSoundsForSet releases them with it.
    const bool isCommon = std::ranges::find(menuSounds, file) != std::end(menuSounds);
    const int id = newSoundId(isCommon ? "Menu" : set.c_str(), file.c_str());
    if (!paths.contains(id))
        load(id, file.c_str());
    return id;
}

void SoundManager::unloadSoundsForSet(const std::string& set)
{
    const SoundSet sounds = soundSets()[set];
    for (const auto& [id, file] : sounds)
        unload(id);
}

int SoundManager::play(int id, bool loop) { return play(id, 1, 1, 0, loop); }

int SoundManager::play(int id, float gain, float, float, bool loop)
{
    if (id == none)
        return 0;
    const auto path = paths.find(id);
    const bool muted = id == music ? musicMuted : sfxMuted;
    // A muted sound still plays, at gain 0, so it can become audible when the mute ends. Pitch and
    // pan are accepted but have no effect.
    const int playing
        = stage::audio().play(path == paths.end() ? "" : path->second, loop, muted ? 0 : gain);
    if (playing == stage::Audio::failed)
        return playing;
    // Done before the insertion, so the set sheds its ended sounds with each new one and doesn't
    // grow without end.
    forgetEnded();
    playingSounds.insert(playing);
    if (id == music)
        musicPlaying = playing;
    return playing;
}

void SoundManager::forgetEnded()
{
    std::erase_if(playingSounds, [](int playing) {
        return stage::audio().getState(playing) == stage::SoundState::None;
    });
}

void SoundManager::stopSound(int playing)
{
    stage::audio().stop(playing);
    playingSounds.erase(playing);
}

void SoundManager::stopAllSounds(const std::set<int>& except)
{
    // A copy, because stopSound erases from playingSounds during the loop.
    const std::set<int> sounds = playingSounds;
    for (const int playing : sounds) {
        if (except.contains(playing))
            continue;
        // The main track is paused and not stopped, so playBackgroundMusic can resume it where it
        // was.
        if (playing == musicPlaying)
            pauseBackgroundMusic();
        else
            stopSound(playing);
    }
}

void SoundManager::stopAllSounds(bool musicToo, const std::set<int>& except)
{
    std::set<int> kept = except;
    // The main track joins the exceptions, and the other overload then passes over it.
    if (!musicToo)
        kept.insert(musicPlaying);
    stopAllSounds(kept);
}

void SoundManager::setGain(int playing, float gain)
{
    // Heeds the mute of the effects whatever is playing; the volume of music belongs to
    // setBackgroundMusicVolume.
    stage::audio().setVolume(playing, sfxMuted ? 0 : gain);
}

float SoundManager::getGain(int playing) const { return stage::audio().getVolume(playing); }

float SoundManager::getCurrentTime(int playing) const
{
    return stage::audio().getPosition(playing);
}

void SoundManager::setCurrentTime(int playing, float seconds)
{
    stage::audio().setPosition(playing, seconds);
}

float SoundManager::scalePitch(int semitones)
{
    constexpr float ratios[]
        = {1.0f,       1.0594546f, 1.1224545f, 1.1892046f, 1.2599318f, 1.3348409f,
           1.4142046f, 1.4983182f, 1.5874091f, 1.6817955f, 1.7817955f, 1.88775f};
    // Semitones must not be negative. 7 gives 1.4983182; 12 wraps round to 1, so octaves aren't
    // raised.
    return ratios[semitones % 12];
}

void SoundManager::vibrate(float seconds) { stage::view().vibrate(seconds); }

void SoundManager::muteSfx(bool muted)
{
    sfxMuted = muted;
    // Main and alternate tracks are left out, as they follow musicMuted. Sounds that are still
    // going return at full volume.
    for (const int playing : playingSounds)
        if (!isMusic(playing))
            stage::audio().setVolume(playing, muted ? 0 : 1);
}

void SoundManager::muteMusic(bool muted)
{
    musicMuted = muted;
    applyMusicVolume();
}

void SoundManager::appGoesToBackground()
{
    if (musicMuted)
        return;
    // Remembers that the mute came from here, so that the return to the foreground doesn't undo
    // one that was already set.
    silencedInBackground = true;
    muteMusic(true);
}

void SoundManager::appGoesToForeground()
{
    if (!silencedInBackground)
        return;
    silencedInBackground = false;
    muteMusic(false);
}

void SoundManager::setBackgroundMusic(int id)
{
    if (id == music)
        return;
    // A fade left running would go on changing wantedVolume for the new track.
    stage::timers().cancel(this, fadeKey); // it was the old one's
    music = id;
    wantedVolume = 1;
    if (musicPlaying == none)
        return;
    stopSound(musicPlaying);
    musicPlaying = none;
    // Alternates stay registered but lose their playing numbers; playBackgroundMusic starts them
    // again with the new track.
    for (auto& [alternate, playing] : altTracks)
        stopSound(std::exchange(playing, none));
}

void SoundManager::playBackgroundMusic(float volume)
{
    if (music == none)
        return;
    const stage::SoundState state = stage::audio().getState(musicPlaying);
    if (state == stage::SoundState::Playing)
        return;
    // A paused track goes on at the volume it had; the argument counts only for a fresh start.
    if (state == stage::SoundState::Paused) {
        stage::audio().resume(musicPlaying);
        for (const auto& [alternate, playing] : altTracks)
            stage::audio().resume(playing);
        return;
    }
    // The fraction is cut off: 0.7 starts silent, 1 at full volume.
    wantedVolume = std::trunc(volume);
    // play also sets musicPlaying, which heardMusic needs below. If an alternate is selected, the
    // main track starts silent.
    play(music, altTracks.contains(altSelected) ? 0 : wantedVolume, 1, 0, true);
    // Alternates start silently along with the main track, so a later switch is just a change of
    // volume.
    for (auto& [alternate, playing] : altTracks)
        playing = play(alternate, 0, 1, 0, true);
    applyMusicVolume();
}

void SoundManager::pauseBackgroundMusic()
{
    if (!isBackgroundMusicPlaying())
        return;
    stage::audio().pause(musicPlaying);
    for (const auto& [alternate, playing] : altTracks)
        stage::audio().pause(playing);
}

bool SoundManager::isBackgroundMusicPlaying() const
{
    return musicPlaying != none
        && stage::audio().getState(musicPlaying) == stage::SoundState::Playing;
}

void SoundManager::setBackgroundMusicVolume(float volume) { setWantedVolume(volume); }

void SoundManager::fadeOutBackgroundMusic()
{
    // The track isn't stopped at the end; it goes on silently, and a fade-in can raise it again.
    if (isBackgroundMusicPlaying())
        fadeMusic(-fadeStep, 0.1f);
}

void SoundManager::fadeInBackgroundMusic()
{
    // Starts silently if nothing is playing. Music that already plays isn't restarted, and the
    // fade rises from its current volume.
    playBackgroundMusic(0);
    fadeMusic(fadeStep, 0.05f);
}

void SoundManager::fadeMusic(float change, float interval)
{
    // A fade in the other direction may still be running, and the two would work against each
    // other.
    stage::timers().cancel(this, fadeKey);
    stage::timers().set(
        this, fadeKey,
        [this, change](float) { setWantedVolume(std::clamp(wantedVolume + change, 0.0f, 1.0f)); },
        interval, fadeSteps - 1);
}

void SoundManager::setWantedVolume(float volume)
{
    wantedVolume = volume;
    applyMusicVolume();
}

void SoundManager::applyMusicVolume()
{
    // Muting leaves wantedVolume as it is, even during a fade, so unmuting returns to the volume
    // that is due by then.
    stage::audio().setVolume(heardMusic(), musicMuted ? 0 : wantedVolume);
}

int SoundManager::heardMusic() const
{
    const auto alternate = altTracks.find(altSelected);
    // A selected alternate that isn't registered leaves the main track as the one heard.
    return alternate == altTracks.end() ? musicPlaying : alternate->second;
}

bool SoundManager::isMusic(int playing) const
{
    return playing == musicPlaying
        || std::any_of(altTracks.begin(), altTracks.end(),
                       [playing](const auto& track) { return track.second == playing; });
}

// Nothing starts yet; the track gets a playing number at the next fresh start of the music.
void SoundManager::addAltBackgroundMusic(int id) { altTracks[id] = none; }

void SoundManager::setAltBackgroundMusic(int id)
{
    if (id == altSelected)
        return;
    // Must come before altSelected changes, since heardMusic would then name the new track and the
    // old one would stay audible.
    stage::audio().setVolume(heardMusic(), 0);
    altSelected = id;
    setWantedVolume(1);
}

void SoundManager::unsetAltBackgroundMusic() { setAltBackgroundMusic(none); }

void SoundManager::removeAltBackgroundMusic(int id)
{
    const auto found = altTracks.find(id);
    if (found == altTracks.end())
        return;
    stopSound(found->second);
    altTracks.erase(found);
    // If the removed track was the one selected, heardMusic now falls back to the main track, and
    // this makes it audible.
    applyMusicVolume();
}
