#include "levelscreen/lessons/FUEStep.h"

#include <algorithm>

#include "levelscreen/hud/HUDController.h"
#include "levelscreen/input/ControlAssistant.h"
#include "levelscreen/lessons/UIMatch3FUEWindow.h"
#include "levelscreen/view/FieldCamera.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"
#include "match3/powerups/Bomb.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

using engine::Rect;
using engine::Ref;
using engine::Vec2;
using match3::SessionAssistant;
using match3::Slot;

// --- places

static Rect PlaceNow(const Slot& slot) {
    const engine::Camera& camera = FieldCamera::Instance()->Camera();
    const Vec2 half = Vec2(match3::Board::slotOffset, match3::Board::slotOffset) / 2;
    Vec2 middle = slot.Object().WorldPosition().Flat();
    Vec2 low = camera.ToScreen(middle - half);
    Vec2 high = camera.ToScreen(middle + half);
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

ui::PlaceOnScreen PlaceOf(const Slot& slot) {
    return [seen = Ref<const Slot>(&slot), last = std::optional<Rect>()]() mutable {
        if (seen && FieldCamera::HasInstance()) {
            last = PlaceNow(*seen);
        }
        return last;
    };
}

static Rect Around(Rect one, Rect other) {
    Vec2 low{std::min(one.x, other.x), std::min(one.y, other.y)};
    Vec2 high{std::max(one.Max().x, other.Max().x), std::max(one.Max().y, other.Max().y)};
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

ui::PlaceOnScreen PlaceOf(const std::vector<Slot*>& slots) {
    std::vector<ui::PlaceOnScreen> places;
    for (const Slot* slot : slots) {
        places.push_back(PlaceOf(*slot));
    }
    return [places = std::move(places)] {
        std::optional<Rect> all;
        for (const ui::PlaceOnScreen& place : places) {
            if (std::optional<Rect> one = place()) {
                all = all ? Around(*all, *one) : one;
            }
        }
        return all;
    };
}

// --- what is kept and given back

FUEStep::FUEStep() {
    TakeTheBoard();
}

FUEStep::~FUEStep() {
    if (shown && popup && popup->IsWindowVisible()) {
        popup->CloseWindow();
    }
    for (const std::function<void()>& change : undo) {
        change();
    }
    AllowTheBoard(Buttons::Free);
    playsOn = false;
}

void FUEStep::TakeTheBoard() {
    playsOn = false;
    AllowTouches({});
    AllowSwapsAmong({});
    buttons = HUDController::HoldButtons();
}

void FUEStep::AllowTheBoard(Buttons left) {
    playsOn = true;
    if (ControlAssistant::HasMain()) {
        ControlAssistant::Main().mayTouch = nullptr;
        AllowAnySwap();
    }
    match3::Bomb::LockDoubleTapForBomb = false;
    board.Release();
    if (left == Buttons::Free) {
        buttons.Release();
    }
}

template <class Item>
static bool IsAmong(const std::vector<Ref<Item>>& items, const Item* item) {
    return item && std::ranges::any_of(items, [&](const Ref<Item>& one) { return one == item; });
}

// Before a level there is no board yet.
static bool HasBoard() {
    return ControlAssistant::HasMain();
}

void FUEStep::AllowTouches(Slots slots) {
    if (!HasBoard()) {
        return;
    }
    ControlAssistant::Main().mayTouch = [slots = std::move(slots)](const Slot& slot) {
        return IsAmong(slots, const_cast<Slot*>(&slot));
    };
}

void FUEStep::AllowSwapsAmong(Slots slots) {
    if (!HasBoard()) {
        return;
    }
    match3::AnimationAssistant::Main().SwapChecker = [slots = std::move(slots)](
                                                         match3::Chip& one, match3::Chip& other) {
        return IsAmong(slots, one.GetSlot()) && IsAmong(slots, other.GetSlot());
    };
}

void FUEStep::AllowAnySwap() {
    match3::AnimationAssistant::Main().SwapChecker = nullptr;
}

void FUEStep::HoldBoard() {
    board = SessionAssistant::matching.Take("tutorial");
}

void FUEStep::HoldBombs() {
    match3::Bomb::LockDoubleTapForBomb = true;
}

// --- what is shown

UIMatch3FUEWindow* FUEStep::Open() {
    if (!shown) {
        popup = ui::Window<UIMatch3FUEWindow>();
        shown = true;
        if (popup) {
            popup->Begin();
        }
    }
    return popup;
}

void FUEStep::ShowPopup(const FUEBaseStepData& data, Vec2 place) {
    if (UIMatch3FUEWindow* window = Open()) {
        window->ShowPopup(data, place);
    }
}

void FUEStep::ShowPopup(const FUEBaseStepData& data) {
    constexpr Vec2 Usual{-510, 210};
    ShowPopup(data, data.popupShownPositions.empty() ? Usual : data.popupShownPositions[0]);
}

void FUEStep::ShowMask(const FUEBaseStepData& data, ui::PlaceOnScreen place) {
    if (UIMatch3FUEWindow* window = Open()) {
        window->mask->Show(data.maskProperties, std::move(place));
    }
}

void FUEStep::ShowAdditionalItems(const FUEBaseStepData& data, ui::PlaceOnScreen at,
                                  ui::PlaceOnScreen to) {
    if (UIMatch3FUEWindow* window = Open()) {
        for (const engine::Template* item : data.additionalItems) {
            ui::AdditionalItem::CreateItem(*item, *window->root, at, to);
        }
    }
}

void FUEStep::Hide(float seconds) {
    if (shown && popup) {
        popup->End(seconds);
    }
}

bool FUEStep::WasClosed() const {
    return shown && popup && !popup->IsWindowVisible();
}

}  // namespace levelscreen
