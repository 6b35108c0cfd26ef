#include "rewards/UIBaseRewardPopup.h"

#include <utility>

#include "ui/toolkit/IfThere.h"

namespace rewards {

FIELDS(UIBaseRewardPopup, title, text)

void UIBaseRewardPopup::SetGiftsPack(game::ProductsPack* pack) {
    m_GiftsPack = pack;
    m_Products.clear();
}

std::vector<game::Product> UIBaseRewardPopup::Products() const {
    return m_GiftsPack ? m_GiftsPack->Products() : m_Products;
}

void UIBaseRewardPopup::SetProducts(std::vector<game::Product> products) {
    m_GiftsPack = nullptr;
    m_Products = std::move(products);
}

void UIBaseRewardPopup::Reward(std::vector<game::Product> products, const std::string& said,
                               core::PopupCallback closed) {
    SetProducts(std::move(products));
    ui::SetTextIfThere(text, said);
    OpenPopup(std::move(closed), Queue::Yes);
}

}  // namespace rewards
