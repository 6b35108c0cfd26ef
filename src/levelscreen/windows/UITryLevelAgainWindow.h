#pragma once

#include "levelscreen/windows/BoosterChoiceWindow.h"
#include "shop/ads/UIVideoButton.h"

namespace levelscreen {

// After a lost level, as long as there are lives: once more, or back to the park.
class UITryLevelAgainWindow : public BoosterChoiceWindow {
    REFLECTED(BoosterChoiceWindow)
    static constexpr const char* File = "TryLevelAgain";

    engine::Ref<engine::Label> livesDescription;
    engine::Ref<engine::SceneObject> livesIcon;
    engine::Ref<engine::SceneObject> infinityLivesIcon;
    engine::Ref<engine::SceneObject> leavesIcon;  // in their place, where an attempt costs leaves
    engine::Ref<engine::Label> leavesCount;
    engine::Ref<shop::UIVideoButton> adsButton;  // for a life

    static constexpr const char* LIVES_TEXT = "TryLevelAgainWindow.Description";
    static constexpr const char* LIVES_INFINITY_TEXT =
        "TryLevelAgainWindow.InfinityLivesDescription";
    static constexpr const char* LEAVES_TEXT = "SeamlessAnimal.Cost";

    void OpenWindow() override;
    void CloseWindow() override;
    void TryCloseWindowByEscapeButton() override;

    void ButtonRetryAction();
    void ButtonAdvertisementAction();
    void ButtonCloseAction();

protected:
    void ShowBankPopup(core::BoosterType type) override;

private:
    void ComeBackFromBank();
    void OnInfinityLivesChanged(bool infinite);
};

}  // namespace levelscreen
