#include "core/util/Settings.h"
#include "game/products/ShownSource.h"
#include "shop/purchases/IAPSettings.h"
#include "shop/purchases/IapController.h"

namespace shop {

// A purchase once more, as the support gives it to who has lost it. Whatever the count, it is one.
class RestorePurchaseSource : public game::ShownSource {
    REFLECTED(game::ShownSource)

    std::string iapProductKey;

    int GetProductBalance() const override { return 0; }
    void DoAction(int) override {
        IapController& purchases = *IapController::Instance();
        purchases.OnProductAuthorized(purchases.ProductsStorage.GetItemByProductKey(iapProductKey),
                                      iapProductKey, "restore_purchase", true);
    }
};

FIELDS(RestorePurchaseSource, iapProductKey)

// A scene that is sold. The count is its number in the purchase settings.
class OldIapCutsceneSource : public game::ShownSource {
    REFLECTED(game::ShownSource)

    int GetProductBalance() const override { return 0; }
    void DoAction(int id) override {
        if (const auto* scene = core::Settings::Get<IAPSettings>().GetCutsceneReward(id)) {
            scene->StartCutscene();
        }
    }
};

FIELDS(OldIapCutsceneSource)

}  // namespace shop
