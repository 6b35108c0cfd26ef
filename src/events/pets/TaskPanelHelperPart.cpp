/*
 * Shows the active helper's plate on the task panel. OnInit listens to all the event's helpers;
 * their events carry no values, so SetProgress and SetLevelSettings look up who is active and read
 * from him. TaskPanelPetsPart adds the choice of a panel template, by the currency of the chosen
 * helper.
 */
#include "events/pets/TaskPanelHelperPart.h"

#include "engine/base/FindIn.h"
#include "events/CompositeEventItem.h"
#include "events/pets/Match3LogicConsumableHelperPart.h"

namespace events {

FIELDS(TaskPanelHelperPart)

void TaskPanelHelperPart::OnInit() {
    TaskPanelAnimationPart::OnInit();
    for (Match3LogicHelperPart* helper : EventItem->GetParts<Match3LogicHelperPart>()) {
        // All of them are listened to, since who comes along may be settled only later and may
        // change from level to level.
        helper->OnValueChanged.Add(this, &TaskPanelHelperPart::SetProgress);
        helper->OnGoalSelected.Add(this, &TaskPanelHelperPart::SetLevelSettings);
    }
}

Match3LogicHelperPart* TaskPanelHelperPart::FindActive() const {
    return EventItem->GetPart<Match3LogicHelperPart>([](auto& helper) { return helper.Active(); });
}

bool TaskPanelHelperPart::IsAvailable() const {
    // Without an active helper there is no panel, whatever the base class says.
    return FindActive() && TaskPanelAnimationPart::IsAvailable();
}

TaskPanelHelperView* TaskPanelHelperPart::GetHelperView() const {
    // Null while there is no panel, so callers have to test it.
    return Instance() ? Instance()->Get<TaskPanelHelperView>() : nullptr;
}

void TaskPanelHelperPart::SetProgress() {
    const Match3LogicHelperPart* helper = FindActive();
    TaskPanelHelperView* view = GetHelperView();
    // The view may not be there when a value changes; then there is nothing to draw on.
    if (helper && view) {
        view->SetGoalsCollectCount(helper->GoalsCollectCount(), helper->GoalsCount());
    }
}

void TaskPanelHelperPart::SetLevelSettings() {
    const Match3LogicHelperPart* helper = FindActive();
    TaskPanelHelperView* view = GetHelperView();
    if (helper && view) {
        view->SetGoal(helper->CurrentGoalId());
    }
}

// The looks of a helper of some currency.
struct TypeSourcePair {
    REFLECTED()
    core::SoftCurrencyType type = core::SoftCurrencyType::RaccoonHelper;
    // What the panel is made from when the helper of this type is chosen.
    engine::Ref<engine::Template> source;
};

// The same for an event with several helpers, of whom the player chooses one:
//
//     - TaskPanelPetsPart
//       _sources
//         - RaccoonHelper parts/DuckPanel
class TaskPanelPetsPart : public TaskPanelHelperPart {
    REFLECTED(TaskPanelHelperPart)

    std::vector<TypeSourcePair> _sources;

protected:
    engine::Template* Source() const override {
        // The cast gives null both when nobody is active and when the active helper isn't one
        // chosen by currency.
        auto* pet = dynamic_cast<Match3LogicConsumableHelperPart*>(FindActive());
        auto* looks =
            pet ? engine::FindIn(_sources, pet->_currencyType, &TypeSourcePair::type) : nullptr;
        // Null as well for a currency that _sources doesn't list, so each helper on offer needs an
        // entry there.
        return looks ? looks->source.Get() : nullptr;
    }
};

FIELDS(TypeSourcePair, type, source)
FIELDS(TaskPanelPetsPart, _sources)

}  // namespace events
