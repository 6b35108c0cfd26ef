#pragma once

#include <filesystem>
#include <string_view>

namespace engine::Zip {

// Writes the files of an archive into a folder. False, with an error in the log, when it is
// damaged, when one of its names leads out of the folder, or when the disk is full.
bool Unpack(std::string_view archive, const std::filesystem::path& folder);

}  // namespace engine::Zip
