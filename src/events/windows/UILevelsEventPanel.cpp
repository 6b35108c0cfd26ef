#include <algorithm>

#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"
#include "engine/canvas/Label.h"
#include "events/CompositeEventItem.h"
#include "events/parts/LevelEventPart.h"
#include "events/parts/RewardPart.h"
#include "rewards/UIRewardTooltipPopup.h"
#include "ui/widgets/UIProgress.h"

namespace events {

// Beside the windows around a level that only this event has: how far it is to the next gift. A
// LevelPanelsPart puts it there.
class UILevelsEventPanel : public UIEventWindow {
    REFLECTED(UIEventWindow)

    engine::Ref<ui::UIProgress> progress;
    engine::Ref<engine::Label> info;
    engine::Ref<engine::SceneObject> gift;

    void OpenWindow() override {
        const auto* levels = Item()->GetPart<LevelEventPart>();
        if (levels && levels->IsLevelOfMine() && Next()) {
            UIEventWindow::OpenWindow();
            // A level that was just won counts when the window that says so is open.
            core::InvokeHelper::Invoke(engine::IfAlive(this, &UILevelsEventPanel::Show), 0);
        }
    }

    void ShowTooltip() {
        if (RewardEventData* next = Next()) {
            rewards::UIRewardTooltipPopup::Show(&next->pack, *gift);
        }
    }

private:
    RewardEventData* Next() const {
        auto* gifts = Item()->GetPart<RewardPart>();
        const int next = gifts ? gifts->FindNext() : -1;
        return next < 0 ? nullptr : &gifts->rewards[next];
    }

    void Show() {
        const auto& levels = *Item()->GetPart<LevelEventPart>();
        if (const RewardEventData* next = Next()) {
            const int won = std::min(levels.GetCurrentLevel(), next->level);
            progress->MoveTo(next->level, won, levels.Progress);
            info->SetText(engine::Format("{0}/{1}", won, next->level));
        }
    }
};

FIELDS(UILevelsEventPanel, progress, info, gift)
METHODS(UILevelsEventPanel, ShowTooltip)

}  // namespace events
