#pragma once

#include "ui/windows/UIAssetReferences.h"

namespace ui {

// Those of a text alone.
class UITextAssetReferences : public UIAssetReferences {
    REFLECTED(UIAssetReferences)
};

}  // namespace ui
