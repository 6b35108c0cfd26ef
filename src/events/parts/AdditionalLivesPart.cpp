#include <utility>

#include "core/graph/Holds.h"
#include "events/CompositeEventItem.h"
#include "game/Lives.h"

namespace events {

// Room for more lives while the event lasts. They come full, and nobody takes them back.
class AdditionalLivesPart : public BaseEventPart {
    REFLECTED(BaseEventPart)

    std::unique_ptr<core::ConditionNode> condition;
    int additionalLives = 3;

    void OnInit() override {
        if (EventItem->IsStarted() && !EventItem->IsEventEnd() && core::HoldsIfThere(condition)) {
            Activate();
        }
    }
    void StartEvent() override { ActivateAndRefill(); }
    void UpdateEvent() override { ActivateAndRefill(); }
    void EndEvent() override { Deactivate(); }
    void OnReset() override { Deactivate(); }

private:
    void Activate() {
        activated = true;
        AddRoom(additionalLives);
    }
    void ActivateAndRefill() {
        if (!activated && core::HoldsIfThere(condition)) {
            Activate();
            game::Lives::Instance()->RefillHearts();
        }
    }
    void Deactivate() {
        if (std::exchange(activated, false)) {
            AddRoom(-additionalLives);
        }
    }
    static void AddRoom(int count) {
        if (game::Lives* lives = game::Lives::Instance()) {
            lives->SetMaxHearts(lives->MaxHearts() + count);
        }
    }

    bool activated = false;
};

FIELDS(AdditionalLivesPart, condition, additionalLives)

}  // namespace events
