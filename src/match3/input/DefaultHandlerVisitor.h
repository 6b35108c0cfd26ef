#pragma once

#include "match3/input/ChosenCell.h"
#include "match3/input/ControlAssistant.h"

namespace match3 {

class Bomb;
class SwapRocket;

// Normal play: pieces are dragged, or tapped one after the other. Whatever else is tapped answers
// with a sound and a nod.
class DefaultHandlerVisitor : public engine::Component, public IHandlerVisitor {
    REFLECTED(engine::Component)

    static DefaultHandlerVisitor& GetInstance() {
        return ControlAssistant::Shared<DefaultHandlerVisitor>();
    }

    Slot* GetSelectedSlot() const { return selected.Get(); }
    void DeselectSelectedSlot() { selected.Forget(); }

    void OnDeactivate() override { DeselectSelectedSlot(); }
    void OnClick(engine::Component& item) override;
    void OnSwap(engine::Component& item, Side side) override;

private:
    void Tap(engine::Component& item, std::string_view sound = "TapTiles");
    void TapBomb(Bomb& bomb);
    void TapRocket(SwapRocket& rocket);

    ChosenCell selected;
};

}  // namespace match3
