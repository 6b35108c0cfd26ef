#pragma once

#include "engine/canvas/Label.h"
#include "engine/scene/Routine.h"
#include "social/cups/CupView.h"
#include "social/teams/windows/TeamBadge.h"
#include "ui/windows/UIPopupWindow.h"

namespace social {

// The player's profile: name and picture, the park's rating, and the shelf with the cups. Presents
// for cups are handed out here, one by one.
class UITournamentCupPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "TournamentCupPopup";

    engine::Ref<engine::Label> _userName;
    engine::Ref<engine::Label> _raitingText;     // its level
    engine::Ref<ui::UIProgress> _progressBar;    // towards the next one
    engine::Ref<engine::SceneObject> _teamView;  // the player's team, or the way to one
    engine::Ref<TeamBadge> _teamIcon;
    engine::Ref<engine::Label> _teamName;
    engine::Ref<engine::Label> _teamScoreText;
    engine::Refs<engine::SceneObject> _cupParents;  // places on the shelf, in the settings' order
    engine::Ref<CupView> _cupTemplate;
    float _showRewardDelay = 1;  // seconds

    void OpenWindow() override;
    void CloseWindow() override;
    void OnChangeNameButtonClick();
    void OnTeamButtonClick();
    void OpenInfoPopup();  // what the rating and the cups are for

protected:
    void CreateWindow() override;

private:
    void CreateCupViews();
    void ShowAll();
    void UpdateUserName();
    void UpdateRaiting();
    void UpdateTeam();
    engine::Routine TryShowRewardPopup();

    std::vector<engine::Ref<CupView>> _cups;
    engine::RoutineHandle reward;  // stops with the window
};

}  // namespace social
