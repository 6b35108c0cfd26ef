/*
 * Gathers a level's statistics in data. StartLevel empties it and notes which level is played, the
 * event handlers add to it while Counts allows, and EndSession takes the object off the event
 * list.
 */
#include "match3/tasks/TrackCollectTaskLogic.h"

#include <algorithm>

#include "match3/levels/LevelLogic.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"
#include "match3/powerups/MixExplosion.h"

namespace match3 {

FIELDS(TrackCollectTaskLogic)

static const TaskLogicStep track(TaskLogic::Track, [](SessionAssistant& session) {
    session.AddTaskLogic<TrackCollectTaskLogic>();
});

// False once the level is finished, so what breaks after that is not counted.
static bool Counts() {
    const LevelLogic* logic = SessionAssistant::Logic();
    return logic && !logic->IsFinished();
}

// Only what is in the list already is counted.
template <class Key>
static void CountOne(std::map<Key, int>& counts, const Key& key) {
    if (auto found = counts.find(key); found != counts.end()) {
        ++found->second;
    }
}

void TrackCollectTaskLogic::StartLevel() {
    data = {};
    const game::PlayedLevel& level = SessionAssistant::Level();
    const settings::LevelBalanceGroup* line =
        LevelLoadController::GetBalanceGroupByTypeAndKey(level.type, level.key);
    // A level without a balance group is noted with type id 0.
    data.levelTypeId = line ? line->typeId : 0;
    data.levelId = level.number;
}

void TrackCollectTaskLogic::EndSession() {
    EventManager::RemoveHandler(this);
}

void TrackCollectTaskLogic::OnBomb(int, const IExplosion& explosion, Slot*) {
    auto* mix = dynamic_cast<const MixExplosion*>(&explosion);
    if (mix && Counts()) {
        auto [a, b] = mix->GetExplosionRadius();
        // The smaller radius goes first, so mixes of 3 with 1 and of 1 with 3 both count under (1,
        // 3).
        CountOne(data.mixBomb, std::pair(std::min(a, b), std::max(a, b)));
    }
}

void TrackCollectTaskLogic::OnRainbow(bool isMix, Slot*) {
    if (isMix && Counts()) {
        ++data.rainbowsMixed;
    }
}

void TrackCollectTaskLogic::OnDestroyed(Chip& chip) {
    if (Counts()) {
        // The id is offered to both lists; one that neither holds is dropped.
        CountOne(data.tilesCollected, chip.id);
        CountOne(data.bombsCollected, chip.id);
    }
}

}  // namespace match3
