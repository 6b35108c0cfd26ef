#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace game {

// AES-256 under a pass phrase, as Base64. The phrase and the start vector of 16 letters must be the
// ones that the text was encrypted with.
struct StringCipher {
    static std::string Encrypt(std::string_view plainText, std::string_view passPhrase,
                               std::string_view startVector);
    // Null for what isn't such a text. Another pass phrase is noticed nearly always.
    static std::optional<std::string> Decrypt(std::string_view cipherText,
                                              std::string_view passPhrase,
                                              std::string_view startVector);

    // Signs requests: Base64 too.
    static std::string ComputeHmac(std::string_view bytes, std::string_view key);
};

}  // namespace game
