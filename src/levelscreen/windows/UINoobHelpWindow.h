#pragma once

#include "game/settings/LevelBoostersSettingsPack.h"
#include "levelscreen/windows/UIBuyBoosterWindow.h"
#include "levelscreen/windows/UITryLevelAgainWindow.h"

namespace levelscreen {

// Helps who has lost a level several times in a row: a booster for the next attempt, the cheaper
// the more often. It lies on a UIBuyBoosterWindow.
class UINoobHelpWindow : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> buyButton;
    engine::Ref<engine::SceneObject> useButton;  // for who has one
    engine::Ref<engine::Label> amount;           // how many he has, or would buy
    shop::PurchaseSource source;

    // After a defeat, with the window for another try open: opens when it is time for it.
    void OfferAfterDefeat();
    void BuyBooster();

private:
    static constexpr const char* BoughtPreference = "BoosterNoobHelpBought";

    bool Init();
    int StagePrice(const game::LevelBoostersSettingsPack::LevelBoosterSettings& level) const;
    bool TryBuy();
    void SelectForNextTry();
    void ShowBankPopup();

    int loosingCount = 4;  // every so many defeats
    core::BoosterType boosterType = core::BoosterType::Lightning;
    int boosterCount = 0;
    int price = 0;
    engine::Ref<UIBuyBoosterWindow> boosterWindow;
    engine::Ref<UITryLevelAgainWindow> tryAgainWindow;
};

}  // namespace levelscreen
