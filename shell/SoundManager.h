#pragma once

#include "base/Singleton.h"

#include <map>
#include <set>
#include <string>

// Names, loads and plays the game's sounds.
//
// Every sound has an id; -1 is no sound. The set "Menu" is always loaded, and who uses one of its
// sounds keeps the id from `newSoundId` in a constant of the file. A machine's sounds come by
// `loadedSound` when they are first played, and are unloaded with their set.
//
// Beside the effects there is one music track that goes round, with others that can take its place
// in step with it.
class SoundManager: public AbstractSingleton<SoundManager> {
public:
    // The id of a file in a set; the same pair always has the same one.
    static int newSoundId(const char* set, const char* file);

    SoundManager() = default;
    ~SoundManager() override;
    void init() override;

    virtual void load(int id, const char* file);
    virtual void unload(int id);
    void loadSounds() { loadSoundsForSet("Menu"); }
    void unloadSounds() { unloadSoundsForSet("Menu"); }
    void loadSoundsForSet(const std::string& set);
    void unloadSoundsForSet(const std::string& set);
    // The id of a file of "Menu", or else of the set, ready to be played.
    int loadedSound(const std::string& set, const std::string& file);

    // Plays a sound and answers this playing's own number, which the operations below take.
    virtual int play(int id, bool loop = false);
    virtual int play(int id, float gain, float pitch, float pan, bool loop);
    void stopSound(int playing);
    // The music is paused, not stopped.
    void stopAllSounds(const std::set<int>& except);
    void stopAllSounds(bool musicToo, const std::set<int>& except);
    void setGain(int playing, float gain);
    float getGain(int playing) const;
    float getCurrentTime(int playing) const;
    void setCurrentTime(int playing, float seconds);
    // The pitch that lies some semitones higher.
    static float scalePitch(int semitones);
    void vibrate(float seconds);

    // The player's two switches. What is muted goes on without being heard.
    void muteSfx(bool muted);
    bool mutedSfx() const { return sfxMuted; }
    void muteMusic(bool muted);
    bool mutedMusic() const { return musicMuted; }
    void appGoesToBackground();
    void appGoesToForeground();

    // The music: selected first, then played. Another selection stops the old one.
    void setBackgroundMusic(int id);
    int backgroundMusicSet() const { return music; }
    void playBackgroundMusic(float volume);
    void pauseBackgroundMusic();
    bool isBackgroundMusicPlaying() const;
    void setBackgroundMusicVolume(float volume);
    void fadeOutBackgroundMusic(); // it goes on, unheard
    void fadeInBackgroundMusic();

    // Tracks that run beside the music; the selected one is heard in its place.
    void addAltBackgroundMusic(int id);
    void setAltBackgroundMusic(int id);
    void unsetAltBackgroundMusic();
    void removeAltBackgroundMusic(int id);

private:
    static constexpr int none = -1;

    int heardMusic() const; // the selected alternate, or the music itself
    bool isMusic(int playing) const;
    // Sets how loud the heard track should be; mutes only keep it from being heard.
    void setWantedVolume(float volume);
    void applyMusicVolume();
    void fadeMusic(float change, float interval);
    void forgetEnded();

    std::set<int> playingSounds;
    std::map<int, std::string> paths;
    bool sfxMuted = false;
    bool musicMuted = false;
    bool silencedInBackground = false;
    int music = none;
    int musicPlaying = none;
    std::map<int, int> altTracks; // id -> playing
    int altSelected = none;
    float wantedVolume = 1;
};

class ZDSoundManager: public SingletonImpl<ZDSoundManager, SoundManager> {};
