/*
 * Collects the texts and lettered pictures below a node as Words, with boxes in common
 * coordinates, and judges them: overlaps among pairs, and for labels also line height, leftover
 * keys, untranslated English and missing letters. faultOf() looks at one label alone. The public
 * expectReadable() functions gather the words of a table or tip, pass them to the shared check and
 * test the bounds themselves.
 */
#include "tests/support/Reading.h"

#include "slot/machine/paytable/ZDPayTableDialog.h"
#include "stage/device/Language.h"
#include "stage/device/View.h"
#include "stage/drawing/Texture.h"
#include "stage/nodes/Sprite.h"
#include "stage/text/Fonts.h"
#include "stage/text/Label.h"
#include "ui/HotTip.h"
#include "ui/Layout.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>
#include <functional>
#include <gtest/gtest.h>
#include <limits>
#include <optional>
#include <regex>

namespace {

// Without a showsAt of its own, a text counts as filling its whole box. The label belongs to its
// node, which must outlive the Words.
struct Words {
    std::string text;
    stage::Rect box;
    const stage::Label* label = nullptr; // null for a picture
    std::function<bool(stage::Vec2)> showsAt = [](stage::Vec2) { return true; };
};

// Labels are higher than their letters.
Words wordsIn(const stage::Label& label)
{
    const stage::Rect box = label.getBoundingBox();
    // A box 20 high keeps its middle 14, with 3 cut off above and below.
    const float margin = 0.15f * box.size.height;
    return {label.getString(),
            {box.minX(), box.minY() + margin, box.size.width, box.size.height - 2 * margin},
            &label};
}

// Only letters are that wide.
std::optional<Words> wordsIn(const stage::Sprite& picture)
{
    const stage::SpriteFrame* const frame = picture.getSpriteFrame();
    const stage::Rect part = frame->getRect();
    // A part of 60 x 20 is taken, one of 30 x 20 isn't. Rotated frames are left out because the
    // pixel lookup below reckons with an upright part.
    if (!frame->getTexture() || frame->isRotated() || part.size.width < 2 * part.size.height)
        return {};
    // The lower left corner of the trimmed part within the untrimmed picture: for 100 x 40, a part
    // of 80 x 20 and an offset of (5, 0) it is (50 + 5 - 40, 20 - 10), or (15, 10).
    const stage::Vec2 corner = stage::Rect({}, frame->getUntrimmedSize()).center()
        + frame->getOffset() - stage::Rect({}, part.size).center();
    // Takes a place in the parent's coordinates. It is called after this function has ended, so it
    // holds copies, apart from the frame, which must still exist then.
    const auto isOpaque = [=, toPicture = picture.getNodeToParentTransform().inverse(),
                           scale = stage::view().getContentScaleFactor()](stage::Vec2 place) {
        const stage::Vec2 inPart = toPicture.apply(place) - corner;
        // Texture rows count downwards, node heights upwards.
        const stage::Vec2 pixel
            = stage::Vec2(part.minX() + inPart.x, part.maxY() - inPart.y) * scale;
        return frame->getTexture()->alphaAt(static_cast<int>(pixel.x), static_cast<int>(pixel.y))
            > 128;
    };
    return Words{frame->getName(), picture.getNodeToParentTransform().apply({corner, part.size}),
                 nullptr, isOpaque};
}

// All labels, and the pictures that are no part of something else.
void collectWords(const stage::Node& parent, const stage::Transform& toTop, bool isTop,
                  std::vector<Words>& all)
{
    for (const auto& child : parent.getChildren()) {
        // A node that is hidden or moving is passed over with all below it.
        if (!child->isVisible() || child->getRunningActionCount() > 0)
            continue;
        // The search doesn't go on below labels or pictures. Pictures count only at the top, where
        // their parent's coordinates are already the common ones.
        if (const auto* label = dynamic_cast<const stage::Label*>(child.get())) {
            all.push_back(wordsIn(*label));
            all.back().box = toTop.apply(all.back().box);
        } else if (const auto* picture = dynamic_cast<const stage::Sprite*>(child.get()); !picture)
            collectWords(*child, toTop * child->getNodeToParentTransform(), false, all);
        else if (const auto words = isTop ? wordsIn(*picture) : std::nullopt)
            all.push_back(*words);
    }
}

// Outlines may touch, and one picture may be the stroke about the other.
bool lieOnEachOther(const Words& a, const Words& b)
{
    constexpr float tolerated = 0.15f;
    if (a.box.center().distanceTo(b.box.center()) < 2)
        return false;
    float lowest = std::numeric_limits<float>::max();
    float highest = std::numeric_limits<float>::lowest();
    // Walks the common part of both boxes in steps of one point. As y only grows, the latest hit
    // is the highest.
    for (float y = std::max(a.box.minY(), b.box.minY()); y < std::min(a.box.maxY(), b.box.maxY());
         ++y)
        for (float x = std::max(a.box.minX(), b.box.minX());
             x < std::min(a.box.maxX(), b.box.maxX()); ++x)
            if (a.showsAt({x, y}) && b.showsAt({x, y})) {
                lowest = std::min(lowest, y);
                highest = y;
            }
    // Only the height of the shared area counts: for texts 20 and 10 high it must exceed 1.5.
    // Without a shared point the difference is hugely negative, which gives false.
    return highest - lowest > tolerated * std::min(a.box.size.height, b.box.size.height);
}

std::vector<std::string> overlapsAmong(const std::vector<Words>& all)
{
    std::vector<std::string> faults;
    for (std::size_t i = 0; i < all.size(); ++i)
        for (std::size_t j = 0; j < i; ++j)
            if (lieOnEachOther(all[i], all[j]))
                faults.push_back("\"" + all[j].text + "\" and \"" + all[i].text
                                 + "\" lie on each other");
    return faults;
}

void expectReadable(const std::vector<Words>& all)
{
    constexpr Length smallestLine{.tablet = 12, .phone = 6};
    for (const Words& words : all) {
        // Pictures take part in the overlap check only.
        if (!words.label || words.box.isEmpty())
            continue;
        EXPECT_EQ(faultOf(*words.label), "");
        // Two lines in a box 14 high come to 7 each.
        const auto lines = static_cast<float>(1 + std::ranges::count(words.text, '\n'));
        EXPECT_GE(words.box.size.height / lines, smallestLine) << words.text << " is too small";
    }
    for (const std::string& overlap : overlapsAmong(all))
        ADD_FAILURE() << overlap;
}

bool holds(const stage::Rect& box, const stage::Rect& content)
{
    return box.contains(content.origin) && box.contains({content.maxX(), content.maxY()});
}

// The only picture of a tip that is stretched.
stage::Rect bubbleIn(const stage::Node& node, const stage::Transform& toTip)
{
    for (const auto& child : node.getChildren()) {
        const auto* picture = dynamic_cast<const stage::Sprite*>(child.get());
        if (picture && picture->isNineSlice())
            return toTip.apply(picture->getBoundingBox());
        // An empty box means that this branch has no bubble, so the next child is tried.
        const stage::Rect found = bubbleIn(*child, toTip * child->getNodeToParentTransform());
        if (!found.isEmpty())
            return found;
    }
    return {};
}

}

namespace {

// Apart from names, in a language of other letters; displays know plain capitals only.
bool isEnglishOnly(const stage::Label& label)
{
    using enum stage::Language;
    // One letter stands for each script: a font without it can't show the language, so English may
    // pass there. Languages not listed are never faulted.
    static const std::map<stage::Language, char32_t> letters{
        {Russian, U'О'}, {Chinese, U'金'}, {Korean, U'이'}, {Japanese, U'金'}};
    static const std::regex names("Zumora|Rewards|Dovel|Pellwyn|Facebook|Google|Amazon|Apple"
                                  "|GRAND|MAJOR|MINOR|MINI|WILD|[^ ]+[@/][^ ]+",
                                  std::regex::icase);
    // Shorter remains pass: "Facebook OK" loses the name and leaves two letters.
    static const std::regex word("[A-Za-z]{3}");
    const auto own = letters.find(stage::getDeviceLanguage());
    const std::string& text = label.getString();
    // A single letter above 0x400, where Cyrillic begins and the Asian scripts lie further up, is
    // enough to count as translated.
    if (own == letters.end() || !label.getFont() || !label.getFont()->defines(own->second)
        || std::ranges::any_of(stage::decodeUtf8(text),
                               [](char32_t letter) { return letter > 0x400; }))
        return false;
    return std::regex_search(std::regex_replace(text, names, ""), word);
}

}

void speak(const std::string& language)
{
    stage::setDeviceLanguage(language);
    // Texts cached in the former language could otherwise be handed out again.
    purgeLocalizedStringCache();
}

std::string faultOf(const stage::Label& label)
{
    // Finds pieces such as "A_b", "%d" or "%1$d", and any bar; "100%" passes.
    static const std::regex raw(R"([A-Z0-9]_[A-Za-z0-9]|%[0-9$.l]*[dsif@]|\|)");
    const std::string& text = label.getString();
    if (text.find_first_of("_%|") != text.npos && std::regex_search(text, raw))
        return "A key without a text, or a place that isn't filled: \"" + text + "\"";
    if (isEnglishOnly(label))
        return "English in another language: \"" + text + "\"";
    // Spaces and control characters such as line breaks need no glyph.
    for (const char32_t letter : stage::decodeUtf8(text))
        if (letter > ' ' && label.getFont() && !label.getFont()->defines(letter))
            return "The font of \"" + text + "\" has no '" + stage::encodeUtf8({letter}) + "'";
    return {};
}

std::vector<std::string> overlapsOn(const stage::Node& shown)
{
    std::vector<Words> all;
    collectWords(shown, {}, true, all);
    return overlapsAmong(all);
}

void expectReadable(const ZDPayTableDialog& table)
{
    std::vector<Words> all;
    for (const auto& row : table.getRows()) {
        std::vector<Words> words;
        // World coordinates let the words of different rows be compared. With false, pictures are
        // left out.
        collectWords(*row, row->getNodeToWorldTransform(), false, words);
        EXPECT_TRUE(row->getChildren().empty() || holds(table.getBox(), row->getBoundingBoxOfAll()))
            << "a row leaves the pay table: " << (words.empty() ? "" : words.front().text);
        all.insert(all.end(), words.begin(), words.end());
    }
    expectReadable(all);
}

void expectReadable(const HotTip& tip)
{
    std::vector<Words> all;
    collectWords(tip, {}, true, all);
    expectReadable(all);
    // Bubble and words are both in the tip's own coordinates.
    const stage::Rect bubble = bubbleIn(tip, {});
    for (const Words& words : all)
        EXPECT_TRUE(!words.label || holds(bubble, words.box))
            << '"' << words.text << "\" leaves its bubble";
}
