#include "park/stalls/TimedActionBusiness.h"

#include "core/localization/Language.h"
#include "core/util/Settings.h"
#include "core/util/UIConstants.h"
#include "engine/base/IfAlive.h"
#include "game/Lives.h"
#include "game/ads/AdvertisementData.h"
#include "game/ads/AdvertisementManager.h"
#include "game/ads/AdvertisementSettings.h"
#include "game/save/SavePart.h"
#include "park/stalls/BusinessConstants.h"
#include "ui/windows/UILostConnectionPopup.h"
#include "ui/windows/UIMainController.h"

namespace park {

using game::AdvertisementManager;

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

void AdsTimedActionBusiness::Init() {
    TimedActionBusiness::Init();
    const auto* settings = core::Settings::Find<game::AdvertisementSettings>();
    const game::AdsUnit* unit = settings ? settings->GetUnit(placement) : nullptr;
    if (unit && !Time.empty()) {
        Time[0] = unit->interval;
    }
}

bool AdsTimedActionBusiness::Ready() {
    const auto* videos = AdvertisementManager::Instance();
    return IsBuilt() && videos && videos->IsReady(placement);
}

void AdsTimedActionBusiness::Action() {
    if (!Ready()) {
        return ui::UILostConnectionPopup::OpenPopupWaitForIAPInitialized(nullptr);
    }
    auto* ask = game::Saved<game::AdvertisementData>().showAskPopup
                    ? ui::UIMainController::FindWindow<ui::UIPopupWindow>("AskAdsPopup")
                    : nullptr;
    if (ask) {
        ask->OpenPopup([self = engine::Ref(this)](const core::PopupCallbackParameters& answer) {
            if (self && answer.CallbackType == core::PopupCallbackType::Accepted) {
                self->OnAccepted();
            }
        });
    } else {
        OnAccepted();
    }
    BusinessItem::Action();
}

void AdsTimedActionBusiness::OnAccepted() {
    AdvertisementManager::Instance()->Show(
        placement, engine::IfAlive(this, &AdsTimedActionBusiness::OnVideoCompleted));
}

void AdsTimedActionBusiness::OnVideoCompleted() {
    Restart();
    SetActiveCloud(false);
}

std::string AdsTimedActionBusiness::GetCloudInfo() {
    return core::Language::Get(
        Ready() ? BusinessConstants::KEY_READY : BusinessConstants::KEY_NOT_READY,
        BusinessConstants::SHEET_BUSINESS);
}

}  // namespace park
