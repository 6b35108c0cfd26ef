#include "engine/base/Crypto.h"

#include <openssl/evp.h>
#include <openssl/hmac.h>
#include <openssl/rand.h>

#include <array>
#include <climits>
#include <memory>
#include <stdexcept>

namespace engine {

namespace {

const unsigned char* Bytes(std::string_view text) {
    return reinterpret_cast<const unsigned char*>(text.data());
}
unsigned char* Bytes(std::string& text) {
    return reinterpret_cast<unsigned char*>(text.data());
}

std::string Digest(std::string_view bytes, const EVP_MD* kind) {
    std::string digest(EVP_MD_get_size(kind), '\0');
    EVP_Digest(bytes.data(), bytes.size(), Bytes(digest), nullptr, kind, nullptr);
    return digest;
}

enum class CipherWay { Decrypt, Encrypt };

std::optional<std::string> RunCipher(std::string_view bytes, std::string_view key,
                                     std::string_view start, CipherWay way) {
    constexpr int Block = 16;
    if (key.size() != 32 || start.size() != Block || bytes.size() > INT_MAX - Block) {
        return std::nullopt;
    }
    std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> cipher(EVP_CIPHER_CTX_new(),
                                                                           EVP_CIPHER_CTX_free);
    std::string result(bytes.size() + Block, '\0');
    int length = 0;
    int rest = 0;
    if (!EVP_CipherInit_ex(cipher.get(), EVP_aes_256_cbc(), nullptr, Bytes(key), Bytes(start),
                           static_cast<int>(way)) ||
        !EVP_CipherUpdate(cipher.get(), Bytes(result), &length, Bytes(bytes),
                          static_cast<int>(bytes.size())) ||
        !EVP_CipherFinal_ex(cipher.get(), Bytes(result) + length, &rest)) {
        return std::nullopt;
    }
    result.resize(length + rest);
    return result;
}

constexpr std::string_view Base64Letters =
    "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";

constexpr std::array<signed char, 256> Base64Values = [] {
    std::array<signed char, 256> values;
    values.fill(-1);
    for (int i = 0; i < 64; i++) {
        values[static_cast<unsigned char>(Base64Letters[i])] = static_cast<signed char>(i);
    }
    return values;
}();

}  // namespace

std::string Crypto::Sha1(std::string_view bytes) {
    return Digest(bytes, EVP_sha1());
}
std::string Crypto::Md5(std::string_view bytes) {
    return Digest(bytes, EVP_md5());
}

std::string Crypto::HmacSha1(std::string_view bytes, std::string_view key) {
    // An empty view may point nowhere, which the library refuses as a key.
    const char* keyStart = key.empty() ? "" : key.data();
    std::string digest(20, '\0');
    HMAC(EVP_sha1(), keyStart, static_cast<int>(key.size()), Bytes(bytes), bytes.size(),
         Bytes(digest), nullptr);
    return digest;
}

std::string Crypto::NewSecret() {
    std::array<char, 16> bytes;
    if (RAND_bytes(reinterpret_cast<unsigned char*>(bytes.data()), bytes.size()) != 1) {
        throw std::runtime_error("this machine has no random numbers to offer");
    }
    return Hex({bytes.data(), bytes.size()});
}

std::string Crypto::Hex(std::string_view bytes) {
    std::string text;
    for (unsigned char byte : bytes) {
        text += "0123456789abcdef"[byte >> 4];
        text += "0123456789abcdef"[byte & 15];
    }
    return text;
}

std::string Crypto::ToBase64(std::string_view bytes) {
    std::string text;
    text.reserve((bytes.size() + 2) / 3 * 4);
    unsigned held = 0;
    int bits = 0;
    for (unsigned char byte : bytes) {
        held = held << 8 | byte;
        for (bits += 8; bits >= 6; bits -= 6) {
            text += Base64Letters[held >> (bits - 6) & 63];
        }
    }
    if (bits > 0) {
        text += Base64Letters[held << (6 - bits) & 63];
    }
    text.resize((text.size() + 3) / 4 * 4, '=');
    return text;
}

std::optional<std::string> Crypto::FromBase64(std::string_view text) {
    std::string bytes;
    bytes.reserve(text.size() / 4 * 3);
    unsigned held = 0;
    int letters = 0;
    int padding = 0;
    for (unsigned char letter : text) {
        if (letter == ' ' || (letter >= '\t' && letter <= '\r')) {
            continue;
        }
        letters++;
        if (letter == '=') {
            padding++;
            continue;
        }
        int value = Base64Values[letter];
        if (value < 0 || padding > 0) {
            return std::nullopt;
        }
        held = held << 6 | value;
        if (letters % 4 != 1) {
            bytes += static_cast<char>(held >> (6 - 2 * ((letters - 1) % 4)));
        }
    }
    return letters % 4 == 0 && padding <= 2 ? std::optional(std::move(bytes)) : std::nullopt;
}

std::optional<std::string> Crypto::Encrypt(std::string_view bytes, std::string_view key,
                                           std::string_view start) {
    return RunCipher(bytes, key, start, CipherWay::Encrypt);
}

std::optional<std::string> Crypto::Decrypt(std::string_view bytes, std::string_view key,
                                           std::string_view start) {
    return RunCipher(bytes, key, start, CipherWay::Decrypt);
}

// PBKDF1 gives 20 bytes; the other 12 are made the way that files and servers expect.
std::string Crypto::KeyOfPassPhrase(std::string_view passPhrase) {
    std::string digest(passPhrase);
    for (int i = 0; i < 99; ++i) {
        digest = Sha1(digest);
    }
    return Sha1(digest) + Sha1("1" + digest).substr(0, 12);
}

}  // namespace engine
