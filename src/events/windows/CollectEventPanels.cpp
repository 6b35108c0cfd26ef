#include "core/util/UIConstants.h"
#include "events/kinds/CollectEventItem.h"
#include "events/parts/RewardPart.h"
#include "events/windows/UICollectEventWindowBase.h"
#include "ui/toolkit/IfThere.h"

// What an event for which the player collects something shows beside the windows around a level. A
// LevelPanelsPart puts them there.

namespace events {

// Beside the goals of a level: how far it is to the next gift.
class UICollectEventTasksForLevelPart : public UICollectEventWindowBase {
    REFLECTED(UICollectEventWindowBase)

    engine::Ref<ui::UIProgress> progress;

    void OpenWindow() override {
        if (IsActive()) {
            UICollectEventWindowBase::OpenWindow();
            ShowWayToNextGift(progress);
        }
    }
};

// Beside what a won level has brought: how much came along. What it earns comes in the park, or
// here where `handsOut` says so.
class UICollectEventCompleteLevelPart : public UICollectEventWindowBase {
    REFLECTED(UICollectEventWindowBase)

    engine::Ref<engine::Label> deltaCount;
    engine::Ref<engine::SceneObject> deltaCountAnimation;  // only there when something came along
    engine::Ref<ui::UIProgress> progress;
    ui::WindowName rewardPopupName = core::UIConstants::POPUP_REWARD;
    bool handsOut = false;

    void OpenWindow() override {
        if (!IsActive()) {
            return;
        }
        UICollectEventWindowBase::OpenWindow();
        ShowGain(m_CollectItem->Progress() - m_CollectItem->LastProgress());
        ShowWayToNextGift(progress);
        const int due = handsOut ? m_RewardPart->FindDue(m_CollectItem->Progress()) : -1;
        if (due >= 0) {
            ReceiveReward(due);
        }
    }

protected:
    // Where one level earns two, the other comes with the next level.
    virtual void ReceiveReward(int index) {
        m_RewardPart->ShowReward(index, nullptr, Queue::No, rewardPopupName);
    }

private:
    void ShowGain(int gain) {
        ui::SetTextIfThere(deltaCount, "+" + std::to_string(gain));
        ui::SetActiveIfThere(deltaCountAnimation, gain > 0);
    }
};

FIELDS(UICollectEventTasksForLevelPart, progress)
FIELDS(UICollectEventCompleteLevelPart, deltaCount, deltaCountAnimation, progress, rewardPopupName,
       handsOut)

}  // namespace events
