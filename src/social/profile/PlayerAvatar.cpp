#include "social/profile/PlayerAvatar.h"

#include <charconv>

#include "account/FacebookActions.h"
#include "core/util/Settings.h"
#include "game/GameController.h"
#include "game/save/UserData.h"
#include "settings/GameSettings.h"
#include "settings/avatars/ProfileAvatarsDatabase.h"

namespace social {

FIELDS(PlayerAvatar)

int PlayerAvatar::ChosenId() {
    const std::string chosen = game::GameController::GetUserInput("aid");
    int id = 0;  // also for what is no number
    std::from_chars(chosen.data(), chosen.data() + chosen.size(), id);
    return id;
}

void PlayerAvatar::Show(int id, UIAvatar& view) {
    const auto* avatars = core::Settings::Get<settings::GameSettings>().avatarsSettings.Get();
    if (auto* avatar = avatars ? avatars->GetAvatarById(id) : nullptr) {
        view.SetOrigin(avatar);
    }
}

void PlayerAvatar::WhenCreated() {
    game::UserData::OnInputsChanged.Add(this, &PlayerAvatar::ShowChosen);
    // The picture may be the one in the friends' network.
    account::FacebookActions::OnFbLogout.Add(this, &PlayerAvatar::ShowChosen);
    account::FacebookActions::OnUserInfoReady.Add(this, [this](const auto&) { ShowChosen(); });
}

}  // namespace social
