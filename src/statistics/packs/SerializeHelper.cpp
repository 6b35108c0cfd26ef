/*
 * Moves each UTF-16 unit by charOffset and stores it as two bytes, the low one first; Decrypt
 * reverses this.
 */
#include "statistics/packs/SerializeHelper.h"

#include "engine/base/Text.h"

namespace statistics {

static constexpr char16_t charOffset = 1789;

std::string SerializeHelper::Encrypt(std::string_view text) {
    std::string bytes;
    for (const char16_t unit : engine::ToUtf16(text)) {
        // 'A' is 65 and becomes 1854, or 0x073E, stored as 3E 07. Sums past 65535 wrap, and the
        // subtraction in Decrypt wraps them back.
        const auto moved = static_cast<char16_t>(unit + charOffset);
        bytes += static_cast<char>(moved & 0xFF);
        bytes += static_cast<char>(moved >> 8);
    }
    return bytes;
}

std::string SerializeHelper::Decrypt(std::string_view bytes) {
    std::u16string text;
    for (std::size_t i = 0; i + 1 < bytes.size(); i += 2) {
        // Without the unsigned casts, bytes from 0x80 up could be negative and spoil the other
        // half.
        const int moved =
            static_cast<unsigned char>(bytes[i]) | static_cast<unsigned char>(bytes[i + 1]) << 8;
        text += static_cast<char16_t>(moved - charOffset);
    }
    return engine::ToUtf8(text);
}

}  // namespace statistics
