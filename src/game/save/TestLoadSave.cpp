#include "game/save/TestLoadSave.h"

#include "engine/base/Log.h"
#include "engine/data/Content.h"
#include "engine/scene/World.h"

namespace game {

FIELDS(TestLoadSave, templateButton)

void TestLoadSave::WhenEnabled() {
    if (!templateButton || std::exchange(_isInitialize, true)) {
        return;
    }
    int number = 0;
    for (const std::filesystem::path file : engine::Content::List(".json")) {
        if (file.parent_path() != "Saves") {
            continue;
        }
        engine::Log::Info("{0},{1}", number++, file.stem().native());
        engine::World::Current().Clone(*templateButton, templateButton->Parent());
        // Awaits TestLoadSaveButton: SetSave(file) on the copy, which shows the name.
    }
}

}  // namespace game
