#include "events/CompositeEventItem.h"
#include "events/battlepass/BattlePassPart.h"
#include "events/windows/UIEventWindow.h"
#include "ui/widgets/UIProgress.h"

namespace events {

// Beside the goals of a level: how far it is to a season's next gift.
class UIBattlePassTasksForLevelPart : public UIEventWindow {
    REFLECTED(UIEventWindow)

    engine::Ref<ui::UIProgress> progress;

    void OpenWindow() override {
        const auto* season = Item() ? Item()->GetPart<BattlePassPart>() : nullptr;
        if (season && !season->IsCompleted()) {
            UIEventWindow::OpenWindow();
            const int now = season->Collected();
            progress->ShowAt(season->GetNextGoal(), now);
        }
    }
};

FIELDS(UIBattlePassTasksForLevelPart, progress)

}  // namespace events
