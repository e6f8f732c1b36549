/*
 * Computes MD5 digests and Base64 text. md5() sends each full block of 64 bytes through
 * digestBlock(), then the padded end, and four words of state carry the result from block to
 * block. The authorization header is base64() behind a fixed prefix.
 */
#include "base/Digest.h"

#include <array>
#include <bit>
#include <cmath>
#include <cstdint>

namespace {

using Words = std::array<std::uint32_t, 4>;

// Goes from the last byte to the first, so that the first ends up lowest: 01 02 00 00 gives 0x201.
// The text must hold four bytes.
std::uint32_t littleEndian(std::string_view bytes)
{
    std::uint32_t word = 0;
    for (int i = 3; i >= 0; --i)
        word = word << 8 | static_cast<unsigned char>(bytes[static_cast<std::size_t>(i)]);
    return word;
}

// The sine of 1 to 64 radians, without its sign and scaled to 32 bits; computed once, at the first
// call.
const std::array<std::uint32_t, 64>& sines()
{
    static const auto table = [] {
        std::array<std::uint32_t, 64> words{};
        for (std::size_t i = 0; i < words.size(); ++i)
            words[i] = static_cast<std::uint32_t>(std::abs(std::sin(i + 1.0)) * 0x1p32);
        return words;
    }();
    return table;
}

void digestBlock(Words& state, std::string_view block)
{
    constexpr int turns[4][4] = {{7, 12, 17, 22}, {5, 9, 14, 20}, {4, 11, 16, 23}, {6, 10, 15, 21}};
    auto [a, b, c, d] = state;
    for (std::uint32_t i = 0; i < 64; ++i) {
        const std::uint32_t round = i / 16;
        const std::uint32_t mixed[]
            = {(b & c) | (~b & d), (d & b) | (~d & c), b ^ c ^ d, c ^ (b | ~d)};
        // The word for this step, modulo 16: step 16 is in round 1 and takes 5 * 16 + 1 = 81,
        // which is word 1 at byte 4.
        const std::uint32_t places[] = {i, 5 * i + 1, 3 * i + 5, 7 * i};
        const std::uint32_t word = littleEndian(block.substr(places[round] % 16 * 4, 4));
        const std::uint32_t sum = a + mixed[round] + sines()[i] + word;
        a = d;
        d = c;
        c = b;
        b += std::rotl(sum, turns[round][i % 4]);
    }
    state = {state[0] + a, state[1] + b, state[2] + c, state[3] + d};
}

}

std::string md5(std::string_view bytes)
{
    Words state{0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476};
    std::string_view rest = bytes;
    for (; rest.size() >= 64; rest.remove_prefix(64))
        digestBlock(state, rest);

    // The end is marked, filled up with zeros and closed with the length in bits.
    std::string end(rest);
    end += '\x80';
    // Eight bytes of length must still fit. 55 left-over bytes make 56 with the mark and end in
    // one block; 56 make 57 and need a second.
    end.resize(end.size() > 56 ? 120 : 56);
    for (int shift = 0; shift < 64; shift += 8)
        end += static_cast<char>(std::uint64_t(bytes.size()) * 8 >> shift);
    for (std::size_t block = 0; block < end.size(); block += 64)
        digestBlock(state, std::string_view(end).substr(block));

    std::string digits;
    // Lowest byte first, but its high digit before its low one: 0x67452301 is written "01234567".
    for (const std::uint32_t word : state)
        for (const int shift : {4, 0, 12, 8, 20, 16, 28, 24})
            digits += "0123456789abcdef"[word >> shift & 15];
    return digits;
}

std::string base64(std::string_view bytes)
{
    constexpr char letters[] = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
    std::string text;
    for (; !bytes.empty(); bytes.remove_prefix(std::min<std::size_t>(3, bytes.size()))) {
        std::uint32_t group = 0;
        for (std::size_t i = 0; i < 3; ++i)
            group = group << 8 | (i < bytes.size() ? static_cast<unsigned char>(bytes[i]) : 0);
        // One byte fills two letters and two bytes fill three; "=" stands for the rest. "M"
        // becomes "TQ==".
        for (std::size_t i = 0; i < 4; ++i)
            text += i <= bytes.size() ? letters[group >> (18 - 6 * i) & 63] : '=';
    }
    return text;
}

std::string basicAuthorizationHeaderFor(std::string_view credential)
{
    return "Authorization: Basic " + base64(credential);
}
