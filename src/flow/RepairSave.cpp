#include "flow/SceneLoader.h"
#include "game/GameSteps.h"
#include "game/save/RepairSaveManager.h"
#include "game/save/SaveGate.h"
#include "journal/quests/ParkRepair.h"

namespace flow {

static void RepairSave() {
    const SceneSettings* scene = SceneLoader::MainSceneSettings();
    story::QuestsDatabase* quests = scene ? scene->questsDatabase.Get() : nullptr;
    if (!quests) {
        return game::RepairSaveManager().RepairSave();
    }
    engine::Try("The park can't be repaired", [quests] { journal::ParkRepair(*quests).Repair(); });
    game::RepairSaveManager(quests->match3LevelCap).RepairSave();
}

static const game::StartStep repairSave(game::GameStart::RepairSave, [](game::Start why) {
    if (why == game::Start::NewScene || !game::SaveGate::IsClosed()) {
        RepairSave();
    }
});

}  // namespace flow
