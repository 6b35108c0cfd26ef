#pragma once

#include <cstdint>
#include <filesystem>
#include <string_view>

namespace engine::Zip {

// Writes the files of an archive into a folder. False, with an error in the log, when it is
// damaged, when one of its names leads out of the folder, when the disk is full, or when there is
// more in it than `mostBytes`: a small archive can fill a phone.
bool Unpack(std::string_view archive, const std::filesystem::path& folder,
            std::int64_t mostBytes = 256 << 20);

// Whether that fails wherever it is tried: the archive itself is to blame.
bool IsDamaged(std::string_view archive, std::int64_t mostBytes = 256 << 20);

}  // namespace engine::Zip
