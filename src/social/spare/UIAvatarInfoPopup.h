#pragma once

#include "engine/canvas/Label.h"
#include "settings/avatars/AvatarItem.h"
#include "ui/windows/UIPopupWindow.h"

namespace social {

// Says how one gets an avatar.
class UIAvatarInfoPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    engine::Ref<engine::Label> _description;

    using UIPopupWindow::OpenPopup;
    void OpenPopup(const settings::AvatarItem& avatar);
};

}  // namespace social
