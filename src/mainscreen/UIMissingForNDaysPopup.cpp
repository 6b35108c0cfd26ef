#include "mainscreen/UIMissingForNDaysPopup.h"

#include "core/game/GameController.h"
#include "core/products/ProductsConstants.h"
#include "core/util/DateTimeUtils.h"
#include "engine/base/Format.h"

namespace mainscreen {

using core::GameController;

FIELDS(UIMissingForNDaysPopup)

void UIMissingForNDaysPopup::Init(int day) {
    rewardDay = day;
    core::ProductsPackStorage* packs = GameController::Instance()->ProductPackStorage();
    SetGiftsPack(packs ? packs->GetPack<core::ProductsPack>(PackName()) : nullptr);
}

std::string UIMissingForNDaysPopup::PackName() const {
    return engine::Format(core::ProductsConstants::PACK_MISSING_FOR_N_DAYS, rewardDay);
}

// The next absence counts from here.
void UIMissingForNDaysPopup::CloseWindow() {
    if (GameController* game = GameController::Instance(); game && game->IsProgressLoaded()) {
        game->GetProgress().MST = core::DateTimeUtils::GetCurrentTime();
    }
    UIRewardPopupNew::CloseWindow();
}

}  // namespace mainscreen
