#pragma once

#include <string>
#include <vector>

#include "game/PlayedLevel.h"
#include "levelscreen/hud/UIBoosterElement.h"
#include "shop/Bank.h"
#include "ui/windows/UIPopupWindow.h"

namespace levelscreen {

// A window in which the player chooses what to take along into a level. Three of a kind that he
// hasn't got are offered for coins.
class BoosterChoiceWindow : public ui::UIBaseWindow {
    REFLECTED(ui::UIBaseWindow)

    engine::Ref<engine::Label> LevelNum;
    engine::Refs<UIBoosterElement> boosterElements;
    shop::PurchaseSource source;

    void UpdateBoosters();
    UIBoosterElement* GetBoosterElementByType(
        core::BoosterType type) const;  // null when it has none
    void BuyBoostA() { OnBoosterButtonClick(core::BoosterType::TwoBombs); }
    void BuyBoostB() { OnBoosterButtonClick(core::BoosterType::Lightning); }
    void BuyBoostC() { OnBoosterButtonClick(core::BoosterType::DynamiteAndLightning); }
    void OnBoosterButtonClick(core::BoosterType type);

protected:
    virtual void OnLockedClick(core::BoosterType) {}
    virtual void ShowBankPopup(core::BoosterType type) = 0;

    // "Level 12" with a text of its own, or "Step 3 of 4" of a line that has an end.
    static std::string Title(const std::string& levelText, const game::PlayedLevel& level);

private:
    void ProcessBuyPopupCallback(core::BoosterType type,
                                 const core::PopupCallbackParameters& answer);
};

}  // namespace levelscreen
