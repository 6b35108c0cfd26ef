#include "mainscreen/UIAnimatedGiftList.h"

#include "core/util/InstantiateExtension.h"
#include "engine/base/Random.h"
#include "mainscreen/SceneObjectExtensions.h"
#include "ui/windows/UIMainController.h"

namespace mainscreen {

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
        ui::UIBaseProduct* original = list[i]->Source()->GetUI();
        if (original) {
            ui::UIBaseProduct& view = core::InstantiateExtension::InstantiateClone(
                *original, PlacementOf(i), core::Sibling::SetAsLastSibling, core::CopyIs::On);
            view.SetOrigin(list[i]);
            m_gifts.emplace_back(&view);
        }
    }
}

// Those that have no place of their own join others, but never the last.
engine::SceneObject& UIAnimatedGiftList::PlacementOf(std::size_t product) const {
    const int count = static_cast<int>(placements.size());
    if (count == 0) {
        return Object();
    }
    if (product < placements.size()) {
        return *placements[product];
    }
    return *placements[count < 2 ? 0 : engine::Random::Decoration().Range(0, count - 1)];
}

engine::Routine UIAnimatedGiftList::SendGiftEnd() {
    sequence = engine::Sequence();
    for (const Ref<ui::UIBaseProduct>& gift : m_gifts) {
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
    for (const Ref<ui::UIBaseProduct>& gift : std::exchange(m_gifts, {})) {
        if (gift) {
            gift->Object().Destroy();
        }
    }
}

}  // namespace mainscreen
