/*
 * Fills the tabbed bank and lights its tabs while the pages move. ShowPacks() swaps the offer
 * pages and calls Init() on the scroll area, which calls back UpdateTabs(). That decides which
 * tabs exist and hands them to LightTabs(), whose list EachStep() then colours.
 */
#include "shop/spare/UIOfferBankPopup.h"

#include <algorithm>
#include <cmath>

#include "shop/offers/popups/UIBaseSpecialOfferPopup.h"

namespace shop {

FIELDS(UIScrollRectBank, bank, tabs, color)
FIELDS(UIOfferBankPopup, scrollRect, packsContainer, offersTabButton, packsTabButton,
       coinsTabButton)

// --- pages

// Whoever looks at one stays there, as long as there are no others.
void UIOfferBankPopup::ShowPacks(const Packs& packs) {
    packsContainer->Show();
    if (packs == shownPacks) {
        return;
    }
    shownPacks = packs;
    // The packs and the coins hold the last two places: of five pages, 0 to 2 belong to earlier
    // offers, 3 to the packs and 4 to the coins.
    const int forOffers = static_cast<int>(scrollRect->pages.size()) - 2;
    for (int i = 0; i < forOffers; ++i) {
        scrollRect->pages[i]->Object().SetActive(false);
    }
    scrollRect->pages[forOffers]->Object().SetActive(!packsContainer->IsEmpty());
    for (UIBaseSpecialOfferPopup* pack : packs) {
        scrollRect->AddTab(*pack->Object().Rect());
        pack->OpenWindow();
    }
    scrollRect->Init();
}

void UIOfferBankPopup::UpdateTabs() {
    const bool hasPacks = !packsContainer->IsEmpty();
    const int pages = scrollRect->GetSize();
    // Three pages with packs, or two without, mean that there is one offer.
    const bool hasOffers = pages > (hasPacks ? 2 : 1);
    const bool hasSeveral = pages > 1;
    offersTabButton->SetActive(hasOffers);
    packsTabButton->SetActive(hasPacks);
    coinsTabButton->SetActive(hasSeveral);
    std::vector<int> shown;
    // Listed in the order of the pages, which LightOf() relies on, not in that of `tabs`.
    for (auto [tab, isThere] : {std::pair(2, hasOffers), {1, hasPacks}, {0, hasSeveral}}) {
        if (isThere) {
            shown.push_back(tab);
        }
    }
    scrollRect->LightTabs(shown);
}

// --- tabs

void UIScrollRectBank::Init() {
    UIScrollRect::Init();
    bank->UpdateTabs();
}

void UIScrollRectBank::LightTabs(const std::vector<int>& shown) {
    activeTabs.clear();
    for (int tab : shown) {
        activeTabs.push_back(tabs[tab]);
    }
    hasPacks = std::ranges::count(shown, 1) > 0;
}

void UIScrollRectBank::EachStep() {
    UIScrollRect::EachStep();
    for (int i = 0; movement && i < std::ssize(activeTabs); ++i) {
        activeTabs[i]->colour = color;
        activeTabs[i]->colour.a = std::clamp(LightOf(i), 0.f, 1.f);
    }
}

// All offers have one tab, so the others count from the last offer on.
float UIScrollRectBank::LightOf(int tab) const {
    // floatValue is minus the page in view. With three offers, packs and coins, lastOffer is 2; at
    // -2.5 the offers and the packs are each lit by half. Without offers it is held at 0, so the
    // first tab left belongs to page 0.
    const int lastOffer = std::max(size - (hasPacks ? 3 : 2), 0);
    if (tab == 0 && -floatValue < static_cast<float>(lastOffer)) {
        return 1;
    }
    return 1 - std::abs(floatValue + static_cast<float>(lastOffer + tab));
}

}  // namespace shop
