#pragma once

#include <vector>

#include "assets/AssetBundleComponent.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Control.h"
#include "engine/canvas/Label.h"
#include "game/products/Product.h"
#include "game/products/UIBaseProduct.h"
#include "ui/widgets/UIProgressBar.h"

namespace rewards {

// A chest with something in it. It only tells what happens to it: what a tap means, what lies in it
// and when that is given, its owner decides.
class UIChest : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> progressInfo;  // how full it is; its owner writes that
    engine::Ref<ui::UIProgressBar> progressBar;
    bool useButton = true;  // one that can be opened shows its openButton
    engine::Ref<engine::Control> button;
    engine::Ref<engine::Control> openButton;
    engine::Ref<engine::Canvas> m_Canvas;

    using ChestEvent = engine::Event<UIChest&>;
    ChestEvent OnClick;
    ChestEvent OnShowTooltip;
    ChestEvent OnOpen;
    ChestEvent OnClose;

    virtual void Init(std::vector<engine::Ref<game::Product>> products);
    virtual void Open() { OnOpen(*this); }
    virtual void Close() { OnClose(*this); }
    virtual void Click() { OnClick(*this); }
    virtual void ShowTooltip() { OnShowTooltip(*this); }
    void OnButtonClick() { Click(); }  // for data: buttons have a Click of their own

    // Without such a part these do nothing.
    void SetInteractable(bool interactable);
    void SetOpenButtonOn(bool on);
    void SetOverrideSorting(bool above);  // it lies over what else is on the screen

    const std::vector<engine::Ref<game::Product>>& Products() const { return m_Products; }
    const std::vector<engine::Ref<game::UIBaseProduct>>& UIProducts() const { return m_UIProducts; }

protected:
    std::vector<engine::Ref<game::UIBaseProduct>> m_UIProducts;  // what is shown of those

private:
    std::vector<engine::Ref<game::Product>> m_Products;
};

using AssetBundleUIChestObject = assets::AssetBundleComponent<UIChest>;

}  // namespace rewards
