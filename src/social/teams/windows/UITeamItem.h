#pragma once

#include "engine/canvas/Label.h"
#include "social/teams/windows/TeamBadge.h"
#include "social/teams/windows/UISitDownButton.h"

namespace social {

// A team in a list: parts/TeamRow.scene. A tap tells more of it.
class UITeamItem : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<TeamBadge> badge;
    engine::Ref<engine::Label> nameText;
    engine::Ref<engine::Label> scoresText;
    engine::Ref<engine::Label> membersText;

    void Show(const TeamItem& shown);
    void OnContentButtonClick();

private:
    TeamItem team;
};

}  // namespace social
