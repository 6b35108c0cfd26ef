#pragma once

#include "match3/input/ControlAssistant.h"

namespace match3 {

class SwapRocket;

// A rocket was tapped and is lit: the next tap in its row or column lets it fly there.
class SwapRocketHandlerVisitor : public engine::Component, public IHandlerVisitor {
    REFLECTED(engine::Component)

    static SwapRocketHandlerVisitor& GetInstance(SwapRocket& rocket);

    void OnActivate() override;
    void OnDeactivate() override;
    void OnClick(engine::Component& item) override;
    void OnSwap(engine::Component& item, Side side) override;

private:
    void TapRocket(SwapRocket& rocket);
    void TapCell(Slot& slot);

    engine::Ref<SwapRocket> _selectedRocket;
    engine::Ref<Slot> lit;  // where it lay when it was chosen
};

}  // namespace match3
