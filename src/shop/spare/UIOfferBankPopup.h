#pragma once

#include "engine/canvas/Image.h"
#include "shop/bank/UIBankPopup.h"
#include "shop/spare/UIPacksContainer.h"
#include "ui/toolkit/UIScrollRect.h"

namespace shop {

class UIOfferBankPopup;

// Its pages, with a tab for each kind that lights up as its page comes into view.
class UIScrollRectBank : public ui::UIScrollRect {
    REFLECTED(ui::UIScrollRect)

    engine::Ref<UIOfferBankPopup> bank;
    engine::Refs<engine::Image> tabs;  // of the coins, the packs and the offers
    engine::Colour color;

    void LightTabs(const std::vector<int>& shown);  // by their places in `tabs`

    void Init() override;
    void EachStep() override;

private:
    float LightOf(int tab) const;

    engine::Refs<engine::Image> activeTabs;
    bool hasPacks = false;
};

// The bank with tabs in place of pages: first each offer has a page, then come packs of boosters,
// then the coins. A file BankPopup.scene with it takes the place of the usual one.
class UIOfferBankPopup : public UIBankPopup {
    REFLECTED(UIBankPopup)

    engine::Ref<UIScrollRectBank> scrollRect;  // the last two pages are those of packs and coins
    engine::Ref<UIPacksContainer> packsContainer;
    engine::Ref<engine::SceneObject> offersTabButton;
    engine::Ref<engine::SceneObject> packsTabButton;
    engine::Ref<engine::SceneObject> coinsTabButton;

    void UpdateTabs();

protected:
    SpecialOfferLocation Location() const override { return SpecialOfferLocation::Default; }
    void ShowPacks(const Packs& packs) override;

private:
    Packs shownPacks;
};

}  // namespace shop
