#pragma once

#include <vector>

#include "engine/canvas/Label.h"
#include "game/products/IRewardPopup.h"
#include "game/products/ProductsPack.h"
#include "ui/windows/UIPopupWindow.h"

namespace rewards {

// Shows what the player gets: a pack, or a list of products. What was set last counts.
class UIBaseRewardPopup : public ui::UIPopupWindow, public game::IRewardPopup {
    REFLECTED(ui::UIPopupWindow)

    engine::Ref<engine::Label> title;
    engine::Ref<engine::Label> text;

    game::ProductsPack* GiftsPack() const { return m_GiftsPack; }
    void SetGiftsPack(game::ProductsPack* pack);

    std::vector<game::Product> Products() const;
    void SetProducts(std::vector<game::Product> products);

    void Reward(std::vector<game::Product> products, const std::string& said,
                core::PopupCallback closed) override;

private:
    engine::Ref<game::ProductsPack> m_GiftsPack;
    std::vector<game::Product> m_Products;
};

}  // namespace rewards
