/*
 * Checks which typed texts validateEmail takes as an address, and that it returns the cleaned
 * address or an empty string. White space is dropped before judging, even between quotes.
 */
#include "game/ZumoraGame.h"

#include <gtest/gtest.h>

TEST(Email, OnlyAnAddressIsTaken)
{
    // The last 12 letters give way to "@example.com", which has 12 itself, so the length stays as
    // asked.
    const auto ofLength = [](std::size_t length) {
        return std::string(length, 'a').replace(length - 12, 12, "@example.com");
    };
    const struct {
        std::string typed;
        std::string address;
    } cases[] = {
        {" ann. lee@ex-ample.com\n", "ann.lee@ex-ample.com"},
        {"\"odd, but fine\"@example.com", "\"odd,butfine\"@example.com"},
        {"ann@[192.168.1.1]", "ann@[192.168.1.1]"},
        {"ann@192.168.1.1", ""},
        {"ann@localhost", ""},
        {"ann@example.c", ""},
        {"ann..lee@example.com", ""},
        {"ann@lee@example.com", ""},
        {"@example.com", ""},
        {"", ""},
        {ofLength(254), ofLength(254)},
        {ofLength(255), ""},
        {std::string(1'000'000, 'a'), ""},
    };
    for (const auto& test : cases)
        EXPECT_EQ(ZumoraGame::validateEmail(test.typed), test.address) << test.typed.substr(0, 80);
}
