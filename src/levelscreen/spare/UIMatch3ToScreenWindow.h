#pragma once

#include "shop/UICurrencyItem.h"
#include "ui/windows/UIBaseWindow.h"

namespace levelscreen {

// Sums up what a level has earned beyond its goals.
class UIMatch3ToScreenWindow : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)

    std::string text;
    float levelBonusCount = 0;
    float moveBonusCount = 0;
    float timerBonusCount = 0;
    engine::Ref<engine::Label> titleText;
    engine::Ref<shop::UICurrencyItem> levelBonus;
    engine::Ref<shop::UICurrencyItem> moveBonus;
    engine::Ref<shop::UICurrencyItem> timerBonus;

    void SetData(const std::string& title, float level, float moves, float timer);
};

}  // namespace levelscreen
