#pragma once

#include <vector>

#include "assets/AssetBundleComponent.h"
#include "engine/canvas/Label.h"
#include "rewards/UIAnimatedProduct.h"
#include "ui/windows/UIAssetReferences.h"

namespace rewards {

// A closed gift with several things in it, which lie in its placements and fly to their counters
// together. Once it has been filled, it can no longer be shown or hidden.
class UIAnimatedGiftList : public UIAnimatedProduct {
    REFLECTED(UIAnimatedProduct)

    engine::Refs<engine::SceneObject> placements;
    engine::Ref<engine::Label> level;  // at which it is given; its window writes that
    engine::Event<> OnStateChange;     // it was shown or hidden
    engine::Ref<ui::UIAssetReferences> references;

    const std::vector<engine::Ref<game::UIBaseProduct>>& Gifts() const { return m_gifts; }

    void Init(std::vector<engine::Ref<game::Product>> products);
    void Show() { SetShown(true); }
    void Hide() { SetShown(false); }

    engine::Routine SendGiftStart() override { co_return; }
    engine::Routine SendGiftEnd() override;

    void WhenCreated() override;

private:
    void SetShown(bool shown);
    void ClearGifts();

    bool m_init = false;
    std::vector<engine::Ref<game::UIBaseProduct>> m_gifts;
    std::vector<engine::Ref<game::Product>> list;
};

using AssetBundleAnimatedGiftObject = assets::AssetBundleComponent<UIAnimatedGiftList>;

}  // namespace rewards
