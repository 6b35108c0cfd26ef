/*
 * Covers cells with honey where the level's `yogurt` is above zero, draws it as joined areas and
 * removes it when it is hit. Honey that comes or goes changes the edges of its neighbours, so
 * PlaceHoney and Attack both finish with UpdateNearHoney. Explosions and matches nearby end in
 * Attack, while a rocket only announces itself in OnDragonTarget; `isAttacked` keeps Attack from
 * announcing the same loss twice.
 */
#include "match3/covers/HoneyAbility.h"

#include "engine/base/Format.h"
#include "match3/board/ChipType.h"
#include "match3/board/Constants.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/CreationStep.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/covers/Area.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(HoneyAbility)

static bool HasHoney(const Slot& slot) {
    return slot.GetAbility<HoneyAbility>();
}

static const LayerSign honeySign('%', "honey over the cell", &CellData::yogurt,
                                 [](const Slot& slot) { return HasHoney(slot) ? 1 : 0; });

static void PlaceHoney(Slot& slot, const CellData& cell) {
    auto* honey = cell.yogurt > 0
                      ? ContentAssistant::GetItem<HoneyAbility>(Constants::HONEY_ABILITY)
                      : nullptr;
    if (honey) {
        // Set before the honey joins its slot, so that the first drawing of its borders doesn't
        // start the run.
        honey->init = true;
        slot.AddAbility(*honey);
        HoneyAbility::UpdateNearHoney(slot);
    }
}
static const CreationStep generateHoney(Creation::GenerateHoney, PlaceHoney);

void HoneyAbility::WhenCreated() {
    Cover::WhenCreated();
    EventManager::AddHandler(this);
}

void HoneyAbility::OnFocused() {
    UpdateBorder();
    GetSlot()->honey = true;
}

// --- looks

void HoneyAbility::UpdateBorder() {
    if (Slot* slot = GetSlot()) {
        Area::DrawBorders(*this, *slot, HasHoney);
        SetStartAnimaton();
    }
}

void HoneyAbility::UpdateNearHoney(const Slot& slot) {
    for (Side side : Utils::allSides) {
        Slot* beside = slot.GetNearSlot(side);
        if (auto* honey = beside ? beside->GetAbility<HoneyAbility>() : nullptr) {
            honey->UpdateBorder();
        }
    }
}

void HoneyAbility::SetStartAnimaton() {
    // If no side is found, `init` stays false and the next border update tries again. Once the
    // clip has started, later updates only redraw. GetSlot can't be null here, as UpdateBorder has
    // checked it.
    const char* side = init ? "" : Area::GetRandomSide(*GetSlot(), HasHoney);
    if (*side) {
        init = true;
        Show::Clip(*this, engine::Format("Runs{0}", side));
        Show::Effect(Constants::HONEY_DROP_EFFECT, GetSlot()->Object().WorldPosition());
    }
}

// --- hits

void HoneyAbility::OnDragonTarget(Slot* slot) {
    if (slot && slot == GetSlot() && !isAttacked) {
        EventManager::Notify(&IHoneyEventHandler::OnHoneyDestroy, *this,
                             Interact::Explosion::FireRocket);
        isAttacked = true;
    }
}

void HoneyAbility::Attack(Interact::Explosion explosion) {
    // Kept in a local, because the slot is still needed after Vanish.
    engine::Ref<Slot> slot = GetSlot();
    if (!slot) {
        return;
    }
    if (!isAttacked) {
        EventManager::Notify(&IHoneyEventHandler::OnHoneyDestroy, *this, explosion);
    }
    Show::Effect(Constants::HONEY_CRUSH_EFFECT, Object().WorldPosition());
    // Takes back the mark that OnFocused set.
    slot->honey = false;
    SessionAssistant::Collect(ChipType::Honey, *this, Constants::HONEY_COLLECT_EFFECT);
    Vanish();
    // Comes after Vanish, so that the neighbours draw their borders without this honey.
    UpdateNearHoney(*slot);
}

bool HoneyAbility::OnExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        Attack(explosion.type);
    }
    return true;
}

bool HoneyAbility::OnMatchNear(int nearId) {
    // A match of this one type leaves the honey alone; any other counts as a fire hit.
    if (nearId != static_cast<int>(ChipType::WhaleKiller)) {
        Attack(Interact::Explosion::Fire);
    }
    return true;
}

}  // namespace match3
