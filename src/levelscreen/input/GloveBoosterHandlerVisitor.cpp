/*
 * Spends the glove on a swap that is asked for by two taps or by a drag. Both ways meet in
 * ApplyGloveBoost(), which looks at the neighbour and picks a plain move, the glove or a swap that
 * only pretends. For the glove, one routine handles the locks, the effect and the cost, and starts
 * a second one that moves the two chips and then exchanges them between their cells.
 */
#include "levelscreen/input/GloveBoosterHandlerVisitor.h"

#include "engine/scene/Time.h"
#include "match3/board/Constants.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/SlotForChip.h"
#include "match3/board/Touched.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/moves/SwapExtension.h"
#include "match3/pieces/Chip.h"
#include "match3/powerups/SwapRocket.h"

namespace levelscreen {

using engine::Ref;
using match3::AnimationAssistant;
using match3::Chip;
using match3::HeldLocks;
using match3::SessionAssistant;
using match3::Show;
using match3::Side;
using match3::Slot;
using match3::Touched;

FIELDS(GloveBoosterHandlerVisitor)

void GloveBoosterHandlerVisitor::OnClick(engine::Component& item) {
    Slot* slot = Touched::CellOf(item);
    if (!slot || IsSpared(item)) {
        return;
    }
    // If ApplyGloveBoost() turns the swap down at its first check, the first cell stays chosen and
    // another neighbour can be tapped.
    if (auto swap = selected.Tap(*slot, "")) {
        ApplyGloveBoost(swap->chip, swap->side);
    }
}

void GloveBoosterHandlerVisitor::OnSwap(engine::Component& item, Side side) {
    auto* chip = dynamic_cast<Chip*>(&item);
    if (chip && chip->GetSlot() && !Touched::IsOneOf<match3::SwapRocket>(item)) {
        ApplyGloveBoost(*chip, side);
        DeselectSelectedSlot();
    }
}

void GloveBoosterHandlerVisitor::ApplyGloveBoost(Chip& chip, Side side) {
    Slot& slot = *chip.GetSlot();
    if (!MayApply(slot) || !Touched::IsFree(slot)) {
        return;
    }
    Slot* neighbour = slot.GetNearSlot(side);
    // An open cell without a chip has nothing to trade, so this is a plain move and the glove
    // isn't spent.
    if (neighbour && match3::SwapUnlocked(*neighbour) && !neighbour->GetChip()) {
        AnimationAssistant::Main().SwapChipsHandler(chip, *neighbour, side);  // costs a move
    } else if (neighbour && Touched::IsFree(*neighbour)) {
        ApplyGloveBoosterRoutine(&chip, neighbour->GetChip(), side).Start();
    } else {
        AnimationAssistant::Main().FakeSwapHandler(chip, side);
    }
    DeselectSelectedSlot();
}

engine::Routine GloveBoosterHandlerVisitor::ApplyGloveBoosterRoutine(Ref<Chip> swapped,
                                                                     Ref<Chip> target, Side side) {
    constexpr double GloveEfffectDuration = 0.55, PostEfffectDuration = 0.8;
    match3::BusyHold input = SessionAssistant::inputLock.Take("glove");
    match3::BusyHold busy = SessionAssistant::animate.Take("glove");
    Begin();
    // Noted before the swap, because afterwards the chip belongs to another cell.
    const Ref<Slot> slot = swapped->GetSlot();
    const Ref<engine::SceneObject> glove = match3::ContentAssistant::GetItem(
        match3::Constants::GLOVE_BOOSTER_EFFECT, swapped->Object().Position(), &Object());
    co_await engine::Seconds(GloveEfffectDuration);
    if (swapped && target) {
        SessionAssistant::RaiseEventCount();
        SwapTwoItemRoutine(swapped, target, glove, side).Start();
    }
    // Must outlast the swap that runs beside it: 0.14 s of motion and 0.2 s of rest make about
    // 0.34 s, well under 0.8 s. If those grow, this has to grow too, or normal play returns before
    // the chips have their new cells.
    co_await engine::Seconds(PostEfffectDuration);
    if (slot) {
        Spend(slot);
    }
    if (glove) {
        glove->Destroy();
    }
    ReturnToNormalPlay();
    // animate is let go before the button is refreshed, while the input lock stays until the
    // routine ends.
    busy.Release();
    RefreshButton();
}

engine::Routine GloveBoosterHandlerVisitor::SwapTwoItemRoutine(Ref<Chip> swapped, Ref<Chip> target,
                                                               Ref<engine::SceneObject> glove,
                                                               Side side) {
    constexpr float SwapDuration = 0.14f;
    constexpr double Rest = 0.2;
    const Ref<match3::SlotForChip> a = swapped->parentSlot, b = target->parentSlot;
    // Both places are read before anything moves, since the loop works from the starting points.
    const engine::Vec3 placeA = a->Object().Position(), placeB = b->Object().Position();
    HeldLocks cellA(a->GetSlot(), match3::WaitChip), cellB(b->GetSlot(), match3::WaitChip);
    HeldLocks first(*swapped, match3::SwappingAnim | match3::SwappingState);
    HeldLocks second(*target, match3::SwappingAnim | match3::SwappingState);
    Show::Clip(*swapped, AnimationAssistant::GetSwapAnimation(side));
    Show::Clip(*target, AnimationAssistant::GetSwapAnimationOposite(side));
    Show::Effect(match3::Constants::SWAP_CHIP_EFFECT, swapped->Object().WorldPosition());
    for (float time = 0, part = 0; part < 1 && swapped && target;) {
        time += engine::Time::Delta();
        // Capped at 1, so the last pass puts each chip exactly on the other's place. With steps of
        // 0.05 s, part runs 0.36, 0.71, 1.
        part = std::min(time / SwapDuration, 1.f);
        swapped->Object().SetPosition(placeA + (placeB - placeA) * part);
        target->Object().SetPosition(placeB + (placeA - placeB) * part);
        if (glove) {
            glove->SetPosition(placeA + (placeB - placeA) * part);
        }
        co_await engine::NextStep();
    }
    co_await engine::Seconds(Rest);
    // The cells change hands only if both chips lived through the motion and the rest; otherwise
    // neither cell is touched.
    if (swapped && target) {
        swapped->movementID = SessionAssistant::GetMovementID();
        target->movementID = SessionAssistant::GetMovementID();
        b->SetChip(swapped);
        a->SetChip(target);
    }
}

}  // namespace levelscreen
