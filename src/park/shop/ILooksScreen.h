#pragma once

#include <functional>
#include <string>

#include "core/types/PopupCallbackParameters.h"

namespace park {

class Building;

// What lies over the park, as far as looks are chosen and sold there. It lies on the window
// "GameUI".
class ILooksScreen {
public:
    virtual ~ILooksScreen() = default;

    static ILooksScreen* Find();  // null where there is none, as while a computer plays

    // The player tries on the looks of a building. `closed` hears when they are done, and always
    // that they accepted. Free: whatever they choose is a present.
    enum class Free { No, Yes };
    virtual void OpenCustomizeBuildingWindow(Building& building, core::PopupCallback closed,
                                             Free free) = 0;

    // Asks whether something that the shop shows in the park is to be bought. The window is one of
    // several, and known by its name.
    virtual void OpenCustomizeShopBuildingWindow(
        std::function<void(core::PopupCallbackType)> answered, const std::string& popupName) = 0;
};

}  // namespace park
