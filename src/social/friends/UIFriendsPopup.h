#pragma once

#include "analytics/DTOFBLives.h"
#include "engine/canvas/Control.h"
#include "social/MessagesManager.h"
#include "social/friends/UIFriend.h"
#include "ui/windows/UIPopupWindow.h"

namespace social {

// Friends to choose, all of them at first, and a button that does something with those.
class UIFriendsPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    engine::Ref<UIFriendsContainer> FriendsContainer;
    engine::Ref<engine::SceneObject> SelectAllFlag;
    engine::Ref<engine::Control> ButtonObject;
    engine::Ref<engine::SceneObject> _list;
    engine::Ref<engine::SceneObject> _lostConnectionBlock;  // in place of the list
    engine::Ref<engine::SceneObject> _waitBlock;            // until it comes
    engine::Ref<engine::SceneObject> _buttons;
    bool useTestData = false;  // testers look at made-up friends

    void OpenWindow() override;
    using UIPopupWindow::CloseWindow;
    void CloseWindow() override;
    void EachStep() override;

    void CheckAll();
    void SendLives();  // or the request for some

protected:
    virtual MessagesManager::Asks Asks() const = 0;
    virtual void Report(const analytics::DTOFBLives& sent) const = 0;

private:
    using Friends = account::FacebookActions::Friends;
    enum class Block { Wait, List, LostConnection };

    void Show(Block block);
    void FacebookFriendsReady(const std::optional<Friends>& friends);
    void InviteInstead();
    void OnSent(bool success);

    int _selectedFriendsCount = 0;
    bool AllSelected = true;
    bool isSending = false;
};

}  // namespace social
