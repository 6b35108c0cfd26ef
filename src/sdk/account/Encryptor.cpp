#include "sdk/account/Encryptor.h"

#include <stdexcept>

#include "engine/base/Crypto.h"

namespace sdk {

Encryptor::Encryptor(std::string_view passPhrase, std::string initVector)
    : _keyBytes(engine::Crypto::KeyOfPassPhrase(passPhrase)),
      _initVectorBytes(std::move(initVector)) {}

std::string Encryptor::Encrypt(std::string_view text) const {
    const auto bytes = engine::Crypto::Encrypt(text, _keyBytes, _initVectorBytes);
    if (!bytes) {
        throw std::invalid_argument("the start vector needs 16 letters");
    }
    return *bytes;
}

std::optional<std::string> Encryptor::Decrypt(std::string_view bytes) const {
    return engine::Crypto::Decrypt(bytes, _keyBytes, _initVectorBytes);
}

}  // namespace sdk
