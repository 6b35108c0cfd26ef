#include "account/FacebookActions.h"
#include "engine/scene/SceneObject.h"
#include "ui/windows/UIPopupWindow.h"

namespace shop {

using account::FacebookActions;

// Two buttons in a window about lives. It makes room for the friends.
class LivesOfFriends : public engine::Component {
    REFLECTED(engine::Component)

    void AskForLives() {
        Object().FindAbove<ui::UIPopupWindow>()->ClosePopupDenied();
        FacebookActions::TryOpenAskLives();
    }
    void SendLives() {
        Object().FindAbove<ui::UIPopupWindow>()->ClosePopupDenied();
        FacebookActions::TryOpenSendLives();
    }
};

FIELDS(LivesOfFriends)
METHODS(LivesOfFriends, AskForLives, SendLives)

}  // namespace shop
