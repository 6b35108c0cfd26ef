#include "analytics/DTOTeam.h"
#include "core/util/UIConstants.h"
#include "game/GameController.h"
#include "game/GameSteps.h"
#include "social/teams/TeamsController.h"
#include "social/teams/windows/TeamBadge.h"
#include "ui/windows/UIMainController.h"

namespace social {

// The way to the player's team from the park. It is there once the player can have one.
class UIMainTeamIcon : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<TeamBadge> badge;
    engine::Ref<engine::SceneObject> notificationIcon;  // somebody has written

    static inline engine::Ref<UIMainTeamIcon> OnTheScreen;

    void WhenCreated() override {
        OnTheScreen = this;
        TeamsController& teams = TeamsController::Instance();
        teams.OnMyTeamReady.Add(this, [this](const MyTeamItem&) { badge->ShowMine(); });
        teams.OnUpdateTeam.Add(this, [this] { badge->ShowMine(); });
        teams.OnLeaveTeam.Add(this, [this] { badge->ShowMine(); });
        teams.OnCheckNewChatMessages.Add(this, [this](bool areThereNew) {
            if (areThereNew) {
                notificationIcon->SetActive(true);
            }
        });
        teams.OnChatMessagesReady.Add(this,
                                      [this](const auto&) { notificationIcon->SetActive(false); });
    }
    void WhenEnabled() override { badge->ShowMine(); }
    // The first time, the park was entered before its screen was made.
    void WhenStarted() override {
        if (game::GameController::GameStarted()) {
            ShowIfAvailable();
        }
    }
    void ShowIfAvailable() { Object().SetActive(TeamsController::Instance().IsAvailable()); }

    void OnClick() {
        notificationIcon->SetActive(false);
        analytics::DTOJoinTeam::triggeredByAction = analytics::DTOJoinTeam::GENERAL;
        const bool hasTeam = TeamsController::Instance().CurrentTeam() != nullptr;
        const char* name =
            hasTeam ? core::UIConstants::WINDOW_TEAMS : core::UIConstants::POPUP_TEAM_INFO;
        if (ui::UIBaseWindow* window = ui::UIMainController::FindWindow(name)) {
            window->OpenWindow();
        }
    }
};

FIELDS(UIMainTeamIcon, badge, notificationIcon)
METHODS(UIMainTeamIcon, OnClick)

static void ShowTeams() {
    if (UIMainTeamIcon::OnTheScreen) {
        UIMainTeamIcon::OnTheScreen->ShowIfAvailable();
    }
}
static const game::ParkStep showTeams(game::ParkEntry::UpdateMainScreen, ShowTeams);
static const game::StartStep showTeamsOfNewSave(game::GameStart::ReadyAgain,
                                                [](game::Start) { ShowTeams(); });

}  // namespace social
