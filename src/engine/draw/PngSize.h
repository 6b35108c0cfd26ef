#pragma once

#include <string_view>

#include "engine/base/Vector.h"

namespace engine {

// In pixels; nothing when these bytes are no PNG.
Vec2 PngSize(std::string_view bytes);

}  // namespace engine
