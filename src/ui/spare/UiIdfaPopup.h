#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "ui/windows/UIPopupWindow.h"

namespace ui {

// When players are asked whether they may be followed from one app to another.
struct IdfaConfig {
    REFLECTED()
    std::string type;
    std::vector<std::string> placements;
    std::string min;
    int day = 0;

    bool IsContaintPlacement(const std::string& placement) const {
        return std::ranges::find(placements, placement) != placements.end();
    }
};

// Explains it, before the system asks.
class UiIdfaPopup : public UIPopupWindow {
    REFLECTED(UIPopupWindow)

    void OpenNativeIdfaWindow() { ClosePopupAccepted(); }  // its button
};

}  // namespace ui
