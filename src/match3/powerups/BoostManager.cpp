/*
 * Decides what a swap of two power-ups of one kind does. Two bombs become one: the dragged one
 * takes the other's cell, is given a joint explosion and joint energy, and goes off. Two rainbows
 * start a routine that runs on after the call and hits the board in a wave, holding matching and
 * animation busy until it ends. Without a component in main neither happens.
 */
#include "match3/powerups/BoostManager.h"

#include <algorithm>

#include "engine/base/Maths.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/powerups/Blast.h"
#include "match3/powerups/Bomb.h"
#include "match3/powerups/MixExplosion.h"

namespace match3 {

FIELDS(BoostManager, rainbowMixDelay)

bool BoostManager::MixPowerups(Chip& a, Chip& b) {
    if (!main) {
        return false;
    }
    Blast::TellActivation(a.GetSlot(), b.GetSlot());
    if (a.powerup != b.powerup) {
        return false;
    }
    if (a.powerup == Chip::PowerupType::Rainbow) {
        main->RainbowMixExposionRoutine(&a, &b).Start();
        return true;
    }
    Bomb* bombs[]{dynamic_cast<Bomb*>(&a), dynamic_cast<Bomb*>(&b)};
    if (bombs[0] && bombs[1]) {
        MixBombs(*bombs[0], *bombs[1]);
        return true;
    }
    return false;
}

void BoostManager::MixBombs(Bomb& a, Bomb& b) {
    // Only a goes off, and its explosion counts a alone, so b is counted here before it is hidden.
    b.CountForGoals();
    // Equal x means one column: radii 0 and 2 swapped there add one column to the blast, side by
    // side one row.
    auto swapped = a.X() == b.X() ? MixExplosion::Swapped::Upright : MixExplosion::Swapped::Across;
    auto explosion = std::make_shared<MixExplosion>(a.Radius, b.Radius, swapped);
    Slot* slot = b.GetSlot();
    slot->SetChip(&a);
    b.HideChip();
    EventManager::Notify(&IExplosionMapActivationEventHandler::OnExplosionMapActive, slot, slot,
                         explosion->GetExplosionMap());
    // Energy and explosion must be in place before Attack, which sets the bomb off for good.
    a.Energy = GetEnerge(a, b);
    a.SetExplosion(explosion);
    a.Attack(Chip::Notify::Yes);
}

int BoostManager::GetEnerge(const Bomb& a, const Bomb& b) {
    // Energies 2 and 2 with equal radii give the first factor times 4; 2 and 3 with different
    // radii give the second times 5. Halves go to the even number: 2.5 becomes 2.
    bool same = a.Radius == b.Radius;
    float energy =
        same ? Constants::SAME_BOMBS_EXPLOSION * static_cast<float>(2 * a.Energy)
             : Constants::DIFFERENT_BOMBS_EXPLOSION * static_cast<float>(a.Energy + b.Energy);
    return static_cast<int>(engine::RoundHalfEven(energy));
}

engine::Routine BoostManager::RainbowMixExposionRoutine(engine::Ref<Chip> a, engine::Ref<Chip> b) {
    constexpr float SecondsPerCell = 0.05f, SecondsToEnd = 0.3f;
    engine::Ref<Slot> slotA = a->GetSlot(), slotB = b->GetSlot();
    a->SetDestroing();
    b->SetDestroing();
    SessionAssistant::RaiseEventCount();
    BusyHold animate = SessionAssistant::animate.Take("two rainbows");
    BusyHold matching = SessionAssistant::matching.Take("two rainbows");
    Show::Sound(Constants::BombCrushSounds[3]);
    Show::Effect(Constants::RAINBOW_MIX_CRUSH_EFFECT, slotB->Object().WorldPosition());
    for (Slot* slot : {slotA.Get(), slotB.Get()}) {
        EventManager::Notify(&IJellyEventHandler::OnChipDestroy, slot);
    }
    co_await engine::Seconds(rainbowMixDelay);
    if (!slotA || !slotB) {
        co_return;  // the board is gone
    }

    // Whole division: x of 3 and 4 give 3. The centre only orders the visits; the delay is
    // measured from b's cell, so distance 4 means 0.2 seconds.
    const Cell centre{(slotA->x + slotB->x) / 2, (slotA->y + slotB->y) / 2};
    for (engine::Ref<Slot>& slot : Blast::NearestFirst(centre)) {
        int distance = Blast::Distance({slot->x - slotB->x, slot->y - slotB->y});
        Blast::HitLater(*slot, {}, SecondsPerCell * static_cast<float>(distance));
        Blast::TellActivation(slotB, slot);
    }
    if (a && b) {
        SessionAssistant::Collect(a->id, *a);
        SessionAssistant::Collect(b->id, *b);
        a->Object().Destroy();
        b->Object().Destroy();
    }
    // True tells of a mix of two; a single rainbow sends false.
    EventManager::Notify<IRainbowHandler>([&](auto& handler) { handler.OnRainbow(true, slotB); });
    co_await engine::Seconds(SecondsToEnd);
    for (Slot* slot : {slotA.Get(), slotB.Get()}) {
        if (slot) {
            EventManager::Notify(&IBlockDestroyEventHandler::OnBlockDestroy, slot);
        }
    }
}

}  // namespace match3
