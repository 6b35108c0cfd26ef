#include "events/CompositeEventItem.h"

#include "analytics/AnalyticsConstants.h"
#include "core/graph/Holds.h"
#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"
#include "events/EventController.h"
#include "events/icons/UIEventNotificationController.h"
#include "events/parts/CoreTaskLogicEventPart.h"
#include "events/parts/PopupPart.h"
#include "game/products/BaseProductsPack.h"
#include "story/graph/ActionManager.h"
#include "ui/windows/UIMainController.h"

namespace events {

FIELDS(CompositeEventItem, uiFromBundle, parts, conditions)

bool CompositeEventItem::IsAvailable() {
    return core::AllHold(conditions) && EventItem::IsAvailable();
}

// --- its parts go along

void CompositeEventItem::Init() {
    EventItem::Init();
    for (const auto& part : parts) {
        part->Init(*this);
    }
}

void CompositeEventItem::StartEvent() {
    bool isFirst = !IsStarted();
    EventItem::StartEvent();
    if (isFirst) {
        for (const auto& part : parts) {
            part->StartEvent();
        }
    }
}

void CompositeEventItem::UpdateEvent() {
    EventItem::UpdateEvent();
    for (const auto& part : parts) {
        part->UpdateEvent();
    }
}

void CompositeEventItem::EndEvent() {
    EventItem::EndEvent();
    for (const auto& part : parts) {
        part->EndEvent();
    }
}

void CompositeEventItem::Clear() {
    isDropped = true;
    for (const auto& part : parts) {
        part->OnDisable();
        part->OnReset();
    }
}

std::vector<match3::ICoreTaskLogic*> CompositeEventItem::GetCoreTaskLogics() const {
    std::vector<match3::ICoreTaskLogic*> lent;
    for (CoreTaskLogicEventPart* part : GetParts<CoreTaskLogicEventPart>()) {
        if (part->IsLogicAvailable()) {
            lent.push_back(part);
        }
    }
    return lent;
}

// --- its gifts

void CompositeEventItem::Adopt(game::BaseProductsPack& gift, const std::string& which) const {
    if (gift.Key().empty()) {
        gift.SetKey(which.empty() ? id : id + "_" + which);
    }
    if (gift.SourceId().empty()) {
        gift.SetSourceId(id);
    }
    if (gift.SourceTypeId() == 0) {
        gift.SetSourceTypeId(analytics::AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_LOCATION);
    }
    gift.WhenRead();
}

// --- its icon and its window

std::string CompositeEventItem::Badge() const {
    for (const auto& part : parts) {
        if (std::string badge = part->Badge(); !badge.empty()) {
            return badge;
        }
    }
    return "";
}

void CompositeEventItem::NotificationTimerEnd() {
    UpdateEvent();
    if (auto* icons = UIEventNotificationController::Instance()) {
        icons->RemoveNotification(*this);
    }
    // It ends a moment later, also for who stays in the park.
    constexpr float UntilOver = 2;
    core::InvokeHelper::Invoke(
        engine::IfAlive(EventController::Instance(), &EventController::UpdateEvents), UntilOver);
}

UIEventWindow* CompositeEventItem::GetSpecialEventPopup() {
    if (auto* part = GetPart<PopupPart>()) {
        return part->GetSpecialEventPopup();
    }
    if (!m_Popup) {
        m_Popup = FindPopup(popupName, uiFromBundle ? Own::Yes : Own::No);
    }
    return Bind(m_Popup);
}

UIEventWindow* CompositeEventItem::FindPopup(const std::string& file, Own own) {
    if (file.empty() || !ui::UIMainController::HasInstance()) {
        return nullptr;
    }
    return Bind(dynamic_cast<UIEventWindow*>(
        ui::UIMainController::Instance()->GetWindow(file, own == Own::Yes ? file + id : file)));
}

// The last time that the event ran had the same window.
UIEventWindow* CompositeEventItem::Bind(UIEventWindow* window) {
    if (window && window->Item() != this) {
        window->Init(*this);
    }
    return window;
}

// Not before a scene has ended. By then the event may be over, too.
void CompositeEventItem::ShowPopup() {
    Afterwards([this] {
        if (!IsEventEnd()) {
            ShowPopupInQueue();
        }
    });
}

void CompositeEventItem::ShowPopupInQueue() {
    UIEventWindow* popup = GetSpecialEventPopup();
    if (popup && !popup->IsWindowVisible()) {
        popup->OpenWindowInQueue();
    }
}

void CompositeEventItem::Afterwards(std::function<void()> action) {
    story::ActionManager::Afterwards([event = engine::Ref(this), action = std::move(action)] {
        if (event && !event->isDropped) {
            action();
        }
    });
}

}  // namespace events
