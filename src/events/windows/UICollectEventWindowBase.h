#pragma once

#include "core/localization/Language.h"
#include "engine/canvas/Label.h"
#include "events/windows/UIEventWindow.h"
#include "ui/widgets/UIProgress.h"
#include "ui/windows/UIUpdater.h"
#include "ui/windows/WindowName.h"

namespace events {

class CollectEventItem;
class RewardPart;

// Whatever shows a CollectEventItem: how much the player has, the time that is left, and what a
// gift holds. What the file leaves out isn't shown.
class UICollectEventWindowBase : public UIEventWindow {
    REFLECTED(UIEventWindow)

    engine::Ref<engine::Label> countText;
    engine::Ref<engine::Label> formattedProgressText;
    std::string progressFormat = "{0}/{1}";
    engine::Ref<engine::Label> timerTextElement;
    engine::Ref<ui::UIUpdater> timerUpdater;
    ui::WindowName tooltipPopupName = "RewardTooltip";
    engine::Ref<engine::SceneObject> tooltipPosition;
    core::KeySheetPair tooltipTextKey;  // for one that speaks: how much is still to be found

    virtual void ShowTooltip(int index);  // of a gift; -1: of the next one

    void Init(CompositeEventItem& item) override;
    void OpenWindow() override;

protected:
    virtual void StartTimer();

    // Whether the level that is played, or comes next, counts for the event.
    bool IsActive() const;
    // A bar from the last gift that was given to the next one, and the numbers.
    void ShowWayToNextGift(ui::UIProgress* bar) const;
    void ShowNumbers(int wanted) const;

    engine::Ref<CollectEventItem> m_CollectItem;
    engine::Ref<RewardPart> m_RewardPart;

private:
    void UpdateTimerText();
};

}  // namespace events
