#include "game/save/StringCipher.h"

#include <stdexcept>

#include "engine/base/Crypto.h"

namespace game {

namespace Crypto = engine::Crypto;

// PBKDF1 gives 20 bytes; the other 12 are made the way that files and servers expect.
static std::string KeyOfPassPhrase(std::string_view passPhrase) {
    std::string digest(passPhrase);
    for (int i = 0; i < 99; ++i) {
        digest = Crypto::Sha1(digest);
    }
    return Crypto::Sha1(digest) + Crypto::Sha1("1" + digest).substr(0, 12);
}

std::string StringCipher::Encrypt(std::string_view plainText, std::string_view passPhrase,
                                  std::string_view startVector) {
    auto bytes = Crypto::Encrypt(plainText, KeyOfPassPhrase(passPhrase), startVector);
    if (!bytes) {
        throw std::invalid_argument("the start vector needs 16 letters");
    }
    return Crypto::ToBase64(*bytes);
}

std::optional<std::string> StringCipher::Decrypt(std::string_view cipherText,
                                                 std::string_view passPhrase,
                                                 std::string_view startVector) {
    auto bytes = Crypto::FromBase64(cipherText);
    return bytes ? Crypto::Decrypt(*bytes, KeyOfPassPhrase(passPhrase), startVector) : std::nullopt;
}

std::string StringCipher::ComputeHmac(std::string_view bytes, std::string_view key) {
    return Crypto::ToBase64(Crypto::HmacSha1(bytes, key));
}

}  // namespace game
