/*
 * Handles clicks on boosters before a level: a locked one goes to the derived window, one that has
 * run out is offered for sale, and any other is switched between chosen and not chosen. The choice
 * itself is kept in game::Boosters, so the elements are updated after each change.
 */
#include "levelscreen/windows/BoosterChoiceWindow.h"

#include "core/localization/Language.h"
#include "core/util/Settings.h"
#include "engine/base/FindIn.h"
#include "engine/base/Format.h"
#include "game/Boosters.h"
#include "game/GameController.h"
#include "levelscreen/windows/UIBuyBoosterWindow.h"
#include "match3/events/Handlers.h"
#include "match3/levels/BoosterUse.h"
#include "match3/levels/Leaves.h"
#include "settings/GameSettings.h"

namespace levelscreen {

using game::GameController;

FIELDS(BoosterChoiceWindow, LevelNum, boosterElements, source)
METHODS(BoosterChoiceWindow, UpdateBoosters, BuyBoostA, BuyBoostB, BuyBoostC)

void BoosterChoiceWindow::UpdateBoosters() {
    if (GameController::HasInstance()) {
        for (const engine::Ref<UIBoosterElement>& booster : boosterElements) {
            booster->UpdateElement();
        }
    }
}

UIBoosterElement* BoosterChoiceWindow::GetBoosterElementByType(core::BoosterType type) const {
    auto* found = engine::FindIn(boosterElements, type,
                                 [](const auto& booster) { return booster->boosterType; });
    return found ? found->Get() : nullptr;
}

void BoosterChoiceWindow::OnBoosterButtonClick(core::BoosterType type) {
    game::Boosters* boosters = game::Boosters::Instance();
    if (!boosters) {
        return;
    }
    // Asked before the count, so that a locked booster is never offered for sale.
    if (boosters->IsBoosterLocked(type)) {
        return OnLockedClick(type);
    }
    // An unlimited booster can be chosen even with a count of 0.
    if (boosters->GetBoosterCount(type) == 0 && !boosters->IsActiveUnlimitedBooster(type)) {
        // The answer comes later, when this window may be gone, hence the check of self.
        UIBuyBoosterWindow::Offer(type, [self = engine::Ref(this), type](const auto& answer) {
            if (self) {
                self->ProcessBuyPopupCallback(type, answer);
            }
        });
        return;
    }
    if (boosters->IsBoosterSelected(type)) {
        boosters->DeselectBooster(type);
    } else {
        boosters->SelectBooster(type);
    }
    UpdateBoosters();
}

void BoosterChoiceWindow::ProcessBuyPopupCallback(core::BoosterType type,
                                                  const core::PopupCallbackParameters& answer) {
    game::Boosters* boosters = game::Boosters::Instance();
    if (boosters && answer.CallbackType == core::PopupCallbackType::Accepted) {
        // What was bought is selected at once, since the player clicked it to take it along. If
        // the purchase fails, the derived window shows the bank.
        if (match3::TryBuy3Boosters(type, match3::BoostersInAPack)) {
            match3::EventManager::Notify(&match3::IBoosterHandler::BuyBooster, type, 1);
            boosters->SelectBooster(type);
        } else {
            ShowBankPopup(type);
        }
    }
    // Runs after a refusal too.
    UpdateBoosters();
}

std::string BoosterChoiceWindow::Title(const std::string& levelText,
                                       const game::PlayedLevel& level) {
    if (match3::Leaves::ArePaidFor(level)) {
        return core::Language::Get("SeamlessAnimal.Title", "Match3");
    }
    if (level.type != core::Match3Type::Default && level.type != core::Match3Type::Additional) {
        // The text counts one step fewer than the maximum: a last of 5 at level 3 gives "Step 3 of
        // 4". Below 2 it would read "of 0" or less, so the plain level text is used instead.
        int last =
            core::Settings::Get<settings::GameSettings>().GetMaxMatch3Level(level.type, level.key);
        if (last >= 2) {
            return engine::Format(core::Language::Get("PopupTitle.LevelStep", "Match3"),
                                  level.Shown(), last - 1);
        }
    }
    return engine::Format(levelText, level.Shown());
}

}  // namespace levelscreen
