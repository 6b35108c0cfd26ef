#include "events/icons/UIEventNotificationController.h"

#include <algorithm>
#include <utility>

#include "core/util/InstantiateExtension.h"
#include "core/util/Settings.h"
#include "engine/base/FindIn.h"
#include "engine/base/Log.h"
#include "game/GameSteps.h"
#include "mainscreen/UIGameWindow.h"
#include "settings/GeneralSettings.h"
#include "ui/windows/UIMainController.h"

namespace events {

using ui::NotificationAnchor;

FIELDS(UIEventNotificationController, placements)

static const game::ResetStep removeNotifications(game::GameReset::RemoveNotifications,
                                                 [](game::Start why) {
                                                     auto* icons =
                                                         UIEventNotificationController::Find();
                                                     if (icons && why != game::Start::NewScene) {
                                                         icons->RemoveAllNotifications();
                                                     }
                                                 });

UIEventNotificationController* UIEventNotificationController::Find() {
    auto* park = ui::MadeWindow<mainscreen::UIGameWindow>();
    return park ? park->eventNotificationController.Get() : nullptr;
}

void UIEventNotificationController::CreateNotification(EventItem& item) {
    UIEventNotification* original = item.GetNotificationElementPrefab();
    if (!original) {
        if (core::Settings::Get<settings::GeneralSettings>().DebugMode()) {
            engine::Log::Error("{0} notification is null", item.id);
        }
        return;
    }
    if (engine::SceneObject* place = FindPlace(item.anchor)) {
        UIEventNotification& icon = core::InstantiateExtension::InstantiateClone(
            *original, *place, core::Sibling::SetAsLastSibling, core::CopyIs::On);
        icon.Object().SetName(item.id);
        notifications[item.id] = &icon;
        icon.Init(item);
    }
}

static NotificationAnchor AcrossFrom(NotificationAnchor anchor) {
    switch (anchor) {
        case NotificationAnchor::LeftBottom:
            return NotificationAnchor::RightBottom;
        case NotificationAnchor::LeftMiddle:
            return NotificationAnchor::RightMiddle;
        case NotificationAnchor::RightBottom:
            return NotificationAnchor::LeftBottom;
        case NotificationAnchor::RightMiddle:
            return NotificationAnchor::LeftMiddle;
        default:
            return anchor;
    }
}

engine::SceneObject* UIEventNotificationController::FindPlace(NotificationAnchor wanted) const {
    constexpr int MostOnASide = 3;
    auto rootOf = [this](NotificationAnchor anchor) {
        auto* place = engine::FindIn(placements, anchor, &ui::UINotificationAnchor::anchor);
        return place ? (*place)->root.Get() : nullptr;
    };
    auto hasRoom = [this](const engine::SceneObject* root) {
        return root && std::ranges::count_if(notifications, [root](const auto& icon) {
                           return icon.second && icon.second->Object().Parent() == root;
                       }) < MostOnASide;
    };
    engine::SceneObject* across = rootOf(AcrossFrom(wanted));
    return !hasRoom(rootOf(wanted)) && hasRoom(across) ? across : rootOf(wanted);
}

UIEventNotification* UIEventNotificationController::GetNotification(const EventItem& item) const {
    auto icon = notifications.find(item.id);
    return icon == notifications.end() ? nullptr : icon->second.Get();
}

void UIEventNotificationController::RemoveNotification(const EventItem& item) {
    if (UIEventNotification* icon = GetNotification(item)) {
        icon->Object().Destroy();
    }
    notifications.erase(item.id);
}

void UIEventNotificationController::RemoveAllNotifications() {
    for (auto& [id, icon] : std::exchange(notifications, {})) {
        if (icon) {
            icon->Object().Destroy();
        }
    }
}

void UIEventNotificationController::HideNotifications() {
    for (ui::UINotificationAnchor* place : placements) {
        if (place->anchorAnimation) {
            place->anchorAnimation->HideElement(ui::UIAnimationMode::Default);
        }
    }
}

void UIEventNotificationController::ShowNotifications() {
    for (ui::UINotificationAnchor* place : placements) {
        if (place->anchorAnimation) {
            place->anchorAnimation->ShowElement(ui::UIAnimationMode::Default);
        }
    }
}

}  // namespace events
