#include "social/friends/UIFriend.h"

#include "account/friends/FacebookAvatars.h"
#include "engine/canvas/CanvasGroup.h"
#include "social/profile/ShowFace.h"
#include "social/profile/UIAvatarMask.h"

namespace social {

using account::FacebookAvatars;

FIELDS(UIFriend, icon, nameText, aboutText, checkBox, waitIcon)
METHODS(UIFriend, OnButtonClick)
FIELDS(UIFriendsContainer)

void UIFriend::OnOriginSet() {
    nameText->SetText(NameOrSomebody(Origin()->UserInfo.Name));
    aboutText->SetText(Origin()->UserInfo.About);
    aboutText->Object().SetActive(!Origin()->UserInfo.About.empty());
    Check(true);
    waiting.Stop();
    icon->Object().GetOrAdd<UIAvatarMask>();
    isWaiting = false;
    if (Origin()->UserInfo.PictureIsSilhouette) {
        icon->picture = "shared:nobody";
        SetInteractable(true);
    } else {
        waiting = WaitForPicture(Origin()->Key).Start();
    }
}

void UIFriend::Reset() {
    waiting.Stop();
    UIObject::Reset();
}

// One that couldn't be had is asked for again as long as somebody looks.
engine::Routine UIFriend::WaitForPicture(std::string id) {
    icon->picture = FacebookAvatars::GetAvatar(id);
    isWaiting = !FacebookAvatars::IsLoaded(id);
    SetInteractable(!isWaiting);
    while (!FacebookAvatars::IsLoaded(id)) {
        co_await engine::Seconds(0.2);
        FacebookAvatars::GetAvatar(id);
    }
    isWaiting = false;
    SetInteractable(true);
}

void UIFriend::OnButtonClick() {
    if (!isWaiting) {
        Check(!Active);
    }
}

void UIFriend::Check(bool active) {
    Active = active;
    checkBox->SetActive(active);
    Object().Need<engine::Image>().picture = active ? "shared:row-chosen" : "shared:row";
}

void UIFriend::SetInteractable(bool interactable) {
    constexpr float WaitingAlpha = 0.5f;
    auto& group = Object().Need<engine::CanvasGroup>();
    group.touchable = interactable;
    group.alpha = interactable ? 1 : WaitingAlpha;
    waitIcon->SetActive(isWaiting);
}

// --- the list

void UIFriendsContainer::DestroyInstance(UIFriend& row) {
    row.Reset();
    UIContainerWithPool::DestroyInstance(row);
}

void UIFriendsContainer::UpdateContainer(const account::FacebookActions::Friends& list) {
    DestroyAllInstances();
    friends.clear();
    for (const account::FacebookActions::FriendInfo& one : list) {
        friends.push_back(std::make_unique<Friend>());
        friends.back()->Key = one.Id;
        friends.back()->UserInfo = one;
        if (!Contains(*friends.back())) {
            Add(*friends.back());
        }
    }
    UpdateContainer();
}

}  // namespace social
