#pragma once

#include <stdlib.h>

#include <filesystem>
#include <string>

// An empty folder for one test, gone after it.
class TemporaryFolder {
public:
    TemporaryFolder() {
        std::string name = std::filesystem::temp_directory_path() / "velmora-XXXXXX";
        path = mkdtemp(name.data());
    }
    ~TemporaryFolder() { std::filesystem::remove_all(path); }
    TemporaryFolder(const TemporaryFolder&) = delete;

    std::filesystem::path operator/(const char* name) const { return path / name; }

    std::filesystem::path path;
};
