#pragma once

#include "levelscreen/windows/UIQuitMatch3Window.h"

namespace levelscreen {

// Asks the same in the animal's tournament, where leaving costs leaves.
class UISeamlessAnimalQuitMatch3Window : public UIQuitMatch3Window {
    REFLECTED(UIQuitMatch3Window)
    static constexpr const char* File = "SeamlessAnimalQuitMatch3Window";

protected:
    void OnInfinityLivesChanged(bool) override {}
    void Exit() override;
    void ForceExit() override;
};

}  // namespace levelscreen
