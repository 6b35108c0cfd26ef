#pragma once

#include "engine/data/DataAsset.h"

namespace ui {

class UIBaseWindow;

// Leads to a window's file. Its own name is that of the window.
class ReferenceWindow : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    // The window to copy; null when there is none.
    virtual UIBaseWindow* GetSource() const = 0;
};

}  // namespace ui
