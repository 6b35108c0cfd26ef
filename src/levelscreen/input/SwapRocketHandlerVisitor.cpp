#include "levelscreen/input/SwapRocketHandlerVisitor.h"

#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/Touched.h"
#include "match3/covers/PlaidAbility.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/powerups/SwapRocket.h"

namespace levelscreen {

using match3::Side;
using match3::Slot;
using match3::SwapRocket;
using match3::Touched;

FIELDS(SwapRocketHandlerVisitor)

SwapRocketHandlerVisitor& SwapRocketHandlerVisitor::GetInstance(SwapRocket& rocket) {
    auto& shared = ControlAssistant::Shared<SwapRocketHandlerVisitor>();
    shared._selectedRocket = &rocket;
    return shared;
}

void SwapRocketHandlerVisitor::OnActivate() {
    lit = _selectedRocket->GetSlot();
    lit->ShowSelection();
    match3::Show::Sound(match3::Constants::TILES_TAP_SOUND);
}

void SwapRocketHandlerVisitor::OnDeactivate() {
    if (lit) {
        lit->HideSelection();
    }
    lit = nullptr;
    _selectedRocket = nullptr;
}

void SwapRocketHandlerVisitor::OnClick(engine::Component& item) {
    if (auto* rocket = dynamic_cast<SwapRocket*>(&item)) {
        TapRocket(*rocket);
    } else if (Slot* slot = Touched::CellOf(item);
               slot && !Touched::IsOneOf<match3::PlaidAbility>(item)) {
        TapCell(*slot);
    }
}

// Another rocket is chosen in place of this one.
void SwapRocketHandlerVisitor::TapRocket(SwapRocket& rocket) {
    if (&rocket == _selectedRocket || !rocket.GetSlot() || !Touched::IsFree(*rocket.GetSlot())) {
        ControlAssistant::Main().BeginNormalPlay();
        return;
    }
    OnDeactivate();
    _selectedRocket = &rocket;
    OnActivate();
}

static Side LineTo(const Slot& target, const Slot& from) {
    if (target.y == from.y) {
        return target.x < from.x ? Side::Left : Side::Right;
    }
    if (target.x == from.x) {
        return target.y < from.y ? Side::Bottom : Side::Top;
    }
    return Side::Null;
}

void SwapRocketHandlerVisitor::TapCell(Slot& slot) {
    if (!_selectedRocket || !_selectedRocket->GetSlot() ||
        !Touched::IsFree(*_selectedRocket->GetSlot())) {
        return;
    }
    Side side = LineTo(slot, *_selectedRocket->GetSlot());
    if (side == Side::Null) {
        match3::Show::Effect(match3::Constants::POKE_CHIP_EFFECT, slot.Object().WorldPosition());
    } else {
        _selectedRocket->Activate(side);
    }
    ControlAssistant::Main().BeginNormalPlay();
}

void SwapRocketHandlerVisitor::OnSwap(engine::Component& item, Side side) {
    auto* chip = dynamic_cast<match3::Chip*>(&item);
    if (!chip) {
        return;
    }
    if (auto* rocket = dynamic_cast<SwapRocket*>(chip)) {
        rocket->Activate(side);
    } else if (chip->GetSlot()) {
        match3::AnimationAssistant::Main().SwapChipTo(*chip, side);
    }
    ControlAssistant::Main().BeginNormalPlay();
}

}  // namespace levelscreen
