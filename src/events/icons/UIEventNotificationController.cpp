/*
 * Creates, finds and removes the icons of events, and hides or shows the places they stand in.
 * CreateNotification clones the event's prefab under the anchor it names and files the icon under
 * the event's id, by which the other methods find it. The map only refers to the icons: they live
 * in the scene and may be gone before their entry is.
 */
#include "events/icons/UIEventNotificationController.h"

#include <utility>

#include "core/util/InstantiateExtension.h"
#include "core/util/Settings.h"
#include "engine/base/FindIn.h"
#include "engine/base/Log.h"
#include "game/GameSteps.h"
#include "settings/GeneralSettings.h"
#include "ui/badges/MainButton.h"

namespace events {

FIELDS(UIEventNotificationController, placements)

constexpr int FirstIcon = 1000;

static const game::ResetStep removeNotifications(game::GameReset::RemoveNotifications,
                                                 [](game::Start why) {
                                                     auto* icons =
                                                         UIEventNotificationController::Instance();
                                                     // A mere change of scene keeps the entries; a reset
                                                     // for another reason removes the icons.
                                                     if (icons && why != game::Start::NewScene) {
                                                         icons->RemoveAllNotifications();
                                                     }
                                                 });

void UIEventNotificationController::CreateNotification(EventItem& item) {
    UIEventNotification* original = item.GetNotificationElementPrefab();
    if (!original) {
        if (core::Settings::Get<settings::GeneralSettings>().DebugMode()) {
            engine::Log::Error("{0} notification is null", item.id);
        }
        return;
    }
    // If no placement has the event's anchor, no icon is made and GetNotification returns null for
    // it.
    if (auto* place = engine::FindIn(placements, item.anchor, &ui::UINotificationAnchor::anchor)) {
        UIEventNotification& icon = core::InstantiateExtension::InstantiateClone(
            *original, *(*place)->root, core::Sibling::SetAsLastSibling, core::CopyIs::On);
        icon.Object().SetName(item.id);
        // Behind the buttons of that place, in the order in which the events came.
        auto& button = icon.Object().GetOrAdd<ui::MainButton>();
        button.place = item.anchor;
        // The first icon gets 1000, the next 1001. The counter isn't lowered when icons are
        // removed, so a later one still lines up behind those that remain.
        button.order = FirstIcon + created++;
        // Filed before Init, because Init updates the icon at once, and for an event that has
        // already ended that calls RemoveNotification, which must find the entry.
        notifications[item.id] = &icon;
        icon.Init(item);
    }
}

UIEventNotification* UIEventNotificationController::GetNotification(const EventItem& item) const {
    auto icon = notifications.find(item.id);
    // Null has two meanings here: there is no entry, or the icon of the entry no longer exists.
    return icon == notifications.end() ? nullptr : icon->second.Get();
}

void UIEventNotificationController::RemoveNotification(const EventItem& item) {
    if (UIEventNotification* icon = GetNotification(item)) {
        icon->Object().Destroy();
    }
    // Erased even when no icon was found, which clears out an entry whose icon is already gone.
    notifications.erase(item.id);
}

void UIEventNotificationController::RemoveAllNotifications() {
    // The map is emptied first, so nothing looked up while the icons are being destroyed can lead
    // to one of them.
    for (auto& [id, icon] : std::exchange(notifications, {})) {
        if (icon) {
            icon->Object().Destroy();
        }
    }
}

void UIEventNotificationController::HideNotifications() {
    for (ui::UINotificationAnchor* place : placements) {
        // A place without an animation is passed over and stays as it is.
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
