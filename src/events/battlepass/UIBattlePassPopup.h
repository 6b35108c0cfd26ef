#pragma once

#include "engine/canvas/ScrollView.h"
#include "events/battlepass/UIBattlePassRewardElement.h"
#include "events/windows/UISpecialEventPopup.h"

namespace events {

// The window of a season: a line of gifts for everybody, one for whoever has bought it, and how far
// it is to the next. What it says stands in the sheet Events, as SeasonTicket.Line, and .Win once
// it is bought.
class UIBattlePassPopup : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

    engine::Ref<UIBattlePassRewardElement> freeRewardElementTemplate;
    engine::Ref<UIBattlePassRewardElement> paidRewardElementTemplate;
    engine::Ref<engine::ScrollView> lines;
    engine::Ref<engine::SceneObject> punch;  // snaps on a ticket that is taken
    engine::Ref<engine::SceneObject> dot;    // flies from there to the counter
    engine::Ref<engine::SceneObject> counter;
    engine::Ref<engine::SceneObject> afterwards;  // in place of the price, once it is bought
    engine::Event<> OnBuyIap;                     // just now

    void UpdateRewards();
    void Take(UIBattlePassRewardElement& ticket);
    UIBattlePassRewardElement* FindElement(int rewardIndex) const;
    void OnKeyClick() const;  // the player wants what makes the season worth more

    void OpenWindow() override;

protected:
    void InitElements() override;
    void UpdateElements() override;

private:
    void InstantiateRewardElement(const BattlePassPart::BattlePassRewardData& reward);
    void WhenPaid(shop::IAPProduct* product, shop::TXN_RESULT result);
    engine::Routine ScrollToNextGift();
    engine::Routine Punch(engine::Ref<UIBattlePassRewardElement> ticket);

    bool isPunching = false;
    engine::Ref<BattlePassPart> season;
    engine::Refs<UIBattlePassRewardElement> rewardElements;
};

}  // namespace events
