/*
 * Spreads the bank over pages that limit how many packs and coin products are seen. ShowPacks()
 * stores the packs, and OpenPage() does the showing: it opens or hides each pack and product,
 * sorts, sets the more button and fits the panel. It runs on opening, when offers change, on the
 * more button and when coins change in a visible window. The current page is kept when offers
 * change, while OpenInit() goes back to the first.
 */
#include "shop/bank/UIPackBankPopup.h"

#include <algorithm>

#include "core/util/Settings.h"
#include "engine/canvas/LayoutGroup.h"
#include "game/Purse.h"
#include "game/settings/ABTestController.h"
#include "shop/offers/BankReports.h"
#include "shop/offers/popups/UIBaseSpecialOfferPopup.h"

namespace shop {

FIELDS(UIPackBankPopup::Page, packsCapacity, coinsCapacity)
FIELDS(UIPackBankPopup, pages, openAnimationDelay, packsLayout, scroll, moreButton, panel,
       widestPanel, sorting)
METHODS(UIPackBankPopup, LookMoreButton)

// --- its pages

static bool Fits(int index, int capacity) {
    // The index counts from 0: with a capacity of 2, items 0 and 1 fit and item 2 doesn't.
    return capacity <= 0 || index < capacity;
}

void UIPackBankPopup::OpenInit() {
    OpenPage(0);
    if (!allPacks.empty()) {
        // Reported after the page is laid out, since ShownProducts() lists what is visible at that
        // moment.
        BankReports::Open(ShownProducts());
    }
}

void UIPackBankPopup::OpenPage(int index) {
    // An index past the last page leaves the layout as it is.
    if (index < 0 || index >= std::ssize(pages)) {
        return;
    }
    currentPage = index;
    const Page& page = pages[index];
    int packs = 0;
    for (UIBaseSpecialOfferPopup* pack : allPacks) {
        if (Fits(packs, page.packsCapacity)) {
            // Each pack waits longer by its place: at 0.1 they open after 0, 0.1 and 0.2 seconds.
            pack->OpenInside(*this, *packsLayout, openAnimationDelay * packs);
        } else {
            pack->HideWindowImmediately();
        }
        ++packs;
    }
    int coins = 0;
    coinsContainer->Foreach([&](UIProductBase& product) {
        product.Object().SetActive(Fits(coins++, page.coinsCapacity));
    });
    // This already asks about the new page, as currentPage was set above.
    if (IsAllVisible() && IsSortingTried()) {
        sorting->SortElements(*packsLayout);
        sorting->SortElements(coinsContainer->elementsRoot->Object());
    }
    moreButton->SetActive(!IsAllVisible());
    FitPanel();
}

bool UIPackBankPopup::IsSortingTried() const {
    auto* tests = core::Settings::Find<game::ABTestController>();
    return sorting && tests && tests->GetVariant("ShopItemsSorting") > 0;
}

bool UIPackBankPopup::IsAllVisible() const {
    // The last page counts as all, whatever its capacities. On others the last index must fit:
    // with a capacity of 3, three packs end at index 2 and fit, four end at 3 and don't. An empty
    // list gives -1, which fits.
    return currentPage == std::ssize(pages) - 1 ||
           (Fits(std::ssize(allPacks) - 1, pages[currentPage].packsCapacity) &&
            Fits(coinsContainer->Count() - 1, pages[currentPage].coinsCapacity));
}

void UIPackBankPopup::LookMoreButton() {
    OpenPage(currentPage + 1);
    scroll->SetPosition(engine::Axis::Horizontal, 0);
    BankReports::OpenMore();
}

// --- what lies there

void UIPackBankPopup::ShowPacks(const Packs& packs) {
    for (UIBaseSpecialOfferPopup* pack : allPacks) {
        // Packs that are no longer offered must be hidden here, because OpenPage() goes through
        // the new list only.
        if (std::ranges::count(packs, pack) == 0) {
            pack->HideWindowImmediately();
        }
    }
    allPacks = std::vector<engine::Ref<UIBaseSpecialOfferPopup>>(packs.begin(), packs.end());
    packsLayout->SetActive(!allPacks.empty());
    OpenPage(currentPage);
}

std::vector<std::string> UIPackBankPopup::ShownProducts() const {
    std::vector<std::string> keys;
    for (const UIBaseSpecialOfferPopup* pack : allPacks) {
        auto* sold = dynamic_cast<ISpecialOfferProduct*>(pack->Offer());
        if (sold && pack->IsWindowVisible()) {
            keys.push_back(sold->GetProductKey());
        }
    }
    coinsContainer->Foreach([&keys](const UIProductBase& product) {
        if (product.Object().IsActive()) {
            keys.push_back(product.Origin()->Key);
        }
    });
    return keys;
}

// Without packs it is smaller.
void UIPackBankPopup::FitPanel() {
    engine::SceneObject& row = scroll->content->Object();
    engine::LayoutGroup::LayOut(row);
    // What the panel has beyond the scroll view is kept: 1000 against 900 leaves 100, so a row
    // that wants 800 makes a panel of 900. One that wants 2000 stops at widestPanel.
    const float margins = panel->Size().x - scroll->Object().Rect()->Size().x;
    const float wanted = engine::LayoutGroup::WishOf(row, engine::Axis::Horizontal).best + margins;
    panel->SetSize(engine::Axis::Horizontal, std::min(wanted, widestPanel));
}

// --- coins

void UIPackBankPopup::WhenEnabled() {
    UIBankPopup::WhenEnabled();
    if (game::Purse* purse = game::Purse::Instance()) {
        purse->OnCurrencyChanged.Add(this, &UIPackBankPopup::OnCoinsChanged);
    }
}

void UIPackBankPopup::WhenDisabled() {
    if (game::Purse* purse = game::Purse::Instance()) {
        purse->OnCurrencyChanged.Remove(this, &UIPackBankPopup::OnCoinsChanged);
    }
    UIBankPopup::WhenDisabled();
}

// Whoever has bought some sees all that there is.
void UIPackBankPopup::OnCoinsChanged(core::SoftCurrencyType type, core::ValueChangedArgs<int>) {
    if (type == core::SoftCurrencyType::Coins && IsWindowVisible()) {
        OpenPage(static_cast<int>(pages.size()) - 1);
    }
}

}  // namespace shop
