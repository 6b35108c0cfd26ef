#include "rewards/UIRewardPopupNew.h"

namespace rewards {

// The reward popup of live events: what was in a hamper lies on cards until it flies.
class UIHamperPopup : public UIRewardPopupNew {
    REFLECTED(UIRewardPopupNew)

    engine::Refs<engine::SceneObject> cards;

    void OpenWindow() override {
        UIRewardPopupNew::OpenWindow();
        for (std::size_t i = 0; i < cards.size(); ++i) {
            cards[i]->SetActive(i < UIRewards().size());
        }
    }
};

FIELDS(UIHamperPopup, cards)

}  // namespace rewards
