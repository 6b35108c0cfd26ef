#include <algorithm>

#include "events/parts/LevelEventPart.h"
#include "events/parts/RewardPart.h"
#include "events/windows/UIThanksgivingDay2019Popup.h"

namespace events {

// An event whose gifts disappear from its levels when they are taken. It says how many levels are
// left to the next one.
class UIMoveItemPopup : public UIThanksgivingDay2019Popup {
    REFLECTED(UIThanksgivingDay2019Popup)

    engine::Ref<engine::Label> levelNumberText;
    engine::Event<> OnRewardReceived;

protected:
    void UpdateElements() override {
        UIThanksgivingDay2019Popup::UpdateElements();
        if (levelNumberText && m_LevelPart) {
            SetCloudText(m_LevelPart->GetCurrentLevel());
        }
        if (progressBar) {
            progressBar->Object().SetActive(m_RewardPart && !m_RewardPart->IsAllRewardsReceived());
        }
    }

    void ReceivReward(int index) override {
        OnRewardReceived();
        UIThanksgivingDay2019Popup::ReceivReward(index);
    }

private:
    // Nothing is said behind the last one.
    void SetCloudText(int currentLevel) {
        const int nearest = GetNearestReward(currentLevel);
        levelNumberText->Object().SetActive(nearest > 0);
        levelNumberText->SetText(std::to_string(nearest - currentLevel));
    }

    int GetNearestReward(int currentLevel) const {
        if (!m_RewardPart) {
            return 0;
        }
        auto next = std::ranges::find_if(m_RewardPart->rewards, [&](const RewardEventData& one) {
            return one.level > currentLevel;
        });
        return next == m_RewardPart->rewards.end() ? 0 : next->level;
    }
};

FIELDS(UIMoveItemPopup, levelNumberText, OnRewardReceived)

}  // namespace events
