#include "match3/covers/Jelly.h"

#include <algorithm>

#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/CreationStep.h"
#include "match3/board/Show.h"
#include "match3/covers/LayOn.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"

namespace match3 {

FIELDS(Jelly, level, sprites)

static const LayerSign jellySign('~', "jelly below the piece, in layers", &CellData::leaf,
                                 [](const Slot& slot) {
                                     return slot.Get<Jelly>() ? slot.Get<Jelly>()->level : 0;
                                 });

Jelly* Jelly::Lay(Slot& slot, int level) {
    auto* jelly = LayOn<Jelly>(slot, Constants::JELLY);
    if (jelly) {
        jelly->level = level;
        jelly->Initialize();
    }
    return jelly;
}

static void PlaceJelly(Slot& slot, const CellData& cell) {
    if (cell.leaf > 0) {
        Jelly::Lay(slot, cell.leaf);
    }
}
static const CreationStep generateJelly(Creation::GenerateJelly, PlaceJelly);

void Jelly::WhenCreated() {
    Immovable::WhenCreated();
    EventManager::AddHandler(this);
}

void Jelly::Initialize() {
    ShowLevel();
}

void Jelly::ShowLevel() const {
    BoardArt::ShowLevel(*this, sprites, std::min(level, static_cast<int>(sprites.size())));
}

void Jelly::OnChipDestroy(Slot* targetSlot) {
    const Chip* chip = targetSlot && targetSlot == slot ? GetChip() : nullptr;
    if (chip && !chip->sparesJelly) {
        JellyCrush().Start();
    }
}

bool Jelly::ProcessExplodeIn(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        JellyCrush().Start();
    }
    return true;
}

Jelly::Crush Jelly::GetCrush() const {
    return {Constants::GRASS_CRUSH_SOUND, Constants::GRASS_CRUSH_SOUND, "", ChipType::Grass};
}

// The level doesn't end before the last layer has counted.
engine::Routine Jelly::JellyCrush() {
    if (level <= 0) {
        co_return;
    }
    const Crush crush = GetCrush();
    engine::Vec3 place = Object().WorldPosition();
    Show::Effect(level == 1 ? Constants::JELLY_CRUSH_EFFECT : Constants::JELLY_L1_CRUSH_EFFECT,
                 place);
    --level;
    if (level > 0) {
        ShowLevel();
        Show::Sound(crush.crackSound);
        co_return;
    }
    BusyHold busy = SessionAssistant::processing.Take("breaking layer");
    Show::Sound(crush.breakSound);
    if (!crush.breakEffect.empty()) {
        Show::Effect(crush.breakEffect, place);
    }
    co_await engine::Seconds(Show::Clip(*this, Constants::STONE_CRUSH_ANIM));
    SessionAssistant::Collect(crush.goal, *this);
    Object().Destroy();
}

}  // namespace match3
