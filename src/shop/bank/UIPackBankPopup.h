#pragma once

#include "core/types/SoftCurrencyType.h"
#include "core/util/ValueChangedArgs.h"
#include "engine/canvas/ScrollView.h"
#include "shop/bank/UIBankPopup.h"
#include "shop/segments/SortingController.h"

namespace shop {

// The bank with pages: first the most important packs beside some coins, then, behind a button, all
// that there is.
class UIPackBankPopup : public UIBankPopup {
    REFLECTED(UIBankPopup)

    // How much of it shows; 0: all.
    struct Page {
        REFLECTED()
        int packsCapacity = 0;
        int coinsCapacity = 0;
    };
    std::vector<Page> pages;
    float openAnimationDelay = 0.1f;  // seconds from one pack to the next

    engine::Ref<engine::SceneObject> packsLayout;
    engine::Ref<engine::ScrollView> scroll;  // around the packs and the coins
    engine::Ref<engine::SceneObject> moreButton;
    engine::Ref<engine::RectTransform> panel;  // as wide as it must be
    float widestPanel = 1680;
    engine::Ref<SortingController> sorting;  // tried on some players, where all is shown

    void OpenPage(int index);
    void LookMoreButton();
    bool IsAllVisible() const override;

    void WhenEnabled() override;
    void WhenDisabled() override;

protected:
    SpecialOfferLocation Location() const override { return SpecialOfferLocation::BankPack; }
    void ShowPacks(const Packs& packs) override;
    void OpenInit() override;

private:
    std::vector<std::string> ShownProducts() const;
    void FitPanel();
    bool IsSortingTried() const;
    void OnCoinsChanged(core::SoftCurrencyType type, core::ValueChangedArgs<int> change);

    engine::Refs<UIBaseSpecialOfferPopup> allPacks;
    int currentPage = 0;
};

}  // namespace shop
