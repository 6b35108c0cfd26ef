#include "social/profile/AvatarContainer.h"

#include "core/util/Settings.h"
#include "game/GameController.h"
#include "settings/GameSettings.h"
#include "settings/avatars/ProfileAvatarsDatabase.h"
#include "social/profile/PlayerAvatar.h"
#include "ui/toolkit/IfThere.h"
#include "ui/windows/UIHintPopup.h"

namespace social {

FIELDS(AvatarContainer, _profileAvatar)

void AvatarContainer::AddAvatars() {
    const auto* avatars = core::Settings::Get<settings::GameSettings>().avatarsSettings.Get();
    if (!avatars || !game::GameController::IsProgressLoaded()) {
        return;
    }
    for (const auto& avatar : avatars->items) {
        UIAvatar* view = GetByOrigin(*avatar);
        if (view) {
            view->SetOrigin(avatar.get());
        } else {
            view = Add(*avatar);
            view->Object().SetName("avatar " + std::to_string(avatar->id));
        }
        view->Object().SetActive(!avatar->isHide || avatar->IsAvailable());
    }
    UpdateSelections(PlayerAvatar::ChosenId());
}

void AvatarContainer::UpdateSelections(int id) {
    avatarId = id;
    Foreach([id](UIAvatar& view) { ui::SetActiveIfThere(view.avatarSelection, view.Id() == id); });
    PlayerAvatar::Show(id, *_profileAvatar);
}

void AvatarContainer::OnAvatarClick(UIAvatar& avatar) {
    // Awaits UIFriend: the picture of the social network needs a login first, from "ProfilePopup".
    if (avatar.Origin()->IsAvailable()) {
        UpdateSelections(avatar.Id());
    } else {
        ui::UIHintPopup::Say(avatar.Origin()->key.ToString());
    }
}

}  // namespace social
