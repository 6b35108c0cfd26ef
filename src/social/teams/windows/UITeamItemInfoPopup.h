#pragma once

#include "social/teams/windows/UISitDownButton.h"
#include "social/teams/windows/UITeamMemberItem.h"
#include "ui/windows/UIPopupWindow.h"

namespace social {

// Tells of a team before one sits down there.
class UITeamItemInfoPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "TeamItemInfoPopup";

    engine::Ref<TeamBadge> badge;
    engine::Ref<engine::Label> nameText;
    engine::Ref<engine::Label> descriptionText;
    engine::Ref<engine::Label> minLevelText;
    engine::Ref<engine::Label> ratingText;
    engine::Ref<engine::Label> membersCountText;
    engine::Ref<engine::Label> typeText;
    engine::Ref<UISitDownButton> sitDown;
    engine::Ref<UITeamMemberItem> uiTeamMemberTemplate;
    engine::Ref<engine::RectTransform> uiTeamMembersRoot;
    engine::Ref<engine::SceneObject> waitBlock;

    void SetTeam(const TeamItem& shown);
    void WhenCreated() override;

private:
    void OnTeamMembersReady(const TeamItem& of, const std::vector<TeamMemberItem>& members);

    TeamItem team;
    engine::Refs<UITeamMemberItem> rows;
};

}  // namespace social
