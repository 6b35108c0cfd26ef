#include "social/teams/windows/UITeamItem.h"

#include "engine/base/Format.h"
#include "social/teams/TeamsController.h"
#include "social/teams/windows/UITeamItemInfoPopup.h"
#include "ui/windows/UIMainController.h"

namespace social {

FIELDS(UITeamItem, badge, nameText, scoresText, membersText, placeText, medal)
METHODS(UITeamItem, OnContentButtonClick)

void UITeamItem::Show(const TeamItem& shown) {
    team = shown;
    const TeamsController& teams = TeamsController::Instance();
    const bool isMine = teams.CurrentTeam() && teams.CurrentTeam()->id == team.id;
    Object().Need<engine::Image>().picture = isMine ? "shared:row-chosen" : "shared:row";
    badge->Show(team.badge);
    nameText->SetText(team.name);
    scoresText->SetText(std::to_string(team.rating));
    membersText->SetText(engine::Format("{0} / {1}", team.membersCount, teams.maxTeamMembers));
    if (auto* into = Object().Find<UISitDownButton>(engine::Inactive::Include)) {
        into->Show(team);
    }
    if (placeText && medal) {
        ShowPlace(Object().SiblingIndex() + 1);
    }
}

void UITeamItem::ShowPlace(int place) {
    const bool hasMedal = place <= 3;
    medal->Object().SetActive(hasMedal);
    medal->picture = engine::Format("events:place-{0}", hasMedal ? place : 1);
    placeText->SetText(hasMedal ? "" : std::to_string(place));
}

void UITeamItem::OnContentButtonClick() {
    if (auto* more = ui::Window<UITeamItemInfoPopup>()) {
        more->SetTeam(team);
        more->OpenPopup();
    }
}

}  // namespace social
