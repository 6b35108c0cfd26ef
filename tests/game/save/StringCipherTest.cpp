#include "game/save/StringCipher.h"

#include <gmock/gmock.h>

namespace game {

constexpr const char* Phrase = "ab1cd2ef3gh4ij5k";
constexpr const char* Vector = "0123456789abcdef";

// The texts were encrypted by other programs.
TEST(StringCipher, ReadsAndWritesWhatOthersDo) {
    const char* cases[][2] = {
        {"", "oWSNLt8xds78GYjxheU4cQ=="},
        {"abc", "VHWB4eTaprDJepxz12u1eg=="},
        {R"({"Coins":300,"name":"Аня"})", "7IshI22hObot7knjVJFyRB+b4fuYlvA4YxYo3Pu3AaM="}};
    for (auto [plain, cipher] : cases) {
        EXPECT_EQ(StringCipher::Encrypt(plain, Phrase, Vector), cipher);
        EXPECT_EQ(StringCipher::Decrypt(cipher, Phrase, Vector), plain);
    }
    EXPECT_EQ(StringCipher::ComputeHmac("body", "key"), "cLv2gZ0QN6qUyn5/U3y+ol/kkoM=");
}

TEST(StringCipher, TakesTextsOfAnySizeAndRefusesOthers) {
    std::string large;
    while (large.size() < 1'000'000) {
        large += "Рысь 猫 ";
    }
    std::string cipher = StringCipher::Encrypt(large, Phrase, Vector);
    EXPECT_EQ(StringCipher::Decrypt(cipher, Phrase, Vector), large);
    EXPECT_NE(StringCipher::Decrypt(cipher, "another7phrase89", Vector), large);
    EXPECT_EQ(StringCipher::Decrypt("no Base64!", Phrase, Vector), std::nullopt);
    EXPECT_EQ(StringCipher::Decrypt(cipher.substr(0, 40), Phrase, Vector), std::nullopt);
}

}  // namespace game
