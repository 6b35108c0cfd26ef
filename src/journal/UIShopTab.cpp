/*
 * Shows the shop as a page of the journal, available only while there is a ShopController and it
 * says that it is open.
 */
#include "shop/lists/UIShopTypeContainer.h"
#include "ui/toolkit/ITab.h"

namespace journal {

using shop::ShopController;

// The journal's page where looks and animals are sold.
class UIShopTab : public engine::Component, public ui::ITab {
    REFLECTED(engine::Component)

    engine::Ref<shop::UIShopTypeContainer> shopTypeContainer;

    bool IsAvailable() const override {
        return ShopController::HasInstance() && ShopController::Instance()->IsOpen();
    }
    void OpenTab() override { Object().SetActive(true); }
    void CloseTab() override { Object().SetActive(false); }
    void UpdateTab() override {
        // While the shop is closed or not there, the container is left as it was.
        if (IsAvailable()) {
            shopTypeContainer->UpdateContainer();
        }
    }
};

FIELDS(UIShopTab, id, shopTypeContainer)

}  // namespace journal
