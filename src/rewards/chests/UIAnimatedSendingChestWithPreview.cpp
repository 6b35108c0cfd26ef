#include "rewards/ProductViews.h"
#include "rewards/chests/UIAnimatedSendingChest.h"

namespace rewards {

// What is in it lies beside it before it is opened. It has to be filled before it is first shown.
class UIAnimatedSendingChestWithPreview : public UIAnimatedSendingChest {
    REFLECTED(UIAnimatedSendingChest)

    engine::Ref<engine::SceneObject> m_ProductPreviewPosition;

    void WhenStarted() override {
        for (game::Product* product : Products()) {
            if (auto* view = ProductViews::Make(*product, *m_ProductPreviewPosition)) {
                m_UIProducts.emplace_back(view);
            }
        }
    }

protected:
    void LayOut() override {
        for (std::size_t i = 0; i < cards.size(); ++i) {
            cards[i]->Object().SetActive(i < m_UIProducts.size());
        }
    }
    void TellProductsShown() override {
        for (std::size_t i = 0; i < m_UIProducts.size(); ++i) {
            PutOnCard(*m_UIProducts[i], i);
        }
        OnProductsShown(*this);
    }
};

FIELDS(UIAnimatedSendingChestWithPreview, m_ProductPreviewPosition)

}  // namespace rewards
