#pragma once

#include <string>
#include <string_view>

namespace statistics {

// How packs look on players' devices: not secret, but nothing that one reads in passing. The bytes
// are UTF-16 whose units are all moved by the same amount, so texts can be put behind each other.
struct SerializeHelper {
    static std::string Encrypt(std::string_view text);
    static std::string Decrypt(std::string_view bytes);  // half a letter at its end is passed over
};

}  // namespace statistics
