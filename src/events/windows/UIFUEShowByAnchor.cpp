#include "events/EventController.h"
#include "tutorials/UIGameFUEWindow.h"

namespace events {

using tutorials::UIFUEObject;

// Shows one thing after the other, each by the name of its UIAnchor, and then the window of a live
// event.
class UIFUEShowByAnchor : public UIFUEObject {
    REFLECTED(UIFUEObject)

    std::vector<std::string> anchorIds;  // one for each stage
    std::string eventKey;
    float delay = 0.5f;  // seconds until what it shows has its place

    void OnOpen(const std::string& key, tutorials::UIGameFUEWindow& window) override {
        Key = key;
        for (std::size_t i = 0; i < stages.size() && i < anchorIds.size(); ++i) {
            stages[i]->Light().anchor = anchorIds[i];
        }
        OpenLater(key, &window).Start();
    }

    void Close() {
        CloseFue();
        if (EventItem* event = EventController::Find(eventKey)) {
            event->ShowPopup();
        }
    }

private:
    engine::Routine OpenLater(std::string key, engine::Ref<tutorials::UIGameFUEWindow> window) {
        co_await engine::Seconds(delay);
        UIFUEObject::OnOpen(key, *window);
    }
};

FIELDS(UIFUEShowByAnchor, anchorIds, eventKey, delay)
METHODS(UIFUEShowByAnchor, Close)

}  // namespace events
