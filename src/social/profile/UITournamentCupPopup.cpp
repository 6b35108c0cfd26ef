#include "social/profile/UITournamentCupPopup.h"

#include "core/util/InstantiateExtension.h"
#include "core/util/Settings.h"
#include "core/util/UIConstants.h"
#include "game/GameController.h"
#include "game/save/UserData.h"
#include "park/rating/RatingController.h"
#include "rewards/UIRewardPopupNew.h"
#include "social/profile/UIUserInputWindow.h"
#include "social/teams/TeamsController.h"
#include "ui/screen/IGameScreen.h"

namespace social {

FIELDS(UITournamentCupPopup, _userName, _raitingText, _progressBar, _teamView, _teamIcon, _teamName,
       _teamScoreText, _cupParents, _cupTemplate, _showRewardDelay)
METHODS(UITournamentCupPopup, OnChangeNameButtonClick, OnTeamButtonClick, OpenInfoPopup)

void UITournamentCupPopup::CreateWindow() {
    UIPopupWindow::CreateWindow();
    CreateCupViews();
    game::UserData::OnInputsChanged.Add(this, &UITournamentCupPopup::UpdateUserName);
}

void UITournamentCupPopup::CreateCupViews() {
    const std::vector<CupSettings::CupItem>& cups = CupController::Cups();
    for (std::size_t i = 0; i < std::min(cups.size(), _cupParents.size()); ++i) {
        CupView& view = core::InstantiateExtension::InstantiateClone(
            *_cupTemplate, *_cupParents[i], core::Sibling::SetAsLastSibling, core::CopyIs::On);
        view.SetItem(cups[i]);
        _cups.emplace_back(&view);
    }
}

void UITournamentCupPopup::OpenWindow() {
    if (auto* park = ui::IGameScreen::Find()) {
        park->HideHUD();
    }
    UIPopupWindow::OpenWindow();
    if (game::GameController::IsProgressLoaded()) {
        ShowAll();
        reward = TryShowRewardPopup().Start();
    }
}

void UITournamentCupPopup::ShowAll() {
    bool isNext = true;  // the first that is missing
    for (CupView* view : _cups) {
        const CupProgress progress =
            CupController::GetCupProgressBeforeRewardReceive(view->CupId());
        const bool isMissing = progress.totalPoints == 0;
        view->SetProgress(progress);
        view->ShowAsNext(isNext && isMissing);
        isNext = isNext && !isMissing;
    }
    UpdateUserName();
    UpdateRaiting();
    UpdateTeam();
}

void UITournamentCupPopup::CloseWindow() {
    reward.Stop();
    UIPopupWindow::CloseWindow();
    if (auto* park = ui::IGameScreen::Find()) {
        park->ShowDefaultPanel();
    }
}

void UITournamentCupPopup::UpdateUserName() {
    const std::string name = game::GameController::GetUserInput("name");
    _userName->SetText(name.empty() ? core::Language::Get("ProfileWindow.Name", "Common") : name);
}

void UITournamentCupPopup::UpdateRaiting() {
    if (const auto* rating = core::Settings::Find<park::RatingController>()) {
        const int points = rating->CurrentValue();
        _raitingText->SetText(std::to_string(rating->CurrentLevel()));
        _progressBar->ShowAt(rating->NextGoal().pointsNeeded, points);
    }
}

void UITournamentCupPopup::UpdateTeam() {
    const TeamsController& teams = TeamsController::Instance();
    const MyTeamItem* team = teams.CurrentTeam();
    _teamView->SetActive(teams.IsAvailable());
    _teamIcon->ShowMine();
    _teamName->SetText(team ? std::string(team->name)
                            : core::Language::Get("Teams.Find", "Journal"));
    _teamScoreText->Object().SetActive(team);
    _teamScoreText->SetText(team ? std::to_string(team->rating) : "");
}

void UITournamentCupPopup::OnChangeNameButtonClick() {
    UIUserInputWindow::AskWhoPlays();
}

void UITournamentCupPopup::OnTeamButtonClick() {
    ClosePopupDenied();
    if (auto* teams = ui::UIMainController::FindWindow(core::UIConstants::WINDOW_TEAMS)) {
        teams->OpenWindow();
    }
}

void UITournamentCupPopup::OpenInfoPopup() {
    if (auto* info = ui::UIMainController::FindWindow<ui::UIPopupWindow>("ProfileInfoPopup")) {
        StepAside();
        info->OpenPopup([self = engine::Ref(this)](const core::PopupCallbackParameters&) {
            if (self) {
                self->OpenWindow();
            }
        });
    }
}

// The player has it before it is shown, so it comes once. Afterwards the next one has its turn.
engine::Routine UITournamentCupPopup::TryShowRewardPopup() {
    co_await engine::Seconds(_showRewardDelay);
    const std::optional<CupReward> next = CupController::GetNextCupReward();
    if (!next) {
        co_return;
    }
    StepAside();
    CupController::ReceiveReward(*next);
    rewards::UIRewardPopupNew::Claim(
        next->pack, [self = engine::Ref(this)](const core::PopupCallbackParameters&) {
            if (self) {
                self->OpenWindow();
            }
        });
}

}  // namespace social
