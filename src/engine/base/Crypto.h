#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace engine {

// Bytes go in and come out as strings.
namespace Crypto {

std::string Sha1(std::string_view bytes);
std::string Md5(std::string_view bytes);
std::string HmacSha1(std::string_view bytes, std::string_view key);

// 32 digits that nobody can guess.
std::string NewSecret();

// Two lower-case digits for each byte.
std::string Hex(std::string_view bytes);

std::string ToBase64(std::string_view bytes);
// Null when it isn't Base64. Blanks and line breaks don't count.
std::optional<std::string> FromBase64(std::string_view text);

// AES-256 in CBC mode with PKCS#7 padding. The key has 32 bytes, the start vector 16; null with
// others, and for what was encrypted with another key (nearly always: make sure of what it says).
std::optional<std::string> Encrypt(std::string_view bytes, std::string_view key,
                                   std::string_view start);
std::optional<std::string> Decrypt(std::string_view bytes, std::string_view key,
                                   std::string_view start);

// The 32 bytes of a key, from a text that a person has chosen.
std::string KeyOfPassPhrase(std::string_view passPhrase);

}  // namespace Crypto

}  // namespace engine
