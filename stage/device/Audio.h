#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace stage {

enum class SoundState { None, Playing, Paused };

// The mixer of everything that sounds: any number of ".ogg" files at once, each play with an id
// of its own that is never used again. Calls on an id that has ended do nothing.
class Audio {
public:
    static constexpr int failed = -1;

    // A silent one has no device: `step` moves its voices on.
    explicit Audio(bool silent);
    ~Audio();

    void preload(const std::string& file);
    // What is playing plays out.
    void drop(const std::string& file);
    // -1 when the file is missing or can't be played. Works before the preload has ended.
    int play(const std::string& file, bool loop = false, float volume = 1);

    void stop(int id);
    void pause(int id);
    void resume(int id);
    void setVolume(int id, float volume);
    float getVolume(int id) const; // exactly what was set; 0 for an ended id
    SoundState getState(int id) const;
    float getPosition(int id) const; // seconds
    void setPosition(int id, float seconds);

    // Of everything that is mixed.
    static constexpr int sampleRate = 44'100;
    // While the player is elsewhere nothing sounds; afterwards everything goes on where it was.
    void holdDevice(bool held);
    // Moves a silent one's voices on.
    void step(float seconds);

    // Mixes the next frames of interleaved 16-bit stereo; the device calls it on its own thread,
    // a test by hand.
    void mix(std::int16_t* out, int frames);

private:
    struct Mixer;
    std::unique_ptr<Mixer> mixer;
};

Audio& audio();

// A whole Ogg Vorbis file as interleaved 16-bit stereo; mono goes to both sides.
struct DecodedSound {
    int sampleRate = 0;
    std::vector<std::int16_t> samples;

    bool isEmpty() const { return samples.empty(); }
    int getFrameCount() const { return static_cast<int>(samples.size() / 2); }
    // Empty when it can't be decoded or has more than two channels.
    static DecodedSound decode(std::string data, int sampleRate);
};

// Whether an Ogg Vorbis file can be played; damage in its middle only leaves a gap.
bool isPlayable(std::string data);

}
