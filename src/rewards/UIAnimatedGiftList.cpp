#include "rewards/UIAnimatedGiftList.h"

#include "rewards/ProductViews.h"
#include "rewards/SceneObjectExtensions.h"
#include "ui/windows/UIMainController.h"

namespace rewards {

using engine::Ref;

FIELDS(UIAnimatedGiftList, placements, level, OnStateChange, references)
METHODS(UIAnimatedGiftList, Show, Hide)

void UIAnimatedGiftList::WhenCreated() {
    if (references) {
        references->LoadAssets();
    }
}

void UIAnimatedGiftList::SetShown(bool shown) {
    if (!m_init) {
        Object().SetActive(shown);
        OnStateChange();
    }
}

void UIAnimatedGiftList::Init(std::vector<Ref<game::Product>> products) {
    m_init = true;
    ClearGifts();
    list = std::move(products);
    for (std::size_t i = 0; i < list.size(); ++i) {
        engine::SceneObject& place = ProductViews::PlaceOf(i, placements, Object());
        if (game::UIBaseProduct* view = ProductViews::Make(*list[i], place)) {
            m_gifts.emplace_back(view);
        }
    }
}

engine::Routine UIAnimatedGiftList::SendGiftEnd() {
    sequence = engine::Sequence();
    for (const Ref<game::UIBaseProduct>& gift : m_gifts) {
        if (!gift) {
            continue;
        }
        auto* product = dynamic_cast<game::Product*>(gift->Origin());
        if (engine::SceneObject* counter =
                product ? SceneObjectExtensions::GetItemOnGameUIByProductSource(product->Source())
                        : nullptr) {
            sequence.Join(SceneObjectExtensions::FlyToPoint(gift->Object(), gift->Object(),
                                                            *counter, FLY_TO_POINT_DURATION,
                                                            engine::PathKind::CatmullRom)
                              .SetDelay(FLY_TO_POINT_DELAY));
        }
        gift->Object().SetParent(&ui::UIMainController::Instance()->Object());
    }
    co_await sequence;
    CloseGift();
    ClearGifts();
}

void UIAnimatedGiftList::ClearGifts() {
    for (const Ref<game::UIBaseProduct>& gift : std::exchange(m_gifts, {})) {
        if (gift) {
            gift->Object().Destroy();
        }
    }
}

}  // namespace rewards
