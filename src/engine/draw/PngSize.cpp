#include "engine/draw/PngSize.h"

namespace engine {

// Width and height stand at fixed places, highest byte first.
Vec2 PngSize(std::string_view bytes) {
    auto number = [&](std::size_t at) {
        unsigned value = 0;
        for (char byte : bytes.substr(at, 4)) {
            value = value << 8 | static_cast<unsigned char>(byte);
        }
        return static_cast<float>(value);
    };
    const bool isPng = bytes.starts_with("\x89PNG") && bytes.size() >= 24;
    return isPng ? Vec2{number(16), number(20)} : Vec2();
}

}  // namespace engine
