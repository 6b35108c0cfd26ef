#pragma once

#include "events/battlepass/BattlePassPart.h"
#include "events/windows/UIGiftPictures.h"

namespace events {

class UIBattlePassPopup;

// One gift of a season, as a ticket on the line.
class UIBattlePassRewardElement : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<UIGiftPictures> artContainer;
    engine::Ref<engine::Image> ownArt;  // over the pictures of what is in it
    engine::Ref<engine::Label> nameText;
    engine::Ref<engine::SceneObject> getObjects;       // it can be taken
    engine::Ref<engine::SceneObject> receivedObjects;  // it was
    engine::Ref<engine::SceneObject> notReadyObjects;  // its goal lies ahead
    engine::Ref<engine::SceneObject> lockedObjects;    // it is for whoever buys the season

    void Init(UIBattlePassPopup& popup, BattlePassPart& part,
              const BattlePassPart::BattlePassRewardData& reward);
    void UpdateElement();
    void ShowPunched();
    void OnReceivRewardClick();
    void ShowTooltip();

    const BattlePassPart::BattlePassRewardData& Reward() const { return data; }

private:
    void ShowGift();
    game::ProductsPack& Pack() const;

    engine::Ref<UIBattlePassPopup> window;
    engine::Ref<BattlePassPart> season;
    BattlePassPart::BattlePassRewardData data;
    bool wasReady = true;
};

}  // namespace events
