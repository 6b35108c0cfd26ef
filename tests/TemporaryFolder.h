#pragma once

#include <stdlib.h>

#include <filesystem>
#include <string>
#include <system_error>

// An empty folder for one test, gone after it.
class TemporaryFolder {
public:
    TemporaryFolder() {
        std::string name = std::filesystem::temp_directory_path() / "velmora-XXXXXX";
        path = mkdtemp(name.data());
    }
    // A file may be renamed just then by somebody who still saves: that isn't the test's fault.
    ~TemporaryFolder() {
        std::error_code changed;
        do {
            std::filesystem::remove_all(path, changed);
        } while (changed == std::errc::no_such_file_or_directory);
    }
    TemporaryFolder(const TemporaryFolder&) = delete;

    std::filesystem::path operator/(const char* name) const { return path / name; }

    std::filesystem::path path;
};
