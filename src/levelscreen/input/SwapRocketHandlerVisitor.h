#pragma once

#include "levelscreen/input/ControlAssistant.h"

namespace match3 {
class SwapRocket;
}  // namespace match3

namespace levelscreen {

// A rocket was tapped and is lit: the next tap in its row or column lets it fly there.
class SwapRocketHandlerVisitor : public engine::Component, public match3::IHandlerVisitor {
    REFLECTED(engine::Component)

    static SwapRocketHandlerVisitor& GetInstance(match3::SwapRocket& rocket);

    void OnActivate() override;
    void OnDeactivate() override;
    void OnClick(engine::Component& item) override;
    void OnSwap(engine::Component& item, match3::Side side) override;

private:
    void TapRocket(match3::SwapRocket& rocket);
    void TapCell(match3::Slot& slot);

    engine::Ref<match3::SwapRocket> _selectedRocket;
    engine::Ref<match3::Slot> lit;  // where it lay when it was chosen
};

}  // namespace levelscreen
