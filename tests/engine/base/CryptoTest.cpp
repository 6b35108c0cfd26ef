#include "engine/base/Crypto.h"

#include <gtest/gtest.h>

namespace engine {

TEST(Crypto, DigestsAreThePublishedOnes) {
    EXPECT_EQ(Crypto::Hex(Crypto::Sha1("abc")), "a9993e364706816aba3e25717850c26c9cd0d89d");
    EXPECT_EQ(Crypto::Hex(Crypto::Md5("abc")), "900150983cd24fb0d6963f7d28e17f72");
    EXPECT_EQ(Crypto::Hex(Crypto::HmacSha1("what do ya want for nothing?", "Jefe")),
              "effcdf6ae5eb2fa2d27416d5f184df9c259a7c79");
    EXPECT_EQ(Crypto::Hex(Crypto::HmacSha1({}, {})), "fbdb1d1b18aa6c08324b7d64b71fb76370690e1d");
}

TEST(Crypto, Base64GoesBothWays) {
    std::pair<std::string, std::string> cases[] = {
        {"", ""}, {"f", "Zg=="}, {"fo", "Zm8="}, {"foo", "Zm9v"}, {"\xFB\xFF\xFE", "+//+"}};
    for (const auto& [bytes, text] : cases) {
        EXPECT_EQ(Crypto::ToBase64(bytes), text);
        EXPECT_EQ(Crypto::FromBase64(text), bytes);
    }
    EXPECT_EQ(Crypto::FromBase64(" Zm\r\n9v\n"), "foo");
    for (const char* wrong : {"Zg", "Zg=", "Z===", "Zg==Zg==", "Zm9-", "===="}) {
        EXPECT_EQ(Crypto::FromBase64(wrong), std::nullopt) << wrong;
    }
}

TEST(Crypto, EncryptsAsPublishedAndBack) {
    const std::string key(32, 'k');
    const std::string start(16, 's');
    // openssl enc -aes-256-cbc -K 6b... -iv 73...
    EXPECT_EQ(Crypto::ToBase64(*Crypto::Encrypt("hello", key, start)), "WQaSUyqe2NriMeNiaFAcpw==");
    for (std::size_t size : {0, 15, 16, 17, 5000}) {
        std::string text(size, 'x');
        auto hidden = Crypto::Encrypt(text, key, start);
        ASSERT_TRUE(hidden);
        EXPECT_EQ(hidden->size(), size / 16 * 16 + 16);
        EXPECT_EQ(Crypto::Decrypt(*hidden, key, start), text);
        EXPECT_NE(Crypto::Decrypt(*hidden, std::string(32, 'w'), start), text);
        hidden->pop_back();
        EXPECT_EQ(Crypto::Decrypt(*hidden, key, start), std::nullopt);
    }
    EXPECT_EQ(Crypto::Encrypt("x", "short key", start), std::nullopt);
}

}  // namespace engine
