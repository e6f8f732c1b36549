/*
 * Plays packed Ogg Vorbis sounds by unpacking, resampling and adding them up in small portions.
 * Each play becomes a voice with its own reader; the device's thread pulls frames through `mix`,
 * which asks each voice for its share and drops those that have ended. The game's thread changes
 * voices only under the mixer's mutex, and mostly just sets marks that the next mixing acts on.
 * Without a device, `step` moves the positions on and nothing is unpacked. Decoding a whole file
 * uses the same reader, without a voice.
 */
#include "stage/device/Audio.h"

#include "base/Log.h"
#include "stage/Stage.h"
#include "stage/device/Files.h"

#include <SDL.h>
#include <algorithm>
#include <array>
#include <cmath>
#include <cstring>
#include <map>
#include <mutex>
#include <unordered_map>
#include <vorbis/vorbisfile.h>

namespace stage {
namespace {

// Files stay packed in memory and are unpacked while they sound: long music starts at once and
// takes no more room than its file.
using Bytes = std::shared_ptr<const std::string>;

// A pair of samples, from -32768 to 32767.
struct Frame {
    float left = 0;
    float right = 0;

    Frame operator+(Frame other) const { return {left + other.left, right + other.right}; }
    Frame operator-(Frame other) const { return {left - other.left, right - other.right}; }
    Frame operator*(float factor) const { return {left * factor, right * factor}; }
};

// The sum of several voices can leave the 16-bit range: 40000 becomes 32767 instead of wrapping
// round to a negative sample.
std::int16_t toSample(float value)
{
    return static_cast<std::int16_t>(std::lrint(std::clamp(value, -32768.0f, 32767.0f)));
}

// Reads a packed Ogg Vorbis file as stereo frames of the rate that is asked for.
class SoundReader {
public:
    // Null when it can't be played.
    static std::unique_ptr<SoundReader> open(Bytes bytes, int rate, bool loops)
    {
        // The constructor is private, so `make_unique` can't reach it. A reader whose start failed
        // is destroyed here.
        std::unique_ptr<SoundReader> reader(new SoundReader(std::move(bytes), rate, loops));
        return reader->start() ? std::move(reader) : nullptr;
    }

    ~SoundReader()
    {
        if (opened)
            ov_clear(&file);
    }
    SoundReader(const SoundReader&) = delete;
    SoundReader& operator=(const SoundReader&) = delete;

    double getPosition() const
    {
        // Whole frames plus the part of the way to the next one, divided by the file's own rate
        // and not by the rate of the output.
        return (static_cast<double>(index) + static_cast<double>(phase) / rate) / fileRate;
    }

    // False when that is the end.
    bool setPosition(double seconds)
    {
        // A time before the start counts as the start. A looping sound wraps: 7 seconds into a
        // file of 3 seconds is second 1.
        double target = std::max(0.0, seconds * fileRate);
        if (loops)
            target = std::fmod(target, static_cast<double>(frameCount));
        index = std::min(frameCount, static_cast<std::int64_t>(target));
        // The fraction of a frame is kept in parts of `rate`: frame 10.5 at a rate of 44100 gives
        // index 10 and phase 22050.
        phase = index < frameCount ? static_cast<long>((target - static_cast<double>(index)) * rate)
                                   : 0;
        // The decoder is moved by the next `read` only, so that setting a position costs next to
        // nothing, even when `step` does it for each voice.
        misplaced = true;
        return index < frameCount;
    }

    // False at the end.
    bool read(Frame& frame)
    {
        if (index >= frameCount)
            return false;
        if (misplaced) {
            // What is left of the old block belongs to the old place. Two frames are needed, since
            // the output lies between `before` and `after`.
            ov_pcm_seek(&file, index);
            blockLeft = 0;
            before = unpack();
            after = unpack();
            misplaced = false;
        }
        // A straight line between the two neighbours, by how far the phase has come.
        frame = before + (after - before) * (static_cast<float>(phase) / static_cast<float>(rate));
        // A file of 22050 read at 44100 goes through the phases 0 and 22050 and then moves one
        // frame on, so each frame serves two outputs. At 88200 the loop runs twice for each output
        // and passes over a frame.
        for (phase += fileRate; phase >= rate && index < frameCount; phase -= rate) {
            before = after;
            after = unpack();
            // Only the number wraps here. `unpack` has gone back to the file's start by itself,
            // one frame earlier, so the last frame blends into the first without a gap.
            if (++index == frameCount && loops)
                index = 0;
        }
        return true;
    }

private:
    SoundReader(Bytes bytes, int rate, bool loops)
        : bytes(std::move(bytes)), rate(rate), loops(loops)
    {
    }

    bool start()
    {
        // There is nothing to close: the bytes belong to the shared pointer.
        const ov_callbacks callbacks{&take, &seek, nullptr, &tell};
        opened = ov_open_callbacks(this, &file, nullptr, 0, callbacks) == 0;
        // A file of several chained streams could change its rate or channels on the way, while
        // both are read only once here.
        if (!opened || ov_streams(&file) != 1)
            return false;
        const vorbis_info* info = ov_info(&file, -1);
        channels = info->channels;
        fileRate = info->rate;
        frameCount = ov_pcm_total(&file, -1);
        // A second of sound must not become an hour: other rates are nobody's music.
        const bool isUsual = fileRate >= 8'000 && fileRate <= 192'000;
        return (channels == 1 || channels == 2) && isUsual && frameCount > 0;
    }

    // The file's next frame; silence behind its end.
    Frame unpack()
    {
        if (blockLeft == 0 && !unpackBlock()) {
            // A looping sound goes back to the start and tries once more. If that gives nothing
            // either, the result is silence and not an endless loop.
            if (!loops || ov_pcm_seek(&file, 0) != 0 || !unpackBlock())
                return {};
        }
        const std::int16_t* samples = &block[blockSize - blockLeft];
        blockLeft -= static_cast<std::size_t>(channels);
        // With one channel the second index is 0 as well, so mono goes to both sides.
        return {static_cast<float>(samples[0]), static_cast<float>(samples[channels - 1])};
    }

    bool unpackBlock()
    {
        // Starting with this value makes the loop run at least once. The end of the file and other
        // errors leave it and count as an empty block.
        long size = OV_HOLE;
        while (size == OV_HOLE) // a damaged place is left out
            size = ov_read(&file, reinterpret_cast<char*>(block.data()), sizeof block, 0, 2, 1,
                           nullptr);
        // The decoder counts bytes, the block counts samples: 4096 bytes are 2048 samples, or 1024
        // stereo frames.
        blockSize = blockLeft = size > 0 ? static_cast<std::size_t>(size) / 2 : 0;
        return blockLeft > 0;
    }

    // The file in memory, for the decoder.
    static std::size_t take(void* out, std::size_t size, std::size_t count, void* source)
    {
        auto* self = static_cast<SoundReader*>(source);
        // `seek` refuses places behind the end, so this difference can't drop below zero.
        const std::size_t taken = std::min(size * count, self->bytes->size() - self->place);
        std::memcpy(out, self->bytes->data() + self->place, taken);
        self->place += taken;
        // Counts whole items, as `fread` does.
        return size ? taken / size : 0;
    }
    static int seek(void* source, ogg_int64_t offset, int origin)
    {
        auto* self = static_cast<SoundReader*>(source);
        const auto size = static_cast<ogg_int64_t>(self->bytes->size());
        const auto place = static_cast<ogg_int64_t>(self->place);
        offset += origin == SEEK_SET ? 0 : origin == SEEK_CUR ? place : size;
        if (offset < 0 || offset > size)
            return -1;
        self->place = static_cast<std::size_t>(offset);
        return 0;
    }
    static long tell(void* source)
    {
        return static_cast<long>(static_cast<SoundReader*>(source)->place);
    }

    // A share of its own: dropping a preloaded file leaves the bytes of a sounding one in place.
    const Bytes bytes;
    std::size_t place = 0;
    OggVorbis_File file{};
    bool opened = false;

    const long rate;
    const bool loops;
    int channels = 0;
    long fileRate = 1;
    std::int64_t frameCount = 0;

    // The place in the file is between the frames `before` (number `index`) and `after`: `phase`
    // of `rate` parts of the way.
    std::int64_t index = 0;
    // Between reads it stays below `rate`, except at the end of a sound that doesn't loop.
    long phase = 0;
    Frame before;
    Frame after;
    bool misplaced = true; // the decoder is elsewhere

    std::array<std::int16_t, 2048> block;
    std::size_t blockSize = 0;
    std::size_t blockLeft = 0;
};

// One play of a sound. The game's thread sets the wishes, the mixing carries them out; both hold
// the mixer's mutex.
struct Voice {
    std::unique_ptr<SoundReader> sound;
    float volume = 1;
    float level = 1; // follows the volume
    bool paused = false;
    bool stopped = false;

    // False when it has ended.
    bool mixInto(std::vector<Frame>& frames)
    {
        // What is stopped, paused or turned down fades within some milliseconds: no clicks.
        constexpr float levelStep = 1.0f / 256;
        const bool leaving = paused || stopped;
        const float target = leaving ? 0 : volume;
        for (Frame& sum : frames) {
            // A full fade takes 256 frames, about 6 milliseconds at 44100. The last step is
            // exactly what remains, so that the comparison with 0 below comes true.
            level += std::clamp(target - level, -levelStep, levelStep);
            // Once silent, a paused voice reads no more frames and so keeps its place; a stopped
            // one is given up.
            if (leaving && level == 0)
                return !stopped;
            Frame frame;
            if (!sound->read(frame))
                return false;
            sum = sum + frame * level;
        }
        return true;
    }
};

}

// Shared by the game's thread and the device's.
struct Audio::Mixer {
    // Guards the voices, the last id and the sums.
    std::mutex mutex;
    std::map<int, Voice> voices;
    int lastId = 0;
    std::vector<Frame> sums;

    // The game's thread only.
    std::unordered_map<std::string, Bytes> preloaded;
    SDL_AudioDeviceID device = 0;

    // Moves all voices on and drops those that have ended.
    template<class GoesOn>
    void advance(GoesOn goesOn)
    {
        // The caller holds the mutex. Erasing gives the next voice, so the walk goes on without
        // touching the one that is gone.
        for (auto voice = voices.begin(); voice != voices.end();)
            voice = goesOn(voice->second) ? std::next(voice) : voices.erase(voice);
    }

    // Does something with a voice that sounds or pauses.
    template<class Use>
    auto with(int id, Use use) -> decltype(use(std::declval<Voice&>()))
    {
        const std::lock_guard lock(mutex);
        const auto voice = voices.find(id);
        // A voice that is still fading out after `stop` counts as ended already. The answer is
        // then the empty value of the result's type: 0 for a number, `None` for the state.
        if (voice == voices.end() || voice->second.stopped)
            return decltype(use(voice->second))();
        return use(voice->second);
    }
};

Audio& audio() { return *Stage::current().audioPart; }

Audio::Audio(bool silent): mixer(std::make_unique<Mixer>())
{
    if (silent)
        return;
    SDL_AudioSpec wanted{};
    wanted.freq = sampleRate;
    wanted.format = AUDIO_S16SYS;
    wanted.channels = 2;
    wanted.samples = 1024;
    wanted.userdata = this;
    // The size comes in bytes; a frame is two samples of two bytes each.
    wanted.callback = [](void* self, Uint8* out, int size) {
        static_cast<Audio*>(self)->mix(reinterpret_cast<std::int16_t*>(out), size / 4);
    };
    {
        const QuietErrors quiet;
        // On failure the device stays 0, and the sounds are then moved on by `step`, as in a
        // silent one.
        if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0)
            mixer->device = SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0);
    }
    // SDL opens a device paused.
    if (mixer->device)
        SDL_PauseAudioDevice(mixer->device, 0);
    else
        logLine(std::string("No sound: ") + SDL_GetError());
}

Audio::~Audio()
{
    if (!mixer->device)
        return;
    // Closing ends the callback, which uses the mixer; the mixer itself goes only after this body.
    SDL_CloseAudioDevice(mixer->device);
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

void Audio::preload(const std::string& file)
{
    // Asking whether the file exists first keeps a missing one out of the log and out of the map,
    // so a later preload can still find it.
    if (!mixer->preloaded.contains(file) && files().exists(file))
        mixer->preloaded.emplace(file, std::make_shared<std::string>(files().read(file)));
}

void Audio::drop(const std::string& file) { mixer->preloaded.erase(file); }

int Audio::play(const std::string& file, bool loop, float volume)
{
    // A file that isn't preloaded is read on the spot and kept only as long as it sounds.
    const auto known = mixer->preloaded.find(file);
    const Bytes bytes = known != mixer->preloaded.end()
        ? known->second
        : std::make_shared<std::string>(files().read(file));
    // An empty file that does exist goes on, fails to open and is logged below.
    if (bytes->empty() && !files().exists(file))
        return failed; // the look-up has said so
    // Opened before the lock is taken: the device's thread doesn't have to wait for it.
    auto sound = SoundReader::open(bytes, sampleRate, loop);
    if (!sound) {
        logLine("No sound that can be played: " + file);
        return failed;
    }
    const std::lock_guard lock(mixer->mutex);
    // The level starts at the volume, so the beginning is not faded in. Ids start at 1 and can't
    // be mistaken for `failed`.
    mixer->voices.emplace(++mixer->lastId, Voice{std::move(sound), volume, volume});
    return mixer->lastId;
}

void Audio::stop(int id)
{
    // Only a mark: the voice leaves the map in the next `mix` that has faded it out, or in the
    // next `step`.
    mixer->with(id, [](Voice& voice) { voice.stopped = true; });
}

void Audio::pause(int id)
{
    mixer->with(id, [](Voice& voice) { voice.paused = true; });
}

void Audio::resume(int id)
{
    mixer->with(id, [](Voice& voice) { voice.paused = false; });
}

void Audio::setVolume(int id, float volume)
{
    mixer->with(id, [volume](Voice& voice) { voice.volume = volume; });
}

float Audio::getVolume(int id) const
{
    return mixer->with(id, [](Voice& voice) { return voice.volume; });
}

SoundState Audio::getState(int id) const
{
    return mixer->with(
        id, [](Voice& voice) { return voice.paused ? SoundState::Paused : SoundState::Playing; });
}

float Audio::getPosition(int id) const
{
    return mixer->with(id,
                       [](Voice& voice) { return static_cast<float>(voice.sound->getPosition()); });
}

void Audio::setPosition(int id, float seconds)
{
    mixer->with(id, [seconds](Voice& voice) { voice.sound->setPosition(seconds); });
}

void Audio::holdDevice(bool held)
{
    if (mixer->device)
        SDL_PauseAudioDevice(mixer->device, held);
}

void Audio::step(float seconds)
{
    // With a device, its callback moves the voices on; doing it here too would make them run
    // ahead.
    if (mixer->device)
        return;
    const std::lock_guard lock(mixer->mutex);
    mixer->advance([seconds](Voice& voice) {
        // The order matters: a stopped voice goes even when it is paused, and a paused one stays
        // without being moved. `setPosition` is false at the end, which drops the voice.
        return !voice.stopped
            && (voice.paused || voice.sound->setPosition(voice.sound->getPosition() + seconds));
    });
}

void Audio::mix(std::int16_t* out, int frames)
{
    const std::lock_guard lock(mixer->mutex);
    // Kept between calls so that its memory is used again.
    std::vector<Frame>& sums = mixer->sums;
    // Starts from silence, which is also what comes out when there are no voices.
    sums.assign(static_cast<std::size_t>(frames), {});
    mixer->advance([&sums](Voice& voice) { return voice.mixInto(sums); });
    for (const Frame& sum : sums) {
        *out++ = toSample(sum.left);
        *out++ = toSample(sum.right);
    }
}

DecodedSound DecodedSound::decode(std::string data, int sampleRate)
{
    DecodedSound decoded;
    const auto sound
        = SoundReader::open(std::make_shared<std::string>(std::move(data)), sampleRate, false);
    if (!sound)
        return decoded;
    decoded.sampleRate = sampleRate;
    // Ends because the sound was opened without looping. A file of 22050 frames at 22050 gives
    // 44100 frames when 44100 is asked for.
    for (Frame frame; sound->read(frame);) {
        decoded.samples.push_back(toSample(frame.left));
        decoded.samples.push_back(toSample(frame.right));
    }
    return decoded;
}

bool isPlayable(std::string data)
{
    // Opening alone decides, by the stream count, channels, rate and length; no samples are
    // unpacked.
    return SoundReader::open(std::make_shared<std::string>(std::move(data)), Audio::sampleRate,
                             false)
        != nullptr;
}

}
