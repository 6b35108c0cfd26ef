#pragma once

#include "core/localization/Language.h"
#include "core/util/ValueChangedArgs.h"
#include "shop/UICurrencyItem.h"
#include "ui/anim/FlyAnimationWithTextData.h"
#include "ui/widgets/UIProgress.h"

namespace mainscreen {

// The park's rating on the main screen: its level, and how far the next one is. What is won flies
// to it.
class UIRatingCurrencyItem : public shop::UICurrencyItem {
    REFLECTED(shop::UICurrencyItem)

    engine::Ref<engine::Label> lvlText;
    engine::Ref<ui::UIProgress> progressBar;
    ui::FlyAnimationWithTextData flyAnimation;
    core::KeySheetPair
        hintTextKey;      // takes the points, those of the next level, and what is missing
    int neededLevel = 0;  // of the main line: before it there is no rating to see

    void WhenStarted() override;
    void WhenDestroyed() override;
    void OnButtonClick();

private:
    void FollowGame();
    void ShowAll();
    void ShowPoints();
    void OnCurrencyChanged(core::SoftCurrencyType changed, core::ValueChangedArgs<int> change);
    void OnGainShown();

    int lastShownValue = 0;
    int gain = 0;  // that hasn't flown yet
};

}  // namespace mainscreen
