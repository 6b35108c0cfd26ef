#pragma once

#include <vector>

#include "assets/BaseAssetReference.h"

namespace ui {

// What a window brings from bundles when it first opens, not already when it is made.
class UIAssetReferences : public engine::Component {
    REFLECTED(engine::Component)

    engine::Refs<assets::BaseAssetReference> references;  // unless told, all below it

    virtual void LoadAssets();
    // Lets go of them; the next opening loads them again.
    virtual void Clear();
    void FillData();

private:
    bool m_loaded = false;
};

}  // namespace ui
