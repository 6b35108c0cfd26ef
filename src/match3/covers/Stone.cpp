#include "match3/covers/Stone.h"

#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(Stone)

static const LayerSign stoneSign(
    '@', "stone, in levels",
    [](CellData& cell, int level) {
        cell.blockFull = cell.rock = true;
        cell.boxLevel = level;
    },
    [](const CellData& cell) { return cell.rock ? cell.boxLevel : 0; },
    [](const Slot& slot) {
        auto* stone = dynamic_cast<const Stone*>(slot.Get(Layer::Block));
        return stone ? stone->level : 0;
    });

bool Stone::ProcessMatchNear(int) {
    if (level > 1) {
        return false;
    }
    TryCrush();
    return true;
}

void Stone::TryCrush() {
    if (level < 1) {
        return;
    }
    Show::Effect(Constants::STONE_CRUSH_EFFECT, Object().WorldPosition());
    Show::Sound(Constants::STONE_CRUSH_SOUND);
    --level;
    if (level > 0) {
        ShowLevel();
        return;
    }
    destroying = true;
    engine::Ref<Slot> cell = slot;
    FreeCell();
    cell->gravity = true;
    if (SessionAssistant::Collect(ChipType::Stone, *this, Constants::STONE_COLLECT_EFFECT)) {
        Object().Destroy();
    } else {
        FadeOut().Start();
    }
    EventManager::Notify(&IBlockDestroyEventHandler::OnBlockDestroy, cell);
}

engine::Routine Stone::FadeOut() {
    co_await engine::Seconds(Show::Clip(*this, Constants::STONE_CRUSH_ANIM));
    Object().Destroy();
}

}  // namespace match3
