#include "game/Boosters.h"
#include "game/Lives.h"
#include "game/Purse.h"
#include "levelscreen/windows/UILevelCompleteWindow.h"
#include "levelscreen/windows/UIMatch3TaskWindow.h"
#include "levelscreen/windows/UITryLevelAgainWindow.h"
#include "match3/levels/Leaves.h"
#include "match3/moves/SessionAssistant.h"
#include "shop/ads/UIVideoButton.h"
#include "ui/windows/UIMainController.h"

// What videos pay for around a level.

namespace levelscreen {

using shop::UIVideoButton;

// Another try, without losing anything for it.
class UIAdvertisementButton : public UIVideoButton {
    REFLECTED(UIVideoButton)

    // A life is of no use for a race, nor while none is taken.
    void ActivateButton() override {
        const game::Lives* lives = game::Lives::Instance();
        const bool costsLife = !match3::Leaves::ArePaidFor(match3::SessionAssistant::Level()) &&
                               lives && !lives->IsInfiniteLives();
        button->SetActive(costsLife && IsReady());
    }

protected:
    void OnCompleteVideo() override {
        auto* window = ui::MadeWindow<UITryLevelAgainWindow>();
        if (window && window->IsWindowVisible()) {
            window->ButtonAdvertisementAction();
        }
    }
};

FIELDS(UIAdvertisementButton)

// The level's coins once more, and only once.
class UIAfterLevelAdvertisementButton : public UIVideoButton {
    REFLECTED(UIVideoButton)

    engine::Ref<UILevelCompleteWindow> completeWindow;

protected:
    void OnCompleteVideo() override {
        // They fly to their counter from this window. Once it is closed, nothing does.
        const bool isOpen = completeWindow->IsWindowVisible();
        game::Purse::Instance()->AddCoins(
            completeWindow->GetCoinsAmount(), game::IgnoreSave::Yes,
            isOpen ? game::InvokeUpdate::No : game::InvokeUpdate::Yes);
        if (isOpen) {
            completeWindow->UpdateCoinReward(2);
        }
        button->SetActive(false);
    }
};

FIELDS(UIAfterLevelAdvertisementButton, completeWindow)

// A booster to take along.
class UIBeforeLevelAdvertisementButton : public UIVideoButton {
    REFLECTED(UIVideoButton)

    engine::Ref<UIMatch3TaskWindow> taskWindow;

protected:
    void OnCompleteVideo() override {
        taskWindow->UpdateBoosters();
        bool isTaken = game::Boosters::Instance()->IsBoosterSelected(core::BoosterType::TwoBombs);
        if (taskWindow->IsWindowVisible() && !isTaken) {
            taskWindow->BuyBoostA();
        }
    }
};

FIELDS(UIBeforeLevelAdvertisementButton, taskWindow)

}  // namespace levelscreen
