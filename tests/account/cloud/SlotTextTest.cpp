/*
 * Checks the text form of a cloud slot, which is an image zipped twice, written as Base64 and
 * optionally escaped to letters and digits.
 */
#include "SceneTest.h"
#include "account/cloud/ZQRemoteStorage.h"
#include "account/cloud/ZQZip.h"

using SlotTextTest = SceneTest;

TEST_F(SlotTextTest, TheEscapeKeepsToLettersAndDigits)
{
    EXPECT_EQ(ZQRemoteStorage::Encode("ABA=+/"), "ZQEXAABAAABACAD");
    // After the prefix, A starts a pair: AA is A, AB is =, AC is + and AD is /. An unknown pair
    // such as A1 gives just A. Text without the prefix comes back unchanged.
    const std::pair<const char*, const char*> cases[] = {{"ZQEXAABAAABACAD", "ABA=+/"},
                                                         {"ZQEX", ""},
                                                         {"ZQEXbA", "bA"},
                                                         {"ZQEXAZ", "A"},
                                                         {"ZQEXA1b", "Ab"},
                                                         {"AB==", "AB=="}};
    for (const auto& [text, decoded] : cases) EXPECT_EQ(ZQRemoteStorage::Decode(text), decoded);
}

TEST_F(SlotTextTest, ASlotFromAnotherEncoderIsRead)
{
    // printf 'two crepes' | gzip -n | gzip -n | base64
    const auto image = ZQRemoteStorage::GetZipBytes("H4sIAAAAAAAAA5Pv5mAAA2ZtzfPhHnpeuh66bAyxZYmnuIDiANVru1IeAAAA");
    ASSERT_TRUE(image);
    EXPECT_EQ(std::string(image->begin(), image->end()), "two crepes");
    EXPECT_EQ(ZQRemoteStorage::GetZipBytes(ZQRemoteStorage::GetZipString(*image).value()), image);
}

TEST_F(SlotTextTest, WhatIsNoSlotGivesNothingAndOneError)
{
    const std::string slot = ZQRemoteStorage::GetZipString(std::vector<std::uint8_t>(2000, 7)).value();
    const auto pack = [](const std::string& bytes) { return Gzip::Compress(bytes).value(); };
    // Zeros pack into very little, so only unpacking shows that the image is one byte over the
    // limit.
    const std::string bomb = Base64::Encode(pack(pack(std::string(ZQZip::LargestImage + 1, '\0'))));
    for (const std::string& text : {std::string(), std::string("ZQEX*"), slot.substr(0, slot.size() - 12), bomb,
                                    Base64::Encode(pack("zipped once"))})
    {
        EXPECT_FALSE(ZQRemoteStorage::GetZipBytes(text)) << text.substr(0, 20);
        // Emptying the log here makes each text answer for its own single error.
        EXPECT_EQ(std::exchange(logged, {}).size(), 1);
    }
}
