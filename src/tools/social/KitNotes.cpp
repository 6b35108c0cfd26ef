#include "tools/social/KitNotes.h"

#include <filesystem>
#include <fstream>
#include <memory>

#include "engine/base/BeginAnew.h"
#include "engine/base/Files.h"
#include "engine/base/Preferences.h"
#include "engine/base/Worker.h"

namespace tools {

namespace fs = std::filesystem;

static fs::path FileOf(const std::string& kit) {
    return engine::Preferences::Folder() / "kits" / (kit + ".txt");
}

// No kit holds up the game, and neither does the disk.
static std::unique_ptr<engine::Worker> writer;
static const engine::BeginAnew endWriting([] { writer.reset(); });

static engine::Worker& Writer() {
    writer = writer ? std::move(writer) : std::make_unique<engine::Worker>();
    return *writer;
}

void KitNotes::Add(const std::string& kit, const std::string& line) {
    if (engine::Preferences::Folder().empty()) {
        return;
    }
    Writer().Do([file = FileOf(kit), line] {
        std::error_code ignored;
        fs::create_directories(file.parent_path(), ignored);
        std::ofstream(file, std::ios::app) << line << '\n';
    });
}

std::string KitNotes::Read(const std::string& kit) {
    Writer().Finish();
    return engine::Files::Read(FileOf(kit)).value_or("");
}

}  // namespace tools
