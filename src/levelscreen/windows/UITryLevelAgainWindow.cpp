#include "levelscreen/windows/UITryLevelAgainWindow.h"

#include "core/localization/Language.h"
#include "engine/base/IfAlive.h"
#include "engine/data/FieldText.h"
#include "game/Boosters.h"
#include "game/GameController.h"
#include "game/Lives.h"
#include "game/Purse.h"
#include "levelscreen/hud/HUDController.h"
#include "levelscreen/view/AudioAssistant.h"
#include "levelscreen/view/FieldCamera.h"
#include "match3/board/Constants.h"
#include "match3/events/Handlers.h"
#include "match3/levels/Leaves.h"
#include "match3/levels/LevelFlow.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/moves/SessionAssistant.h"
#include "shop/offers/SpecialOffersController.h"

namespace levelscreen {

using core::Language;
using game::GameController;

FIELDS(UITryLevelAgainWindow, livesDescription, livesIcon, infinityLivesIcon, leavesIcon,
       leavesCount, adsButton)
METHODS(UITryLevelAgainWindow, ButtonRetryAction, ButtonAdvertisementAction, ButtonCloseAction)

// --- opening and closing

void UITryLevelAgainWindow::OpenWindow() {
    game::Lives* lives = game::Lives::Instance();
    if (lives) {
        game::Boosters::Instance()->ClearSelectedBoosters();
        OnInfinityLivesChanged(lives->IsInfiniteLives());
        lives->OnIsInfiniteLivesChange.Remove(this, &UITryLevelAgainWindow::OnInfinityLivesChanged);
        lives->OnIsInfiniteLivesChange.Add(this, &UITryLevelAgainWindow::OnInfinityLivesChanged);
    }
    BoosterChoiceWindow::OpenWindow();
    // What lies beside this window may bring some.
    shop::SpecialOffersController::OnOffersChanged.Remove(this,
                                                          &UITryLevelAgainWindow::UpdateBoosters);
    shop::SpecialOffersController::OnOffersChanged.Add(this,
                                                       &UITryLevelAgainWindow::UpdateBoosters);
    HUDController::HideHUD();
    HUDController::ShowInventory();  // boosters are for sale
    HUDController::ShowAlice(false);
    UpdateBoosters();
    AudioAssistant::ShotWithFadeMusic(match3::Constants::YOU_LOSE_SOUND, 0.5f, 3, -3);
    // An event may have sent the player back to an earlier one.
    LevelNum->SetText(Title(Language::Get("PopupTitle.Level", "Match3"), game::Place::Level()));
}

void UITryLevelAgainWindow::OnInfinityLivesChanged(bool infinite) {
    const bool forLeaves = match3::Leaves::ArePaidFor(match3::SessionAssistant::Level());
    leavesIcon->SetActive(forLeaves);
    livesIcon->SetActive(!infinite && !forLeaves);
    infinityLivesIcon->SetActive(infinite && !forLeaves);
    const char* text = forLeaves ? LEAVES_TEXT : infinite ? LIVES_INFINITY_TEXT : LIVES_TEXT;
    livesDescription->SetText(Language::Get(text, "Match3"));
    leavesCount->SetText(std::to_string(
        game::Purse::Instance()->GetCurrency(core::SoftCurrencyType::SeamlessAnimal)));
    adsButton->ActivateButton();
}

void UITryLevelAgainWindow::CloseWindow() {
    shop::SpecialOffersController::OnOffersChanged.Remove(this,
                                                          &UITryLevelAgainWindow::UpdateBoosters);
    if (game::Boosters* boosters = game::Boosters::Instance()) {
        boosters->ClearSelectedBoosters();
        game::Lives::Instance()->OnIsInfiniteLivesChange.Remove(
            this, &UITryLevelAgainWindow::OnInfinityLivesChanged);
    }
    BoosterChoiceWindow::CloseWindow();
}

void UITryLevelAgainWindow::TryCloseWindowByEscapeButton() {
    if (IsWindowCompletelyOpen()) {
        ButtonCloseAction();
    }
}

// --- its buttons

// The last life may have gone elsewhere while this was open.
void UITryLevelAgainWindow::ButtonRetryAction() {
    game::Lives* lives = game::Lives::Instance();
    if (!IsWindowVisible()) {
        return;
    }
    if (lives && lives->GetHearts() < 1 &&
        !match3::Leaves::ArePaidFor(match3::SessionAssistant::Level())) {
        ButtonCloseAction();
    } else {
        ButtonAdvertisementAction();
    }
}

// The level reads what was chosen before CloseWindow() forgets it.
void UITryLevelAgainWindow::ButtonAdvertisementAction() {
    if (!match3::LevelLoadController::LoadCurrLevel()) {
        return ButtonCloseAction();
    }
    if (FieldCamera* camera = FieldCamera::Instance()) {
        camera->ShowField();
    }
    HUDController::HideAllAlice();
    HUDController::HideInventory();
    HUDController::ShowHUD();
    CloseWindow();
}

void UITryLevelAgainWindow::ButtonCloseAction() {
    if (!IsWindowVisible()) {
        return;
    }
    if (GameController::HasInstance()) {
        match3::QuitMatch3Level();
    }
    CloseWindow();
}

void UITryLevelAgainWindow::ShowBankPopup(core::BoosterType type) {
    HUDController::HideAlice(false);
    shop::Bank::Visit(source, engine::NameOf(type),
                      engine::IfAlive(this, &UITryLevelAgainWindow::ComeBackFromBank));
}

void UITryLevelAgainWindow::ComeBackFromBank() {
    UpdateBoosters();
    HUDController::ShowAlice(false);
}

}  // namespace levelscreen
