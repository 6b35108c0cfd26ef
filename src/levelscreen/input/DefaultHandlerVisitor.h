#pragma once

#include "levelscreen/input/ChosenCell.h"
#include "levelscreen/input/ControlAssistant.h"

namespace match3 {
class Bomb;
class SwapRocket;
}  // namespace match3

namespace levelscreen {

// Normal play: pieces are dragged, or tapped one after the other. Whatever else is tapped answers
// with a sound and a nod.
class DefaultHandlerVisitor : public engine::Component, public match3::IHandlerVisitor {
    REFLECTED(engine::Component)

    static DefaultHandlerVisitor& GetInstance() {
        return ControlAssistant::Shared<DefaultHandlerVisitor>();
    }

    match3::Slot* GetSelectedSlot() const { return selected.Get(); }
    void DeselectSelectedSlot() { selected.Forget(); }

    void OnDeactivate() override { DeselectSelectedSlot(); }
    void OnClick(engine::Component& item) override;
    void OnSwap(engine::Component& item, match3::Side side) override;

private:
    void Tap(engine::Component& item, std::string_view sound = "TapTiles");
    void TapBomb(match3::Bomb& bomb);
    void TapRocket(match3::SwapRocket& rocket);

    ChosenCell selected;
};

}  // namespace levelscreen
