#pragma once

#include "core/localization/Language.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "park/stalls/BusinessItem.h"
#include "ui/anim/TweenHelper.h"
#include "ui/widgets/CloudManager.h"

namespace park {

// Hangs over a stall that has earned something. A tap takes it: the coins fly to their counter.
class UIBusinessCloud : public ui::UICloud, public core::ILocalize {
    REFLECTED(ui::UICloud)

    engine::Ref<engine::Label> info;
    engine::Ref<engine::Image> Icon;
    engine::Ref<ui::TweenHelper> flights;

    engine::Ref<BusinessItem> item;

    void Init(BusinessItem& business, engine::Vec3 offset);

    void UpdateCloud() override;
    void Action() override;
    void OnLanguageSwitch() override;
};

class UIBusinessCloudManager : public ui::CloudManager<UIBusinessCloud> {
    REFLECTED(ui::CloudManager<UIBusinessCloud>)

    void UpdateClouds() override;
};

}  // namespace park
