#include "events/battlepass/UIBattlePassRewardElement.h"

#include <utility>

#include "engine/motion/Tween.h"
#include "events/CompositeEventItem.h"
#include "events/battlepass/UIBattlePassPopup.h"
#include "events/parts/RewardPart.h"
#include "game/products/Present.h"
#include "rewards/UIRewardTooltipPopup.h"

namespace events {

FIELDS(UIBattlePassRewardElement, artContainer, ownArt, nameText, getObjects, receivedObjects,
       notReadyObjects, lockedObjects)
METHODS(UIBattlePassRewardElement, OnReceivRewardClick, ShowTooltip)

void UIBattlePassRewardElement::Init(UIBattlePassPopup& popup, BattlePassPart& part,
                                     const BattlePassPart::BattlePassRewardData& reward) {
    window = &popup;
    season = &part;
    data = reward;
    UpdateElement();
}

void UIBattlePassRewardElement::ShowGift() {
    const bool hasOwnArt = !data.art.empty() && !season->IsRewardReceived(data) &&
                           game::Present::IsAsPromised(Pack().Products());
    if (hasOwnArt) {
        artContainer->Show({});
    } else {
        artContainer->ShowPack(Pack());
    }
    ownArt->picture = hasOwnArt ? data.art : engine::PictureName();
    nameText->SetText(hasOwnArt && !data.nameText.key.empty() ? data.nameText.ToString() : "");
}

game::ProductsPack& UIBattlePassRewardElement::Pack() const {
    return season->EventItem->GetPart<RewardPart>()->rewards[data.rewardIndex].pack;
}

void UIBattlePassRewardElement::UpdateElement() {
    if (!season) {
        return;
    }
    ShowGift();  // by now the player may have what was in it from elsewhere
    const bool isReceived = season->IsRewardReceived(data);
    const bool isReady = season->IsDue(data);
    const bool isLocked = data.paid && !isReceived && !season->IsPurchased();
    getObjects->SetActive(isReady);
    receivedObjects->SetActive(isReceived);
    lockedObjects->SetActive(isLocked);
    notReadyObjects->SetActive(!isReady && !isReceived && !isLocked);
    artContainer->Object().SetActive(!isReceived);
    if (!std::exchange(wasReady, isReady) && isReady) {
        engine::Tween::PunchScale(this, {0.2f, 0.2f, 0}, 0.8f, 3);
    }
}

void UIBattlePassRewardElement::ShowPunched() {
    getObjects->SetActive(false);
    artContainer->Object().SetActive(false);
    receivedObjects->SetActive(true);
    engine::Tween::PunchScale(this, {-0.12f, -0.12f, 0}, 0.4f, 2);
}

void UIBattlePassRewardElement::OnReceivRewardClick() {
    if (window) {
        window->Take(*this);
    }
}

void UIBattlePassRewardElement::ShowTooltip() {
    if (season) {
        rewards::UIRewardTooltipPopup::Show(&Pack(), Object());
    }
}

}  // namespace events
