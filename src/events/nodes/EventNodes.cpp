#include "analytics/AnalyticsController.h"
#include "analytics/DTOSpecialEventShowUp.h"
#include "events/CompositeEventItem.h"
#include "events/EventController.h"
#include "events/nodes/OpenEventPopupNode.h"
#include "events/parts/RewardPart.h"
#include "rewards/UIBaseRewardPopup.h"
#include "ui/windows/UIMainController.h"

// What scenes can do with live events, and ask of them. One that isn't there keeps no scene from
// going on.

namespace events {

class StartEventNode : public story::InstantNode {
    REFLECTED(story::InstantNode)

    std::string eventID;
    int duration = 0;  // seconds; one that runs already goes on for so much longer
    int priority = 0;

    void Apply() override {
        if (auto* events = EventController::Instance()) {
            events->StartLocally(eventID, duration, priority);
        }
    }
};

class EndEventNode : public story::InstantNode {
    REFLECTED(story::InstantNode)

    std::string eventName;
    bool removeOnEnd = false;  // nothing of it is kept

    void Apply() override {
        engine::Ref<EventItem> event = EventController::Find(eventName);
        if (event) {
            EventController::Instance()->EndNow(*event);
        }
        if (event && removeOnEnd) {
            EventController::Instance()->Drop(*event);
        }
    }
};

class StartedEventNode : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    std::string id;
    bool started = true;

    bool GetState() const override {
        EventItem* event = EventController::Find(id);
        // One that is over stays in the list until it runs again.
        const bool runs = event && event->IsStarted() && !event->Ended();
        return EventController::HasInstance() && runs == started;
    }
};

class AvailableEventNode : public core::ConditionNode {
    REFLECTED(core::ConditionNode)

    std::string id;

    bool GetState() const override {
        EventItem* event = EventController::Find(id);
        return event && event->IsAvailableAndInited();
    }
};

// Opens the window of any event.
class OpenEventPopupManualNode : public OpenEventPopupNode {
    REFLECTED(OpenEventPopupNode)

    std::string eventName;
    bool trackSpecialEventShowUp = false;

protected:
    ui::UIPopupWindow* Popup() override {
        Event = EventController::Find(eventName);
        if (Event && trackSpecialEventShowUp) {
            analytics::AnalyticsController::Call(
                &analytics::ISpecialEventHandler::SpecialEventShowUp,
                {.eventName = Event->id, .timeToEnd = Event->GetSecondsLeft()});
        }
        return OpenEventPopupNode::Popup();
    }
};

// Gives one of an event's gifts, unless the player has it already.
class ShowEventRewardNode : public story::ActionNode {
    REFLECTED(story::ActionNode)

    std::string windowId;
    std::string eventId;
    int rewardIndex = 0;

    void Start() override {
        ActionNode::Start();
        if (!ShowReward() || DoNotWaitForFinish) {
            Finish();
        }
    }
    void ForceFinish() override {
        const bool wasShown = IsRunningAtAll() || IsCompleted();
        ActionNode::ForceFinish();
        if (!wasShown) {
            ShowReward();
        }
    }

private:
    bool ShowReward() {
        auto* event = EventController::Find<CompositeEventItem>(eventId);
        auto* gifts = event ? event->GetPart<RewardPart>() : nullptr;
        if (!gifts || rewardIndex < 0 || rewardIndex >= std::ssize(gifts->rewards) ||
            gifts->IsReceived(rewardIndex) ||
            !ui::UIMainController::FindWindow<rewards::UIBaseRewardPopup>(windowId)) {
            return false;
        }
        gifts->ShowReward(
            rewardIndex,
            [self = engine::Ref(this)](const core::PopupCallbackParameters&) {
                if (self && self->IsRunning()) {
                    self->Finish();
                }
            },
            RewardPart::Queue::No, windowId);
        return true;
    }
};

FIELDS(StartEventNode, eventID, duration, priority)
FIELDS(EndEventNode, eventName, removeOnEnd)
FIELDS(StartedEventNode, id, started)
FIELDS(AvailableEventNode, id)
FIELDS(OpenEventPopupManualNode, eventName, trackSpecialEventShowUp)
FIELDS(ShowEventRewardNode, windowId, eventId, rewardIndex)

}  // namespace events
