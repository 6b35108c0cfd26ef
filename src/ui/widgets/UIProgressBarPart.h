#pragma once

#include "assets/AssetBundleObject.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"

namespace ui {

// A mark on a bar, with its number.
class UIProgressBarPart : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Label> m_Info;
    engine::Ref<engine::Image> m_Image;
    assets::AssetBundleSprite reference;  // what its image shows, if told

    virtual int GetValue() const { return m_Value; }
    virtual void SetValue(int value);

    void WhenCreated() override;

private:
    int m_Value = 0;
};

}  // namespace ui
