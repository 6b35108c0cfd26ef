#pragma once

#include <memory>
#include <string>
#include <vector>

#include "account/FacebookActions.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/scene/Routine.h"
#include "ui/toolkit/UIContainerWithPool.h"

namespace social {

// What a row of the friends' list shows.
struct Friend : engine::Referable {
    std::string Key;  // the friend's number in the network
    account::FacebookActions::FriendInfo UserInfo;
};

// A friend to choose, on an image with a CanvasGroup. Until their picture has come, nobody can
// press the row.
class UIFriend : public ui::UIObject<Friend> {
    REFLECTED(ui::UIObject<Friend>)

    engine::Ref<engine::Image> icon;
    engine::Ref<engine::Label> nameText;
    engine::Ref<engine::Label> aboutText;  // what the network says of them; or nothing
    engine::Ref<engine::SceneObject> checkBox;
    engine::Ref<engine::SceneObject> waitIcon;

    bool Active = true;  // chosen

    bool waitForImage() const { return isWaiting; }
    bool IsSelected() const { return Active && !isWaiting; }

    void OnOriginSet() override;
    void Reset() override;
    void OnButtonClick();
    void Check(bool active);
    void SetInteractable(bool interactable);

private:
    engine::Routine WaitForPicture(std::string id);

    bool isWaiting = false;
    engine::RoutineHandle waiting;
};

// The player's friends, each with a row.
class UIFriendsContainer : public ui::UIContainerWithPool<UIFriend, Friend, std::string> {
    REFLECTED(ui::UIContainerWithPool<UIFriend, Friend, std::string>)

    std::string GetKey(const Friend& one) const override { return one.Key; }
    void DestroyInstance(UIFriend& row) override;

    using UIContainerWithPool::UpdateContainer;
    void UpdateContainer(const account::FacebookActions::Friends& list);

private:
    std::vector<std::unique_ptr<Friend>> friends;
};

}  // namespace social
