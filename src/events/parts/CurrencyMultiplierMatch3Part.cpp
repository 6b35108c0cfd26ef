#include "events/parts/CurrencyMultiplierMatch3Part.h"

#include "core/util/InvokeHelper.h"
#include "engine/base/FindIn.h"
#include "engine/data/FieldText.h"
#include "events/kinds/CollectEventItem.h"
#include "levelscreen/windows/UILevelCompleteWindow.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "ui/windows/UIMainController.h"

namespace events {

FIELDS(CurrencyMultiplierMatch3Part, tokenMultiplier, maxProgress, match3Data, currencyType,
       additionalWindow)

void CurrencyMultiplierMatch3Part::CompleteLevel() {
    CoreTaskLogicEventPart::CompleteLevel();
    settings::LevelReward* paid = engine::FindIn(match3::SessionAssistant::Logic()->Rewards(),
                                                 currencyType, &settings::LevelReward::type);
    auto* collects = dynamic_cast<CollectEventItem*>(EventItem.Get());
    if (collects) {
        Progress = collects->Progress();  // others may count towards it, too
    }
    if (!paid || (maxProgress != 0 && Progress >= maxProgress)) {
        return;
    }
    Progress += paid->count;
    if (collects) {
        collects->SetProgress(Progress);
    }
    paid->count *= tokenMultiplier;
    core::InvokeHelper::Invoke(
        ShowOnLevelComplete(additionalWindow, engine::NameOf(currencyType) + "_item"));
}

engine::Routine CurrencyMultiplierMatch3Part::ShowOnLevelComplete(
    engine::Ref<engine::Template> shown, std::string anchor) {
    co_await engine::Until([] {
        auto* window = ui::MadeWindow<levelscreen::UILevelCompleteWindow>();
        return window && window->IsWindowVisible();
    });
    ui::IAnchor* place = ui::UIMainController::Instance()->anchorController.GetAnchor(anchor);
    if (place && shown) {
        shown->Make(place->Position());
    }
}

}  // namespace events
