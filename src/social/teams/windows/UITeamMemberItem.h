#pragma once

#include "engine/canvas/Label.h"
#include "social/teams/TeamItem.h"
#include "social/teams/windows/TeamBadge.h"

namespace social {

// Somebody who sits in a team: parts/TeamMember.scene.
class UITeamMemberItem : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> numberText;  // their place among the members
    engine::Ref<engine::Image> avatarIcon;
    engine::Ref<engine::Label> memberNameText;
    engine::Ref<engine::Label> lastOnlineText;
    engine::Ref<engine::SceneObject> statusImage;  // while they play
    engine::Ref<engine::SceneObject> leaderIcon;
    engine::Ref<engine::Label> teamHelpsText;  // lives given
    engine::Ref<engine::Label> levelText;
    engine::Ref<engine::SceneObject> deleteState;  // with it the founder sends them away

    engine::Event<> OnChosen;  // the row was tapped

    void Show(const TeamMemberItem& shown);
    void DisableDeleteButtons();
    void OnContentButtonClick();
    void OnDeleteButonClick();

private:
    bool IsPlayer() const;

    TeamMemberItem member;
};

}  // namespace social
