#include "engine/base/Clock.h"
#include "events/EventController.h"
#include "events/spin/UISpinEventPopup.h"
#include "game/products/BaseProductSource.h"
#include "story/graph/ActionNode.h"

namespace events {

// The wheel of a paid turn. Where it isn't there any more it comes back, for as long as it takes.
static PaidSpinEventItem* FindWheel(const std::string& id) {
    auto* events = EventController::Instance();
    if (events && !events->HasEvent(id)) {
        events->StartLocally(id, engine::Clock::Day, 0);
    }
    return events ? dynamic_cast<PaidSpinEventItem*>(events->GetByKey(id)) : nullptr;
}

// So many turns, as they are sold or given as a present.
class PaidSpinSource : public game::BaseProductSource {
    REFLECTED(game::BaseProductSource)

    std::string eventID;

    void DoAction(int count) override {
        if (PaidSpinEventItem* wheel = FindWheel(eventID)) {
            wheel->AddPaidSpins(count);
            EventController::Instance()->UpdateEvents();
        }
    }
};

// Turns a paid wheel as part of a scene.
class PaidSpinEventNode : public story::ActionNode {
    REFLECTED(story::ActionNode)

    std::string eventId;

    void Start() override {
        ActionNode::Start();
        PaidSpinEventItem* wheel = FindWheel(eventId);
        popup = wheel ? dynamic_cast<UISpinEventPopup*>(wheel->GetSpecialEventPopup()) : nullptr;
        if (!popup) {
            return Finish();
        }
        if (wheel->Progress != SpinEventItem::State::Ready) {
            wheel->AddPaidSpins(1);
        }
        if (!popup->IsWindowVisible()) {
            popup->OpenPopup(nullptr);
        }
    }
    void Update() override {
        if (!popup || popup->IsWindowCompletelyOpen()) {
            if (popup) {
                popup->StartSpin();
            }
            Finish();
        }
    }

private:
    engine::Ref<UISpinEventPopup> popup;
};

FIELDS(PaidSpinSource, eventID)
FIELDS(PaidSpinEventNode, eventId)

}  // namespace events
