#pragma once

#include "ui/widgets/UISkinReference.h"
#include "ui/widgets/UISkinSO.h"

namespace ui {

// Found on whatever can wear a skin.
class ISkinReferencesController {
public:
    virtual ~ISkinReferencesController() = default;
    virtual void SetSkin(UISkinSO* skin) = 0;
};

// Puts a skin's pictures into the images that are marked for them.
class UISkinReferencesController : public engine::Component, public ISkinReferencesController {
    REFLECTED(engine::Component)
    engine::Refs<UISkinReference> References;  // all below it, unless told

    UISkinSO* Skin() const { return _skin; }
    void SetSkin(UISkinSO* skin) override;
    virtual void LoadAssets();  // an image for which the skin has nothing keeps its picture
    virtual void Clear();

    void WhenCreated() override;
    void WhenEnabled() override { LoadAssets(); }

private:
    void FillData();

    engine::Ref<UISkinSO> _skin;
};

}  // namespace ui
