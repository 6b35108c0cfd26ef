#include "social/friends/UIInvitePopup.h"

#include "account/FacebookActions.h"

namespace social {

FIELDS(UIInvitePopup)
METHODS(UIInvitePopup, Invite)

void UIInvitePopup::Invite() {
    CloseWindow();
    account::FacebookActions::TryOpenInviteFriends();
}

}  // namespace social
