#include "tools/selfplay/EventPlayer.h"

#include "events/CompositeEventItem.h"
#include "events/EventController.h"
#include "events/icons/UIEventNotification.h"
#include "events/icons/UIEventNotificationController.h"
#include "events/parts/LevelEventPart.h"
#include "events/tasks/TaskView.h"
#include "events/tasks/UIDailySubTaskPopup.h"
#include "events/windows/UILevelsEventPopup.h"

namespace tools {

bool EventPlayer::TapIcon() {
    using events::CompositeEventItem;
    auto* icons = events::UIEventNotificationController::Instance();
    for (CompositeEventItem* event :
         events::EventController::Instance()->GetEvents<CompositeEventItem>()) {
        auto* levels = event->GetPart<events::LevelEventPart>();
        auto* icon = icons ? icons->GetNotification(*event) : nullptr;
        if (icon && levels && levels->GetCurrentLevel() + 1 < levels->match3Data.level) {
            icon->OnSelect();
            return true;
        }
    }
    return false;
}

bool EventPlayer::PressPlay(ui::UIBaseWindow& window) {
    auto* event = dynamic_cast<events::UISpecialEventPopup*>(&window);
    if (!event || !event->match3Button || !event->match3Button->Object().IsActive()) {
        return false;
    }
    event->match3Button->OnClickButton();
    return true;
}

bool EventPlayer::TakeReward(ui::UIBaseWindow& window) {
    auto* levels = dynamic_cast<events::UILevelsEventPopup*>(&window);
    if (levels && levels->OpenWaitingGift()) {
        return true;
    }
    for (events::TaskView* card : window.Object().FindAll<events::TaskView>()) {
        if (card->Task() && card->Task()->IsRewardDue()) {
            card->Claim();
            return true;
        }
    }
    for (auto* line : window.Object().FindAll<events::UIDailySubTaskPopup>()) {
        if (line->Task() && line->Task()->IsRewardDue()) {
            line->OnPlayButtonClick();
            return true;
        }
    }
    return false;
}

}  // namespace tools
