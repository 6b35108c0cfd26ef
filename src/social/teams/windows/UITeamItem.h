#pragma once

#include "engine/canvas/Label.h"
#include "social/teams/windows/TeamBadge.h"
#include "social/teams/windows/UISitDownButton.h"

namespace social {

// A team in a list. A tap tells more of it.
class UITeamItem : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<TeamBadge> badge;
    engine::Ref<engine::Label> nameText;
    engine::Ref<engine::Label> scoresText;
    engine::Ref<engine::Label> membersText;
    engine::Ref<engine::Label> placeText;  // where teams stand in the order of their points
    engine::Ref<engine::Image> medal;      // the first three have one instead

    void Show(const TeamItem& shown);
    void OnContentButtonClick();

private:
    void ShowPlace(int place);

    TeamItem team;
};

}  // namespace social
