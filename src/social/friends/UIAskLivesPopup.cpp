#include "analytics/AnalyticsController.h"
#include "game/Lives.h"
#include "social/friends/UIFriendsPopup.h"

namespace social {

using analytics::AnalyticsController;
using analytics::DTOFBLives;
using analytics::ISocialHandler;

// Asks friends for a life each.
class UIAskLivesPopup : public UIFriendsPopup {
    REFLECTED(UIFriendsPopup)

protected:
    MessagesManager::Asks Asks() const override { return MessagesManager::Asks::Yes; }
    void Report(const DTOFBLives& sent) const override {
        AnalyticsController::Call(&ISocialHandler::AskLives, game::Lives::Instance()->GetHearts(),
                                  sent);
    }
};

FIELDS(UIAskLivesPopup)

// Gives friends a life each; the player keeps their own.
class UISendLivesPopup : public UIFriendsPopup {
    REFLECTED(UIFriendsPopup)

protected:
    MessagesManager::Asks Asks() const override { return MessagesManager::Asks::No; }
    void Report(const DTOFBLives& sent) const override {
        AnalyticsController::Call(&ISocialHandler::SendLives, sent);
    }
};

FIELDS(UISendLivesPopup)

}  // namespace social
