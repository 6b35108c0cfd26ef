/*
 * Lists the ids of the events that the controller holds, and ends the one that is chosen. The
 * choice comes back as the caption's text, so EndEvent has to find the event again by its id. The
 * list is built on enabling and isn't rebuilt after an event has ended.
 */
#include "events/EventController.h"
#include "tools/cheats/TestDropDown.h"

namespace tools {

// The live events that run. Choosing one ends it.
class TestEndEventDropdown : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> lastSelected;
    engine::Ref<TestDropDown> eventsDropDown;
    bool RemoveOnEnd = false;  // it leaves the list of events, too

    void WhenEnabled() override { UpdateOptions(); }
    void UpdateOptions();
    void EndEvent(std::string id);
    void SetRemoveOnEnd(bool remove) { RemoveOnEnd = remove; }
};

FIELDS(TestEndEventDropdown, lastSelected, eventsDropDown, RemoveOnEnd)
METHODS(TestEndEventDropdown, SetRemoveOnEnd)

void TestEndEventDropdown::UpdateOptions() {
    if (!events::EventController::HasInstance()) {
        return;
    }
    std::vector<std::string> ids;
    for (const events::EventItem* event : events::EventController::Instance()->GetEvents()) {
        ids.push_back(event->id);
    }
    eventsDropDown->Clear();
    TestDropDownExtensions::SetOptions(*eventsDropDown, ids, *lastSelected,
                                       [this] { EndEvent(lastSelected->text); });
}

// The list may still show one that has left.
void TestEndEventDropdown::EndEvent(std::string id) {
    auto* events = events::EventController::Instance();
    if (events::EventItem* event = events->GetByKey(id)) {
        // An end date of 0 lies in the past, and UpdateEvents has the controller act on it at
        // once.
        event->SetEndDate(0);
        events->UpdateEvents();
        // The update may have removed the event, so the old pointer can't be used any more. Only
        // an event that is still found needs dropping.
        event = events->GetByKey(id);
        if (event && RemoveOnEnd) {
            events->Drop(*event);
        }
    }
}

}  // namespace tools
