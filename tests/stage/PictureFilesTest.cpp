/*
 * Checks how pictures and sprite sheets come from files and bytes, and that damaged ones give null
 * or an empty table. The tests write their files with pack() and load them through textures(),
 * create() or a FrameTable. Sizes are stored in pixels and handed out in points, so several tests
 * set the content scale factor to 2 and expect halves.
 */
#include "stage/device/Files.h"
#include "stage/device/View.h"
#include "stage/drawing/SpriteFrame.h"
#include "stage/nodes/Sprite.h"
#include "stage/nodes/SpriteBatch.h"
#include "tests/support/DrawnStage.h"

#include <algorithm>
#include <turbojpeg.h>

namespace {

using namespace stage;

class PictureFiles: public DrawnStage {
protected:
    // Gives the raw bytes of a packed file, so that a test can cut or alter them and pack them
    // again.
    std::string contentOf(const std::string& name) const { return files().read(name); }
};

std::string jpeg(const Image& image)
{
    const auto encoder = tjInitCompress();
    unsigned char* bytes = nullptr;
    unsigned long size = 0;
    // With a null pointer and size 0 the library allocates the buffer itself, so the bytes are
    // copied into a string before tjFree() gives it back. A pitch of 0 means rows without padding.
    tjCompress2(encoder, image.pixels.data(), image.width, 0, image.height, TJPF_RGBA, &bytes,
                &size, TJSAMP_444, 95, 0);
    std::string content(reinterpret_cast<char*>(bytes), size);
    tjFree(bytes);
    tjDestroy(encoder);
    return content;
}

TEST_F(PictureFiles, sameFileSameTexture)
{
    pack("one.png", solidImage(12, 8, Color::red, 100));
    Texture* const texture = textures().get("one.png");
    ASSERT_NE(texture, nullptr);
    EXPECT_EQ(textures().get(packagedFiles() + "/one.png"), texture) << "by its full path";
    EXPECT_EQ(pixelAt(texture->getImage(), 3, 3), (Pixel{255, 0, 0, 100}));
    // Set after the texture was loaded, so the size in points must be worked out when asked for:
    // 12 x 8 pixels become 6 x 4 points.
    view().setContentScaleFactor(2);
    EXPECT_EQ(texture->getContentSize(), (Size{6, 4})) << "points are pixels by the factor";
    EXPECT_EQ(create<Sprite>("one.png")->getContentSize(), (Size{6, 4}));

    pack("two.jpg", jpeg(solidImage(16, 16, Color::blue)));
    ASSERT_NE(textures().get("two.jpg"), nullptr);
    // JPEG loses a little precision, so the colour is compared with some tolerance.
    EXPECT_TRUE(isNear(pixelAt(textures().get("two.jpg")->getImage(), 8, 8), {0, 0, 255, 255}));
}

TEST_F(PictureFiles, damagedPicturesAreNoPictures)
{
    pack("sound.png", solidImage(100, 100, Color::red));
    const std::string png = contentOf("sound.png");
    const std::string jpg = jpeg(solidImage(100, 100, Color::red));
    std::string huge = png;
    // A PNG starts with 8 bytes of signature, 4 of chunk length and 4 of chunk type, so the width
    // is at byte 16. It becomes 2147483647, far more than the file has pixels for.
    huge.replace(16, 4, std::string("\x7f\xff\xff\xff", 4));
    const struct {
        const char* name;
        std::string content;
    } cases[] = {{"empty.png", ""},
                 {"cut.png", png.substr(0, png.size() / 2)},
                 {"header.png", png.substr(0, 20)},
                 {"huge.png", huge},
                 {"garbage.png", "no picture at all"},
                 {"cut.jpg", jpg.substr(0, jpg.size() / 2)},
                 {"header.jpg", jpg.substr(0, 3)}};
    for (const auto& [name, content] : cases) {
        pack(name, content);
        EXPECT_EQ(textures().get(name), nullptr) << name;
        EXPECT_EQ(create<Sprite>(name), nullptr) << name;
        EXPECT_EQ(create<SpriteBatch>(name), nullptr) << name;
    }
    EXPECT_EQ(create<Sprite>("missing.png"), nullptr);
    EXPECT_EQ(create<Sprite>(static_cast<SpriteFrame*>(nullptr)), nullptr);

    // The same name now holds a whole picture and has to load, so failures may not be cached.
    pack("cut.png", png);
    EXPECT_NE(textures().get("cut.png"), nullptr) << "a failure was remembered";
}

TEST_F(PictureFiles, texturesFromBytes)
{
    // Two bytes for each pixel, the low one first. The second pixel is 0xf800: all five red bits
    // are set and the alpha bit is clear, so its colour survives although it is invisible.
    const std::uint8_t whiteAndClearRed[] = {0xff, 0xff, 0x00, 0xf8};
    auto* texture = create<Texture>(whiteAndClearRed, sizeof whiteAndClearRed, PixelFormat::RGB5A1,
                                    2, 1, Size{1, 1});
    ASSERT_NE(texture, nullptr);
    EXPECT_EQ(pixelAt(texture->getImage(), 0, 0), (Pixel{255, 255, 255, 255}));
    EXPECT_EQ(pixelAt(texture->getImage(), 1, 0), (Pixel{255, 0, 0, 0}));
    EXPECT_EQ(texture->getContentSize(), (Size{1, 1})) << "smaller than its pixels";
    // Two pixels of four bytes need 8 bytes, and only 4 are there.
    EXPECT_EQ(create<Texture>(whiteAndClearRed, sizeof whiteAndClearRed, PixelFormat::RGBA8888, 2,
                              1, Size{2, 1}),
              nullptr)
        << "too few bytes";
}

// One sound frame and three bad ones: a size that is no usable number, a frame without a
// rectangle, and a text in place of a dictionary. Only the first may reach the table.
constexpr const char* sheet = R"(<plist version="1.0"><dict>
    <key>frames</key><dict>
        <key>whole.png</key><dict>
            <key>rect</key><string>{{2,4},{60,40}}</string>
            <key>offset</key><string>{0.5,-1}</string>
            <key>size</key><string>{64,64}</string>
            <key>rotated</key><true/>
        </dict>
        <key>damaged.png</key><dict><key>rect</key><string>{{2,4},{nan,1e30}}</string></dict>
        <key>empty.png</key><dict/>
        <key>text.png</key><string>no frame</string>
    </dict>
    <key>metadata</key><dict><key>textureFileName</key><string>sheet-hd.png</string></dict>
</dict></plist>)";

TEST_F(PictureFiles, aSheetIsReadInPointsWithoutItsPicture)
{
    view().setContentScaleFactor(2);
    pack("sheet-hd.plist", sheet);
    FrameTable table;
    ASSERT_TRUE(table.load(files().getFullPath("sheet-hd.plist")));
    EXPECT_EQ(table.getTextureFileName(), "sheet-hd.png");
    const SpriteFrame* frame = table.find("whole.png");
    ASSERT_NE(frame, nullptr);
    // The rectangle {{2,4},{60,40}} is halved by the factor 2. Rotation is only a flag: width and
    // height are not swapped.
    EXPECT_EQ(frame->getRect(), Rect(1, 2, 30, 20));
    EXPECT_EQ(frame->getOffset(), (Vec2{0.25f, -0.5f}));
    EXPECT_EQ(frame->getUntrimmedSize(), (Size{32, 32}));
    EXPECT_TRUE(frame->isRotated());
    // The picture named by the sheet was never packed; loading the table does not need it.
    EXPECT_EQ(frame->getTexture(), nullptr);
    EXPECT_EQ(table.getFrames().size(), 1u) << "damaged frames are left out";

    SpriteFrame* copy = frame->clone();
    copy->setTexture(textures().getWhite());
    EXPECT_EQ(frame->getTexture(), nullptr) << "a copy is independent of the table";

    pack("empty.plist", std::string());
    pack("garbage.plist", std::string("garbage"));
    pack("cut.plist", std::string(sheet).substr(0, 200));
    pack("other.plist",
         std::string("<plist><dict><key>a</key><integer>1</integer></dict></plist>"));
    // The table still holds a frame when the first of these is loaded, so a failed load must also
    // empty it.
    for (const char* file : {"missing", "empty", "garbage", "cut", "other"}) {
        testing::internal::CaptureStderr();
        EXPECT_FALSE(table.load(packagedFiles() + "/" + file + ".plist")) << file;
        EXPECT_TRUE(table.isEmpty()) << file;
        const std::string log = testing::internal::GetCapturedStderr();
        // A bad file is reported once, with a single line. The captured output has to be fetched
        // in each round before the next capture starts.
        EXPECT_EQ(std::ranges::count(log, '\n'), 1) << file << "\n" << log;
    }
}

}
