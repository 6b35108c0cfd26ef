#include "social/teams/windows/UITeamCreatePopup.h"

#include "core/localization/Language.h"
#include "engine/base/Text.h"
#include "engine/data/FieldText.h"
#include "engine/text/Font.h"
#include "game/LevelLines.h"
#include "game/Purse.h"
#include "social/teams/TeamsController.h"
#include "social/teams/windows/UITeamBadgeSelectionPopup.h"
#include "ui/windows/UIMainController.h"

namespace social {

FIELDS(UITeamCreatePopup, teamNameInput, descriptionInput, badge, teamTypeText, necessaryLevelText,
       source, maxDescriptionLength)
METHODS(UITeamCreatePopup, OnTypeButtonClick, OnNextNecessaryLevelClick, OnPrevNecessaryLevelClick,
        OnChooseBadgeButtonClick, OnCreateTeamButtonClick)

static constexpr int LowestLevel = 35;  // from which there are teams

static std::string Say(const std::string& key) {
    return core::Language::Get(key, "Journal");
}

// Markup would turn into colours elsewhere, and letters that no font has into nothing.
static bool IsReadable(char32_t letter) {
    return letter != U'<' && letter != U'>' && engine::Font::Find("").Has(letter);
}

void UITeamCreatePopup::OpenWindow() {
    teamNameInput->limit = TeamsController::Instance().maxTeamNameLength;
    teamNameInput->accepts = IsReadable;
    descriptionInput->limit = maxDescriptionLength;
    descriptionInput->accepts = IsReadable;
    teamNameInput->isDraft = true;
    descriptionInput->isDraft = true;
    Fill();
    teamNameInput->SetText(team.name);
    descriptionInput->SetText(team.description);
    ShowChoices();
    UIPopupWindow::OpenWindow();
}

void UITeamCreatePopup::Fill() {
    const TeamType type = team.Type();  // as it was chosen last
    team = TeamItem();
    team.SetType(type);
    team.minLevel = LowestLevel;
    CreateTeamButton().Refresh(TeamsController::Instance().createTeamPrice);
}

ui::UIPrice& UITeamCreatePopup::CreateTeamButton() const {
    return *engine::Ref(Object().Find<ui::UIPrice>(engine::Inactive::Include));
}

// --- choosing

void UITeamCreatePopup::ShowChoices() const {
    badge->Show(team.badge);
    teamTypeText->SetText(Say("Teams.TeamType." + engine::NameOf(team.Type())));
    necessaryLevelText->SetText(std::to_string(team.minLevel));
}

void UITeamCreatePopup::OnTypeButtonClick() {
    team.SetType(team.Type() == TeamType::Opened ? TeamType::Closed : TeamType::Opened);
    ShowChoices();
}

// 35, 50, 75, 100 and so on.
void UITeamCreatePopup::OnNextNecessaryLevelClick() {
    team.minLevel += team.minLevel == LowestLevel ? 15 : 25;
    ShowChoices();
}

void UITeamCreatePopup::OnPrevNecessaryLevelClick() {
    team.minLevel = std::max(team.minLevel - 25, LowestLevel);
    ShowChoices();
}

void UITeamCreatePopup::OnChooseBadgeButtonClick() {
    if (auto* choice = ui::Window<UITeamBadgeSelectionPopup>()) {
        choice->Choose(team.badge, [this](int chosen) {
            team.badge = chosen;
            ShowChoices();
        });
    }
}

// --- founding

static bool HasBadWord(engine::TextField& field) {
    const bool isBad = TeamsController::HasBadWord(field.Text());
    if (isBad) {
        field.SetText("");
    }
    return isBad;
}

bool UITeamCreatePopup::IsFine() const {
    if (engine::Trim(teamNameInput->Text()).empty()) {
        TeamsController::ShowHint("Teams.Create.EmptyName");
        return false;
    }
    if (HasBadWord(*teamNameInput) || HasBadWord(*descriptionInput)) {
        return false;
    }
    if (team.minLevel > game::LevelLines::Instance()->GetMatch3Level()) {
        TeamsController::ShowHint("Teams.Conditions.LowLevel");
        return false;
    }
    return TeamsController::IsInternetConnection();
}

void UITeamCreatePopup::OnCreateTeamButtonClick() {
    if (!IsFine()) {
        return;
    }
    const settings::Price price = CreateTeamButton().price;
    if (game::Purse::Instance()->TrySubstractCurrency(price.value, price.currencyType)) {
        TeamsController::Instance().CreateTeam(teamNameInput->Text(), descriptionInput->Text(),
                                               team.badge, team.Type(), team.minLevel, price);
        ClosePopupAccepted();
    } else if (price.currencyType == core::SoftCurrencyType::Coins) {
        shop::Bank::Visit(source, source.buySourceId.key, [] {});
    }
}

}  // namespace social
