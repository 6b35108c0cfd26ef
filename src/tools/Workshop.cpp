#include "tools/Workshop.h"

#include <stdexcept>

#include "core/util/Settings.h"
#include "engine/data/Content.h"
#include "settings/GameSettings.h"

namespace tools {

void Workshop::AddBundle() {
    const auto folder = engine::Content::DefaultRoot().parent_path() / "workshop";
    if (!std::filesystem::is_directory(folder)) {
        throw std::runtime_error("This build of the game has no workshop.");
    }
    engine::Content::AddBundle(folder);
}

void Workshop::Open() {
    core::Settings::Get<settings::GameSettings>().testFunctionality = true;
}

}  // namespace tools
