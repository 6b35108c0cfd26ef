#pragma once

#include <memory>

#include "core/util/ObjectsPool.h"
#include "engine/draw/PictureName.h"
#include "rewards/UITooltipProduct.h"
#include "ui/windows/UIPopupWindow.h"

namespace rewards {

// Tells what is in a present before the player has it:
//
//     UIRewardTooltipPopup::Show(pack, *chest);
class UIRewardTooltipPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "RewardTooltip";

    // The picture of all products in whose id this word stands.
    struct Art {
        REFLECTED()
        std::string id;
        engine::PictureName picture;
    };
    std::vector<Art> prefabs;
    engine::Ref<UITooltipProduct> giftTemplate;
    engine::Ref<engine::SceneObject> container;
    engine::Vec2 defaultPivot{0.5f, 0};  // which point of the container lies at the place

    // Nothing happens without a pack.
    static void Show(game::BaseProductsPack* pack, const engine::SceneObject& present);

    void SetData(const std::vector<game::Product>& products, const engine::SceneObject& at) {
        SetData(products, at, defaultPivot);
    }
    void SetData(const std::vector<game::Product>& products, const engine::SceneObject& at,
                 engine::Vec2 pivot);

    const engine::PictureName& GiftPrefab(const game::Product& product) const;

    void EachLateStep() override { LieOverPresent(); }

protected:
    void CreateWindow() override;

private:
    void LieOverPresent();

    engine::Ref<const engine::SceneObject> present;
    std::vector<game::Product> shown;
    std::unique_ptr<core::ObjectsPool<UITooltipProduct>> uiGiftsPool;
    std::vector<engine::Ref<UITooltipProduct>> activeUiGifts;
};

// With something said above the products.
class UIRewardTooltipPopupWithText : public UIRewardTooltipPopup {
    REFLECTED(UIRewardTooltipPopup)
    static constexpr const char* File = "RewardTooltipWithText";

    engine::Ref<engine::Label> text;

    using UIRewardTooltipPopup::SetData;
    void SetData(const std::vector<game::Product>& products, const engine::SceneObject& at,
                 const std::string& said) {
        text->SetText(said);
        SetData(products, at);
    }
};

}  // namespace rewards
