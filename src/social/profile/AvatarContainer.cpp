#include "social/profile/AvatarContainer.h"

#include "account/FacebookActions.h"
#include "analytics/DTOSocialConnect.h"
#include "core/util/Settings.h"
#include "game/GameController.h"
#include "settings/GameSettings.h"
#include "settings/avatars/ProfileAvatarsDatabase.h"
#include "social/profile/PlayerAvatar.h"
#include "ui/toolkit/IfThere.h"
#include "ui/windows/UIHintPopup.h"

namespace social {

using account::FacebookActions;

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

void AvatarContainer::FbLoginCallBack(bool isLoggedIn) {
    if (isLoggedIn) {
        AddAvatars();
        UpdateSelections(settings::ProfileAvatarsDatabase::SocialAvatar);
    }
}

void AvatarContainer::OnAvatarClick(UIAvatar& avatar) {
    const bool isOfFriends = avatar.Id() == settings::ProfileAvatarsDatabase::SocialAvatar;
    if (isOfFriends && !FacebookActions::IsFacebookLoggedIn()) {
        FacebookActions::OnFbLogin.RemoveAll(this);
        FacebookActions::OnFbLogin.Add(this, &AvatarContainer::FbLoginCallBack);
        FacebookActions::Source = analytics::DTOSocialConnect::SOURCE_PROFILE_POPUP;
        FacebookActions::LoginToFbWithInternetChecking(account::FbLoginRewardedType::None);
    } else if (avatar.Origin()->IsAvailable()) {
        UpdateSelections(avatar.Id());
    } else {
        ui::UIHintPopup::Say(avatar.Origin()->key.ToString());
    }
}

}  // namespace social
