#pragma once

#include <string>
#include <vector>

#include "ui/windows/ReferenceWindow.h"

namespace ui {

// Where the windows are by their names. A file windows/NAME.scene is found by itself, in whatever
// bundle it lies. Only these are listed here: windows that must lie above all such ones whatever
// opens later, from the lowest to the highest, and those whose file isn't always the same.
class PopupDatabase : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    static constexpr const char* NAME = "PopupDatabase";

    engine::Refs<ReferenceWindow> popups;

    struct Found {
        UIBaseWindow* window = nullptr;  // to copy; null: there is none
        int index = -1;                  // in the list
    };
    Found GetWindow(const std::string& name) const;

    int IndexOf(const std::string& name) const;  // -1 when the list doesn't have it
    void AddAdditionalWindows(const std::vector<engine::Ref<ReferenceWindow>>& references);
};

}  // namespace ui
