#include "events/tournaments/windows/UITournamentPopup.h"

#include "events/CompositeEventItem.h"
#include "events/tournaments/TournamentGameServer.h"
#include "events/tournaments/leaderboard/UITournamentTestUsersData.h"
#include "rewards/UIRewardTooltipPopup.h"
#include "social/profile/UIUserInputWindow.h"
#include "ui/windows/UIMainController.h"

namespace events {

FIELDS(UITournamentTab, number, disabled, enabled)
METHODS(UITournamentTab, Open)
FIELDS(UITournamentPopup, helperPopupName, leaderBoard)
METHODS(UITournamentPopup, ShowInfo, ShowRewardTooltip)

void UITournamentTab::SetActive(bool active) {
    disabled->SetActive(!active);
    enabled->SetActive(active);
}

void UITournamentTab::Open() {
    Object().FindAbove<UITournamentPopup>()->OpenTab(number);
}

// --- its tables

void UITournamentPopup::OnInit(CompositeEventItem& item) {
    UISpecialEventPopup::OnInit(item);
    item.OnUpdateEvent.Add(this, &UITournamentPopup::WhenUpdated);
}

// The others read there who the player is.
void UITournamentPopup::OpenWindow() {
    UISpecialEventPopup::OpenWindow();
    social::UIUserInputWindow::AskOnce();
}

TournamentPart* UITournamentPopup::CurrentTable() const {
    const std::vector<TournamentPart*> tables =
        Item() ? Item()->GetParts<TournamentPart>() : std::vector<TournamentPart*>();
    return m_lastTab < std::ssize(tables) ? tables[m_lastTab] : nullptr;
}

void UITournamentPopup::UpdateElements() {
    UISpecialEventPopup::UpdateElements();
    TournamentGameServer::Instance().SetDirtyLeaderBoards();  // others play, too
    OpenTab(m_lastTab);
}

void UITournamentPopup::OpenTab(int tab) {
    m_lastTab = tab;
    for (UITournamentTab* one : Object().FindAll<UITournamentTab>(engine::Inactive::Include)) {
        one->SetActive(one->number == tab);
    }
    UpdateTimerText();
    if (useTestData) {
        constexpr int Users = 100;
        leaderBoard->SetTestData(UITournamentTestUsersData::NewTestData(minePos, Users), lastPos);
    } else if (TournamentPart* table = CurrentTable()) {
        leaderBoard->SetData(*table);
    }
}

void UITournamentPopup::WhenUpdated() {
    if (IsWindowVisible()) {
        leaderBoard->UpdateView();
    }
}

// --- beside the list

void UITournamentPopup::UpdateTimerText() {
    UISpecialEventPopup::UpdateTimerText();
    if (const TournamentPart* table = CurrentTable()) {
        timerTextElement->SetText(table->TimeLeftText());
    }
}

void UITournamentPopup::ShowInfo() {
    if (auto* info = ui::UIMainController::FindWindow(helperPopupName)) {
        info->OpenWindow();
    }
}

bool UITournamentPopup::HasGift(int place) const {
    TournamentPart* table = CurrentTable();
    return !table || table->GetReward(place - 1);
}

void UITournamentPopup::ShowRewardTooltip(UITournamentUser* row) {
    if (TournamentPart* table = CurrentTable()) {
        rewards::UIRewardTooltipPopup::Show(table->GetReward(row->Rank() - 1),
                                            row->rewardIcon->Object());
    }
}

}  // namespace events
