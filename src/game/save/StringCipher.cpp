#include "game/save/StringCipher.h"

#include <stdexcept>

#include "engine/base/Crypto.h"

namespace game {

namespace Crypto = engine::Crypto;

std::string StringCipher::Encrypt(std::string_view plainText, std::string_view passPhrase,
                                  std::string_view startVector) {
    auto bytes = Crypto::Encrypt(plainText, Crypto::KeyOfPassPhrase(passPhrase), startVector);
    if (!bytes) {
        throw std::invalid_argument("the start vector needs 16 letters");
    }
    return Crypto::ToBase64(*bytes);
}

std::optional<std::string> StringCipher::Decrypt(std::string_view cipherText,
                                                 std::string_view passPhrase,
                                                 std::string_view startVector) {
    auto bytes = Crypto::FromBase64(cipherText);
    return bytes ? Crypto::Decrypt(*bytes, Crypto::KeyOfPassPhrase(passPhrase), startVector)
                 : std::nullopt;
}

std::string StringCipher::ComputeHmac(std::string_view bytes, std::string_view key) {
    return Crypto::ToBase64(Crypto::HmacSha1(bytes, key));
}

}  // namespace game
