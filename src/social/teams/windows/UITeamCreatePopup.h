#pragma once

#include "engine/canvas/TextField.h"
#include "shop/Bank.h"
#include "social/teams/TeamItem.h"
#include "social/teams/windows/TeamBadge.h"
#include "ui/widgets/UIPrice.h"
#include "ui/windows/UIPopupWindow.h"

namespace social {

// The player spreads a blanket of their own: its name, what it says of itself, its badge, and who
// may sit down.
class UITeamCreatePopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "TeamCreatePopup";

    engine::Ref<engine::TextField> teamNameInput;
    engine::Ref<engine::TextField> descriptionInput;
    engine::Ref<TeamBadge> badge;
    engine::Ref<engine::Label> teamTypeText;
    engine::Ref<engine::Label> necessaryLevelText;
    shop::PurchaseSource source;
    int maxDescriptionLength = 100;

    using UIPopupWindow::OpenWindow;
    void OpenWindow() override;

    void OnTypeButtonClick();
    void OnNextNecessaryLevelClick();
    void OnPrevNecessaryLevelClick();
    void OnChooseBadgeButtonClick();
    void OnCreateTeamButtonClick();

protected:
    virtual void Fill();  // with what it begins with
    bool IsFine() const;  // if not, the player is told what isn't
    void ShowChoices() const;

    TeamItem team;  // as chosen so far

private:
    ui::UIPrice& CreateTeamButton() const;
};

}  // namespace social
