#pragma once

#include "events/attendance/UIDailyProduct.h"
#include "ui/windows/UIPopupWindow.h"

namespace events {

// Kasimir's list: a row of days, and today's gift. It is the player's when this closes, however it
// does.
class UIDailyBonusPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "DailyBonusPopup";
    static constexpr const char* TOOLTIP = "DailyBonus.Tooltip";
    static constexpr const char* TOOLTIP_BUTTON = "DailyBonus.Tooltip.Button";
    static constexpr const char* CHECK_CONNECTION = "DailyBonus.Tooltip.CheckConnection";
    static constexpr const char* CHECK_CONNECTION_BUTTON =
        "DailyBonus.Tooltip.CheckConnection.Button";

    engine::Refs<UIDailyProduct> gifts;  // one for each day of a row
    engine::Ref<engine::Label> said;
    engine::Ref<engine::SceneObject> button;

    int rewardDay = 0;  // whose gift is due
    int index = 0;      // what was drawn for it, by its place in the day's pack

    void ApplyReward();  // the player takes it, and sees that before the window closes
    void ShowTooltip();
    void ShowCheckConnectionTooltip();

    void OpenWindow() override;
    using UIPopupWindow::CloseWindow;
    void CloseWindow() override;

protected:
    virtual void Init();
    virtual void ApplyGift(UIDailyProduct& gift);

private:
    static game::WeightedProductsPack* PackOf(int day);
    game::Product* GetOrigin();
    UIDailyProduct* Today();
    engine::Routine TakeGift();
    void Say(const char* what);

    bool isTaking = false;
};

}  // namespace events
