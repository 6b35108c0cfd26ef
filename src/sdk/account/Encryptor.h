#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace sdk {

// AES-256 under a pass phrase, with the same start vector each time.
class Encryptor {
public:
    Encryptor(std::string_view passPhrase, std::string initVector);  // of 16 letters

    std::string Encrypt(std::string_view text) const;
    std::optional<std::string> Decrypt(std::string_view bytes) const;  // null: it isn't ours

private:
    std::string _keyBytes;
    std::string _initVectorBytes;
};

}  // namespace sdk
