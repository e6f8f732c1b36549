/*
 * Decodes a whole file into memory when it is opened and then copies it out piece by piece. The
 * caller owns the decoder from open to destroy, and reading only moves forward.
 */
#include "platform/android/AudioDecoder.h"

#include "base/Files.h"
#include "stage/device/Audio.h"

#include <algorithm>

namespace {

constexpr int channels = 2;

}

class AudioDecoder {
public:
    stage::DecodedSound sound;
    std::size_t position = 0; // samples handed out

    std::int64_t read(std::uint32_t frameCount, std::int16_t* out)
    {
        const std::size_t left = sound.samples.size() - position;
        // Counts samples, two to a frame: with 10 left and 8 frames wanted, min(10, 16) copies 10
        // and returns 5. The buffer needs room for all the frames asked for.
        const std::size_t count = std::min(left, std::size_t{frameCount} * channels);
        std::copy_n(sound.samples.begin() + static_cast<std::ptrdiff_t>(position), count, out);
        position += count;
        return static_cast<std::int64_t>(count / channels);
    }
};

AudioDecoder* audiodecoder_open(const char* path)
{
    auto sound = stage::DecodedSound::decode(readFile(path), stage::Audio::sampleRate);
    return sound.isEmpty() ? nullptr : new AudioDecoder{std::move(sound)};
}

std::int64_t audiodecoder_read(AudioDecoder* decoder, std::uint32_t frameCount, void* buffer)
{
    return decoder->read(frameCount, static_cast<std::int16_t*>(buffer));
}

// 2 channels of 2 bytes each make 4.
int audiodecoder_bytesPerFrame(AudioDecoder*) { return channels * sizeof(std::int16_t); }

int audiodecoder_channelCount(AudioDecoder*) { return channels; }

int audiodecoder_totalFrames(AudioDecoder* decoder) { return decoder->sound.getFrameCount(); }

int audiodecoder_sampleRate(AudioDecoder* decoder) { return decoder->sound.sampleRate; }

void audiodecoder_destroy(AudioDecoder* decoder) { delete decoder; }
