#pragma once

#include <filesystem>
#include <string>

#include "engine/base/Vector.h"

namespace engine {

// A picture that came from elsewhere, as "friends:12" for instance, in place of what had that name:
// whoever shows it by its name shows the new one.
void PutPicture(const std::string& name, const std::filesystem::path& file, Vec2 size);

}  // namespace engine
