#pragma once

#include "social/teams/windows/UITeamMemberItem.h"

namespace social {

// The player's team: its badge, what it asks of its members, and who sits there.
class UIMyTeamViewTab : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> raitingText;
    engine::Ref<engine::Label> necessaryLevelText;
    engine::Ref<engine::Label> teamTypeText;
    engine::Ref<engine::Label> membersCountText;
    engine::Refs<engine::SceneObject> hats;  // one on the blanket for each member
    engine::Ref<UITeamMemberItem> uiTeamMemberTemplate;
    engine::Ref<engine::RectTransform> uiTeamMembersRoot;
    engine::Ref<engine::SceneObject> editBtn;
    engine::Ref<engine::SceneObject> waitBlock;  // until the members are known
    engine::Ref<engine::SceneObject> alone;      // there while the player sits by themselves

    void WhenCreated() override;
    void WhenEnabled() override {
        HideDeleteButtons();
        UpdateUI();
    }
    void UpdateUI();

private:
    void ShowMembers(const MyTeamItem& team);
    void HideDeleteButtons();

    engine::Refs<UITeamMemberItem> rows;
};

}  // namespace social
