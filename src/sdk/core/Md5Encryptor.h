#pragma once

#include <string>
#include <string_view>

#include "engine/base/Crypto.h"

namespace sdk {

struct Md5Encryptor {
    // 32 lower-case digits.
    static std::string GetHash(std::string_view bytes) {
        return engine::Crypto::Hex(engine::Crypto::Md5(bytes));
    }
};

}  // namespace sdk
