#pragma once

#include "ui/windows/UIPopupWindow.h"

namespace social {

// Leads to the network's own window that invites friends.
class UIInvitePopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "InvitePopup";

    void Invite();
};

}  // namespace social
