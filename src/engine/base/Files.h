#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

enum class FileAccess { Everyone, OwnerOnly };

namespace Files {

// Null when the file can't be read.
std::optional<std::string> Read(const std::filesystem::path& file);

// Whole or not at all, also when the machine stops in the middle: a temporary file beside it,
// flushed to the disk, takes its place. False, with an error in the log, when it can't be written;
// the old file then stays. Makes missing folders.
bool Write(const std::filesystem::path& file, std::string_view text,
           FileAccess access = FileAccess::Everyone);

// What is left of writes to it that were cut short. Call it before anybody writes.
void RemoveUnfinished(const std::filesystem::path& file);

// A path from outside, of an archive or a server, that leads nowhere but further down.
bool StaysBelow(const std::filesystem::path& path);

// Every file below a folder that ends so, in order of their names.
std::vector<std::filesystem::path> List(const std::filesystem::path& folder,
                                        std::string_view ending);

}  // namespace Files

}  // namespace engine
