#pragma once

#include <cstdint>

// For a host that plays sounds through its own output: a whole Ogg Vorbis file as interleaved
// 16-bit stereo at the game's own sample rate, read from its start to its end.
class AudioDecoder;

AudioDecoder* audiodecoder_open(const char* path); // null when it can't be decoded
// The number of whole frames copied, 0 at the end.
std::int64_t audiodecoder_read(AudioDecoder* decoder, std::uint32_t frameCount, void* buffer);
int audiodecoder_bytesPerFrame(AudioDecoder* decoder);
int audiodecoder_channelCount(AudioDecoder* decoder);
int audiodecoder_totalFrames(AudioDecoder* decoder);
int audiodecoder_sampleRate(AudioDecoder* decoder);
void audiodecoder_destroy(AudioDecoder* decoder);
