/*
 * Gives the player a reward once a video has been watched to its end. The three buttons differ in
 * their OnCompleteVideo(), and each passes the reward on through the window it belongs to: the
 * first looks that window up when the video is over, the other two hold a reference that is set as
 * a field.
 */
#include "game/Purse.h"
#include "match3/windows/UILevelCompleteWindow.h"
#include "match3/windows/UIMatch3TaskWindow.h"
#include "match3/windows/UITryLevelAgainWindow.h"
#include "shop/ads/UIVideoButton.h"
#include "ui/windows/UIMainController.h"

// What videos pay for around a level.

namespace match3 {

using shop::UIVideoButton;

// Another try, without losing anything for it.
class UIAdvertisementButton : public UIVideoButton {
    REFLECTED(UIVideoButton)

protected:
    void OnCompleteVideo() override {
        auto* window = ui::MadeWindow<UITryLevelAgainWindow>();
        // The window may not have been made, or may have been closed while the video ran; then
        // there is nothing to try again.
        if (window && window->IsWindowVisible()) {
            window->ButtonAdvertisementAction();
        }
    }
};

FIELDS(UIAdvertisementButton)

// The level's coins once more.
class UIAfterLevelAdvertisementButton : public UIVideoButton {
    REFLECTED(UIVideoButton)

    engine::Ref<UILevelCompleteWindow> completeWindow;

protected:
    void OnCompleteVideo() override {
        if (completeWindow->IsWindowVisible()) {
            // The amount is read before UpdateCoinReward() changes the window's reward, so the
            // purse gets the figure as it stood when the video ended.
            game::Purse::Instance()->AddCoins(completeWindow->GetCoinsAmount(),
                                              game::IgnoreSave::Yes, game::InvokeUpdate::No);
            completeWindow->UpdateCoinReward(2);
        }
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
        taskWindow->BuyBoostA();
    }
};

FIELDS(UIBeforeLevelAdvertisementButton, taskWindow)

}  // namespace match3
