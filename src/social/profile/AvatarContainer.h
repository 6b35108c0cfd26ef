#pragma once

#include "social/profile/UIAvatar.h"
#include "ui/toolkit/UIContainer.h"

namespace social {

// All avatars, to choose one. Whoever shows them keeps the choice.
class AvatarContainer : public ui::UIContainer<UIAvatar, settings::AvatarItem, int> {
    REFLECTED(ui::UIContainer<UIAvatar, settings::AvatarItem, int>)

    int avatarId = 0;                      // the chosen one
    engine::Ref<UIAvatar> _profileAvatar;  // shows it large

    void AddAvatars();  // what the player has, as it is now
    void OnAvatarClick(UIAvatar& avatar);

    int GetKey(const settings::AvatarItem& avatar) const override { return avatar.id; }

private:
    void UpdateSelections(int id);
    void FbLoginCallBack(bool isLoggedIn);
};

}  // namespace social
