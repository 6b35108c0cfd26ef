#include "events/EventController.h"
#include "events/shops/ShopEventItem.h"
#include "events/shops/ShopEventPart.h"
#include "tutorials/ShowFueNode.h"

namespace events {

// For players who have bought nothing yet in the shop of an event; others see the event.
class HalloweenShowFueNode : public tutorials::ShowFueInQueNode {
    REFLECTED(tutorials::ShowFueInQueNode)

    std::string _eventId;

protected:
    bool ShowFUE() override {
        auto* event = EventController::Find<ShopEventItem>(_eventId);
        const auto* sells = event ? event->GetPart<ShopEventPart>() : nullptr;
        if (sells && sells->TotalBoughtProducts() > 0) {
            event->ShowPopup();
        }
        return sells && sells->TotalBoughtProducts() == 0 && tutorials::ShowFueInQueNode::ShowFUE();
    }
};

FIELDS(HalloweenShowFueNode, _eventId)

}  // namespace events
