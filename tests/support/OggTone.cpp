/*
 * Encodes a sine wave in memory with libvorbis and wraps it in Ogg pages. The three header packets
 * go first, then all samples are handed over in one piece, and the packets made of them follow;
 * the finished pages are joined into one string.
 */
#include "tests/support/OggTone.h"

#include <cmath>
#include <numbers>
#include <vorbis/vorbisenc.h>

namespace {

// A page only points into the stream's buffers, so its bytes are copied before the next call on
// the stream.
void append(std::string& file, const ogg_page& page)
{
    file.append(reinterpret_cast<char*>(page.header), static_cast<std::size_t>(page.header_len));
    file.append(reinterpret_cast<char*>(page.body), static_cast<std::size_t>(page.body_len));
}

}

std::string OggTone::encode() const
{
    vorbis_info info;
    vorbis_info_init(&info);
    vorbis_encode_init_vbr(&info, channels, rate, 0.6f);
    vorbis_comment comment;
    vorbis_comment_init(&comment);
    vorbis_dsp_state encoder;
    vorbis_analysis_init(&encoder, &info);
    vorbis_block block;
    vorbis_block_init(&encoder, &block);
    ogg_stream_state stream;
    ogg_stream_init(&stream, 1);

    std::string file;
    ogg_page page;
    ogg_packet packets[3];
    vorbis_analysis_headerout(&encoder, &comment, &packets[0], &packets[1], &packets[2]);
    for (ogg_packet& packet : packets)
        ogg_stream_packetin(&stream, &packet);
    // Flushing here makes the sound begin on a new page, as Ogg Vorbis demands.
    while (ogg_stream_flush(&stream, &page))
        append(file, page);

    const int frames = static_cast<int>(std::lround(seconds * rate));
    float** const samples = vorbis_analysis_buffer(&encoder, frames);
    // At 44,100 frames a second and a pitch of 441, one wave takes 100 frames; frame 25 has the
    // peak of 0.5.
    for (int frame = 0; frame < frames; ++frame)
        for (int channel = 0; channel < channels; ++channel)
            samples[channel][frame]
                = static_cast<float>(0.5 * std::sin(2 * std::numbers::pi * pitch * frame / rate));
    vorbis_analysis_wrote(&encoder, frames);
    // Zero frames mark the end of the sound, so that the encoder gives out its last blocks too.
    vorbis_analysis_wrote(&encoder, 0);
    while (vorbis_analysis_blockout(&encoder, &block) == 1) {
        vorbis_analysis(&block, nullptr);
        vorbis_bitrate_addblock(&block);
        ogg_packet packet;
        while (vorbis_bitrate_flushpacket(&encoder, &packet))
            ogg_stream_packetin(&stream, &packet);
    }
    while (ogg_stream_flush(&stream, &page))
        append(file, page);

    // The info goes last, as the encoder state refers to it.
    ogg_stream_clear(&stream);
    vorbis_block_clear(&block);
    vorbis_dsp_clear(&encoder);
    vorbis_comment_clear(&comment);
    vorbis_info_clear(&info);
    return file;
}
