#pragma once

#include <filesystem>

#include "engine/base/Files.h"
#include "engine/base/Json.h"

namespace engine {

// Named values in a text file: what the preferences and the protected store have in common.
struct ValueFile {
    FileAccess access = FileAccess::Everyone;
    std::filesystem::path file;  // none: the values last as long as the program
    Json values;

    // A damaged file is put aside under another name, and reported.
    void Open(const std::filesystem::path& file);
    bool Write() const;
};

}  // namespace engine
