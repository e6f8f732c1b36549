/*
 * Each generator gets a reel built from symbol counts and orders its strip, which is compared
 * letter by letter. The exact strips hold the engine, the number of draws and their order in
 * place, so a harmless-looking change to a generator fails here. Generators keep their engine
 * between reels, so the order of the calls within a test matters. The later tests cover strips
 * that random laying can't finish or that no order can satisfy.
 */
#include "slot/engine/ReelSortAlgorithm.h"

#include "Machine.h"

#include <gtest/gtest.h>

namespace {

// Place i holds the count of symbol i + 1: two A, two B, five C and so on, thirty symbols in
// total.
const std::vector<int> large{2, 2, 5, 6, 7, 8};
const std::vector<int> small{3, 1, 5, 5, 5, 9};

// The generator is taken by reference, since each call moves its engine on and the next expected
// strip depends on that.
std::string sorted(ReelSortAlgorithm& generator, const std::vector<int>& counts)
{
    Reel reel;
    mkReel(reel, counts);
    reel.sort(generator);
    return lettersOf(reel);
}

// A dot becomes symbol 0, so ".AB" is the set {0, 1, 2}.
std::set<std::uint8_t> symbols(const std::string& letters)
{
    std::set<std::uint8_t> ids;
    for (const char c : letters)
        ids.insert(letter(c));
    return ids;
}

// The strips were worked out from the drawing rules by another program.
TEST(ReelSortAlgorithm, TheSameSeedLaysTheSameStripsEverywhere)
{
    RandomReelSortAlgorithm shuffle;
    shuffle.setSeed(1);
    EXPECT_EQ(sorted(shuffle, {1, 1, 1, 1, 1, 1, 1, 1}), "FEGDHCBA");

    // The engine runs on from reel to reel.
    CustomizableNoRepeatRandomReelSortAlgorithm plain(3);
    // A and B now keep their distance from one another as well as from themselves; with 3, the
    // same symbol comes back after three places at the earliest.
    plain.addConstraint(symbols(".AB"));
    EXPECT_EQ(sorted(plain, large), "DEFBCDECFDCEFDEFBEFACFDCEDFEAF");
    EXPECT_EQ(sorted(plain, small), "EAFECFEDFCEFADFCBFCDAFDCFEDF");
    CustomizableNoRepeatRandomReelSortAlgorithm seeded(3);
    seeded.setSeed(77);
    EXPECT_EQ(sorted(seeded, large), "FEDFCDFBCAFCEDFECFEDFEDFECBEAD");

    // The listed symbols may stand next to themselves, while the others still keep their distance.
    StackedNoRepeatRandomReelSortAlgorithm stacked(3, symbols("ABF"));
    EXPECT_EQ(sorted(stacked, {9, 8, 5, 6, 5, 1}), "DBBEAAAAACBBDECAABFBAADECDECDBBECD");
    EXPECT_EQ(sorted(stacked, {4, 2, 7, 6, 5, 4}), "CFFAADEFFCDEBBCDECDECAADECDEC");
    StackedNoRepeatRandomReelSortAlgorithm chunked(3, symbols("AB"));
    // Nine A make stacks of 5 and 4, the one left over joining a stack, and eight B make two
    // stacks of 4.
    chunked.setChunkSize(4);
    EXPECT_EQ(sorted(chunked, {9, 8, 5, 6, 5, 1}), "DEAAAAACBBBBDECAAAADECDEBBBBCDFEDC");
    StickyStackedNoRepeatRandomReelSortAlgorithm sticky(3, symbols("AB"));
    EXPECT_EQ(sorted(sticky, {7, 1, 5, 6, 5, 4}), "DECDFEDABAAAAAACFEDCFEDCFEDC");
    IntersperseNoRepeatRandomReelSortAlgorithm spread(3, symbols("AB"));
    EXPECT_EQ(sorted(spread, {3, 4, 5, 6, 5, 4}), "DECDFEABDBABCBAFEDCFEDCFEDC");
}

TEST(ReelSortAlgorithm, AStripThatDefeatsTheDiceIsLaidWithoutThem)
{
    CustomizableNoRepeatRandomReelSortAlgorithm generator(3);
    generator.setSeed(5);
    testing::internal::CaptureStdout();
    // An order that keeps the distance exists, but the random attempts don't find it. The message
    // must appear once, and the deterministic sort lays the strip.
    EXPECT_EQ(sorted(generator, {4, 4, 4, 1}), "CBACBACBADCBA");
    EXPECT_EQ(testing::internal::GetCapturedStdout(),
              "FAIL: sorting reels randomly. Using deterministic sort.\n");
    EXPECT_EQ(sorted(generator, large), "FEDFEDFECFEDFCEFDCFEDCBAFEDCBA")
        << "the next reel goes on from where the engine is";

    // The strip grows from five symbols to seven: B is repeated to part the four A.
    ReelSortAlgorithm::Strip strip{1, 1, 1, 1, 2};
    NoRepeatRandomReelSortAlgorithm(2).deterministic_sort(strip);
    EXPECT_EQ(lettersOf(strip), "ABABABA");
}

// Strips that no order can satisfy must still come to an end.
TEST(ReelSortAlgorithm, ImpossibleStripsAreLaidAsWellAsTheyCanBe)
{
    // The output is caught to keep the log quiet and isn't compared.
    testing::internal::CaptureStdout();
    StackedNoRepeatRandomReelSortAlgorithm noPlace(3, symbols("F"));
    // Where just the size is checked, what counts is that the sort ends and loses no symbol.
    EXPECT_EQ(sorted(noPlace, {2, 2, 2, 2, 2, 8}).size(), 18u);
    StackedNoRepeatRandomReelSortAlgorithm onlyStacks(3, symbols("AB"));
    EXPECT_EQ(sorted(onlyStacks, {3, 3}).size(), 6u);
    NoRepeatRandomReelSortAlgorithm tooFew(3);
    EXPECT_EQ(sorted(tooFew, {2, 2}), "BABA");
    EXPECT_EQ(sorted(tooFew, {5, 1}), "ABAAAA") << "the rare symbol must stay rare";
    EXPECT_EQ(sorted(tooFew, {20, 2}).size(), 22u);
    EXPECT_EQ(sorted(tooFew, {3}), "AAA");
    EXPECT_EQ(sorted(tooFew, {}), "");
    // A keeps B and C out, which don't keep A out.
    CustomizableNoRepeatRandomReelSortAlgorithm quarrel(3);
    quarrel.addConstraint(symbols("AB"));
    quarrel.addConstraint(symbols("AC"));
    quarrel.addConstraint(symbols("BCD"));
    // The counts add up to 12; the strip may be longer, since symbols can be repeated to fill
    // gaps.
    EXPECT_GE(sorted(quarrel, {9, 1, 1, 1}).size(), 12u);
    testing::internal::GetCapturedStdout();
}

}
