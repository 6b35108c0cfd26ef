#pragma once

#include <vector>

#include "core/products/ProductsPack.h"
#include "engine/canvas/Label.h"
#include "ui/windows/UIPopupWindow.h"

namespace mainscreen {

// Shows what the player gets: a pack, or a list of products. What was set last counts.
class UIBaseRewardPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    engine::Ref<engine::Label> title;
    engine::Ref<engine::Label> text;

    core::ProductsPack* GiftsPack() const { return m_GiftsPack; }
    void SetGiftsPack(core::ProductsPack* pack);

    std::vector<core::Product> Products() const;
    void SetProducts(std::vector<core::Product> products);

private:
    engine::Ref<core::ProductsPack> m_GiftsPack;
    std::vector<core::Product> m_Products;
};

}  // namespace mainscreen
