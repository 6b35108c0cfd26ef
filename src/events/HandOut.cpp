#include "events/HandOut.h"

#include "analytics/AnalyticsConstants.h"
#include "game/products/PendingGrant.h"
#include "game/save/StorageController.h"
#include "rewards/UIRewardPopupNew.h"

namespace events {

using rewards::UIBaseRewardPopup;

static void Save() {
    if (auto* storage = game::StorageController::Instance()) {
        storage->SaveAll(game::FromMatch3::No);
    }
}

void HandOut::Give(game::ProductsPack& pack, const std::function<void()>& markReceived,
                   HandOut how) {
    auto* window = ui::UIMainController::FindWindow<UIBaseRewardPopup>(how.popup);
    if (!window) {
        GiveAtOnce(pack, markReceived);
        if (how.closed) {
            how.closed({core::PopupCallbackType::Accepted, {}});
        }
        return;
    }
    markReceived();
    window->SetGiftsPack(&pack);
    window->OpenPopup(std::move(how.closed), how.queue);
}

void HandOut::GiveAtOnce(game::ProductsPack& pack, const std::function<void()>& markReceived) {
    markReceived();
    for (const game::Product& product : pack.Products()) {
        game::PendingGrant::Add(product,
                                analytics::AnalyticsConstants::GS_PRODUCT_ACTION_RECEIVED_AS_REWARD)
            ->Settle();
    }
    Save();
}

}  // namespace events
