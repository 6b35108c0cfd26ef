#pragma once

#include "engine/canvas/Label.h"
#include "social/teams/windows/TeamBadge.h"
#include "ui/toolkit/TabGroup.h"

namespace social {

// All of the window of teams. It has two groups of pages: for who sits on a blanket, and for who
// looks for one.
class UIMainTeamsTab : public engine::Component, public ui::ITab {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> noInternetConnection;
    engine::Ref<ui::TabGroup> noTeamGroup;
    engine::Ref<ui::TabGroup> inTeamGroup;
    engine::Refs<TeamBadge> badges;     // all places that show the player's
    engine::Refs<engine::Label> names;  // ... and the team's name
    engine::Ref<ui::UIBaseWindow> parentWindow;

    bool IsAvailable() const override;
    void InitTab() override;
    void OpenTab() override;
    void CloseTab() override { Object().SetActive(false); }

private:
    enum class Page { Chat, Team };

    void OpenAnew();
    void OpenTeam();
    void Choose();
    void ShowTeam();
    void ShowTeamAtLast();
    void ShowGroup(bool hasTeam);
    void NoInternet();
    void WhenBackOnline();
};

}  // namespace social
