#pragma once

#include <vector>

#include "levelscreen/lessons/FUEStepData.h"
#include "match3/board/BusyCounter.h"
#include "ui/highlight/PlaceOnScreen.h"

namespace match3 {
class Slot;
}  // namespace match3

namespace levelscreen {

class UIMatch3FUEWindow;

// Where a cell is seen. Once it is gone, where it was.
ui::PlaceOnScreen PlaceOf(const match3::Slot& slot);
ui::PlaceOnScreen PlaceOf(const std::vector<match3::Slot*>& slots);  // around all of them

// What a step of a tutorial keeps from the player, and what it shows him. When the step ends,
// however it ends, all of that is undone. At first it keeps everything: no cell can be touched,
// nothing swapped, no button pressed, and no hint comes.
class FUEStep {
public:
    FUEStep();
    FUEStep(const FUEStep&) = delete;
    ~FUEStep();

    using Slots = std::vector<engine::Ref<match3::Slot>>;

    // --- what it leaves to him

    enum class Buttons { Held, Free };
    void AllowTheBoard(Buttons buttons);  // he plays on
    void TakeTheBoard();                  // ... until now
    void AllowTouches(Slots slots);
    void AllowSwapsAmong(Slots slots);
    void AllowAnySwap();
    void HoldBoard();  // nothing falls and nothing matches
    void HoldBombs();  // a tap sets none off
    // Whatever else has to be undone.
    void Undo(std::function<void()> change) { undo.push_back(std::move(change)); }

    // A step is under way, but the player plays on.
    static bool LeavesTheBoard() { return playsOn; }

    // --- what it shows him

    void ShowPopup(const FUEBaseStepData& data, engine::Vec2 place);
    void ShowPopup(const FUEBaseStepData& data);
    void ShowMask(const FUEBaseStepData& data, ui::PlaceOnScreen place);
    void ShowAdditionalItems(const FUEBaseStepData& data, ui::PlaceOnScreen at,
                             ui::PlaceOnScreen to = nullptr);
    void Hide(float seconds);
    bool IsShown() const { return shown; }
    bool WasClosed() const;  // somebody has closed what it showed

    // --- what it is about

    engine::Ref<match3::Slot> centerSlot;
    engine::Ref<match3::Slot> nearSlot;

private:
    UIMatch3FUEWindow* Open();

    engine::Ref<UIMatch3FUEWindow> popup;
    bool shown = false;
    std::vector<std::function<void()>> undo;
    static inline bool playsOn = false;
    match3::BusyHold buttons;
    match3::BusyHold board;
};

}  // namespace levelscreen
