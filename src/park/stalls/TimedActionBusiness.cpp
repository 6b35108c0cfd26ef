#include "park/stalls/TimedActionBusiness.h"

#include "core/localization/Language.h"
#include "core/util/UIConstants.h"
#include "game/Lives.h"
#include "park/stalls/BusinessConstants.h"
#include "ui/windows/UILostConnectionPopup.h"
#include "ui/windows/UIMainController.h"

namespace park {

FIELDS(TimedActionBusiness)
FIELDS(LivesTimedActionBusiness)
FIELDS(AdsTimedActionBusiness, placement)

void LivesTimedActionBusiness::Action() {
    if (!Ready()) {
        return;
    }
    if (!game::Lives::Instance()->IsHeartsLimitReached()) {
        AddLife();
    } else if (auto* popup =
                   ui::UIMainController::FindWindow(core::UIConstants::POPUP_LIVES_FULL)) {
        popup->OpenWindow();
    }
    BusinessItem::Action();
}

void LivesTimedActionBusiness::AddLife() {
    game::Lives::Instance()->AddHearts(1);
    Restart();
    SetActiveCloud(false);
}

void AdsTimedActionBusiness::Action() {
    ui::UILostConnectionPopup::OpenPopupWaitForIAPInitialized(nullptr);
}

std::string AdsTimedActionBusiness::GetCloudInfo() {
    return core::Language::Get(
        Ready() ? BusinessConstants::KEY_READY : BusinessConstants::KEY_NOT_READY,
        BusinessConstants::SHEET_BUSINESS);
}

}  // namespace park
