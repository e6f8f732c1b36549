/*
 * Checks the decoder's C functions: opening a sound file, reading its frames until none are left,
 * and being found by name at run time.
 */
#include "platform/android/AudioDecoder.h"

#include "base/Files.h"
#include "tests/support/OggTone.h"
#include "tests/support/TemporaryFolder.h"

#include <dlfcn.h>
#include <filesystem>
#include <gtest/gtest.h>
#include <vector>

TEST(AudioDecoder, HandsOutAWholeFileFrameByFrame)
{
    const TemporaryFolder folder;
    const std::string file = folder.path() + "/sound";
    writeFile(file, OggTone{.seconds = 0.1, .rate = 22'050}.encode());
    AudioDecoder* const decoder = audiodecoder_open(file.c_str());
    // The file may go as soon as it is open; the decoder must not need its path again.
    std::filesystem::remove(file);
    ASSERT_TRUE(decoder);
    EXPECT_EQ(audiodecoder_channelCount(decoder), 2);
    EXPECT_EQ(audiodecoder_bytesPerFrame(decoder), 4);
    EXPECT_EQ(audiodecoder_totalFrames(decoder), audiodecoder_sampleRate(decoder) / 10);

    std::vector<std::int16_t> frames(2 * 4000);
    EXPECT_EQ(audiodecoder_read(decoder, 4000, frames.data()), 4000);
    // A tenth of a second is 4410 frames, which means 44,100 a second although the tone was
    // written with 22,050. After 4000 of them 410 are left.
    EXPECT_EQ(audiodecoder_read(decoder, 4000, frames.data()), 410) << "what was left";
    EXPECT_EQ(audiodecoder_read(decoder, 4000, frames.data()), 0);
    audiodecoder_destroy(decoder);
}

TEST(AudioDecoder, NeedsAFileThatCanBeDecoded)
{
    EXPECT_FALSE(audiodecoder_open("/no/such/file.ogg"));
    // Destroying nothing must be allowed, as a failed open hands out null.
    audiodecoder_destroy(nullptr);
}

// A host finds the functions by their decorated names.
TEST(AudioDecoder, IsFoundByItsHost)
{
    // These names contain the parameter types, so changing a signature breaks the lookup even if
    // all callers still compile.
    for (const char* name :
         {"_Z17audiodecoder_openPKc", "_Z17audiodecoder_readP12AudioDecoderjPv",
          "_Z26audiodecoder_bytesPerFrameP12AudioDecoder",
          "_Z25audiodecoder_channelCountP12AudioDecoder",
          "_Z24audiodecoder_totalFramesP12AudioDecoder",
          "_Z23audiodecoder_sampleRateP12AudioDecoder", "_Z20audiodecoder_destroyP12AudioDecoder"})
        EXPECT_TRUE(dlsym(RTLD_DEFAULT, name)) << name;
}
