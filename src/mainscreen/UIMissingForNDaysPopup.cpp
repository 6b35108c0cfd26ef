/*
 * Shows the gift pack for a number of days away and stamps the current time into the progress on
 * closing. Init has to run first: it stores the day that PackName puts into the pack's name, then
 * hands the pack found under that name to the base popup.
 */
#include "mainscreen/UIMissingForNDaysPopup.h"

#include "core/util/DateTimeUtils.h"
#include "engine/base/Format.h"
#include "game/GameController.h"
#include "game/products/ProductsConstants.h"

namespace mainscreen {

using game::GameController;

FIELDS(UIMissingForNDaysPopup)

void UIMissingForNDaysPopup::Init(int day) {
    rewardDay = day;
    game::ProductsPackStorage* packs = GameController::Instance()->ProductPackStorage();
    // Without a pack storage the popup gets a null pack.
    SetGiftsPack(packs ? packs->GetPack<game::ProductsPack>(PackName()) : nullptr);
}

std::string UIMissingForNDaysPopup::PackName() const {
    return engine::Format(game::ProductsConstants::PACK_MISSING_FOR_N_DAYS, rewardDay);
}

// The next absence counts from here.
void UIMissingForNDaysPopup::CloseWindow() {
    // Progress that isn't loaded can't take the time, so the stamp is skipped while the window
    // still closes.
    if (GameController* game = GameController::Instance(); game && game->IsProgressLoaded()) {
        game->GetProgress().MST = core::DateTimeUtils::GetCurrentTime();
    }
    UIRewardPopupNew::CloseWindow();
}

}  // namespace mainscreen
