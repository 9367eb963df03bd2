/*
 * Checks that Base64 and gzip give back what they were given, and that they refuse damaged input
 * with an empty result instead of a partial one.
 */
#include "engine/system/Base64.h"
#include "engine/system/Gzip.h"

#include <gtest/gtest.h>

namespace
{
TEST(Base64, WritesBytesAsLettersAndBack)
{
    // One, two and three bytes cover each length of padding, and the fourth case needs both plus
    // and slash.
    const std::pair<std::string, std::string> cases[] = {{"", ""},
                                                         {"f", "Zg=="},
                                                         {"fo", "Zm8="},
                                                         {"foo", "Zm9v"},
                                                         {"\xfb\xff\xfe", "+//+"},
                                                         {std::string(2, '\0'), "AAA="}};
    for (const auto& [bytes, text] : cases)
    {
        EXPECT_EQ(Base64::Encode(bytes), text);
        EXPECT_EQ(Base64::Decode(text), bytes);
    }
}

TEST(Base64, RefusesWhatNobodyEncoded)
{
    // "Zh==" has stray bits after its one byte. Ignoring them would decode it to "f", whose
    // encoding is "Zg==".
    for (const char* text : {"Z", "Zg=", "Zg", "Zh==", "Zm9=", "Z===", "====", "Zm9v\n", "Zm 9", "Zg==Zg==", "Zm_v"})
        EXPECT_EQ(Base64::Decode(text), std::nullopt) << text;
}

TEST(Gzip, RoundTrips)
{
    for (const std::size_t size : {0, 1, 65536, 300'000})
    {
        std::string bytes(size, '\0');
        for (std::size_t i = 0; i < size; i++) bytes[i] = static_cast<char>(i * i >> 7);
        EXPECT_EQ(Gzip::Uncompress(Gzip::Compress(bytes).value()), bytes);
        // Equal input has to give equal bytes, so no time may get into the header.
        EXPECT_EQ(Gzip::Compress(bytes), Gzip::Compress(bytes));
    }
}

TEST(Gzip, RefusesBrokenBytesAndBombs)
{
    const std::string packed = Gzip::Compress(std::string(1'000'000, 'a')).value();
    // The limit itself is allowed, one byte less is not.
    EXPECT_TRUE(Gzip::Uncompress(packed, 1'000'000));
    EXPECT_FALSE(Gzip::Uncompress(packed, 999'999));

    std::string changed = packed;
    // Gzip ends with four bytes of checksum and four of length, so the sixth from the end is in
    // the checksum.
    changed[changed.size() - 6] ^= 1; // in the checksum
    for (const std::string& broken :
         {changed, packed.substr(0, packed.size() - 1), packed + "x", std::string("plain"), std::string()})
        EXPECT_FALSE(Gzip::Uncompress(broken));
}
} // namespace
