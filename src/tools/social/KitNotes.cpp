#include "tools/social/KitNotes.h"

#include <filesystem>
#include <fstream>

#include "engine/base/Preferences.h"

namespace tools {

void KitNotes::Add(const std::string& kit, const std::string& line) {
    const std::filesystem::path folder = engine::Preferences::Folder();
    if (!folder.empty()) {
        std::error_code ignored;
        std::filesystem::create_directories(folder / "kits", ignored);
        std::ofstream(folder / "kits" / (kit + ".txt"), std::ios::app) << line << '\n';
    }
}

}  // namespace tools
