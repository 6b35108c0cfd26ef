/*
 * Holds the goods of an event and works out from their statuses how many are bought, what they
 * cost and whether the shop is complete. The statuses are only as fresh as the last Refresh, so
 * that has to run before they are counted. A purchase comes in through OnBuy, which refreshes,
 * passes the new progress to the event, reports it and puts off the event's own update.
 */
#include "events/shops/ShopEventPart.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOSpecialEventProgress.h"
#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"
#include "events/shops/ShopEventItem.h"
#include "game/LevelLines.h"

namespace events {

using shop::ShopItem;

FIELDS(ShopEventPart, elements)

static bool IsBought(const std::unique_ptr<ShopEventElement>& element) {
    return element->status == park::Status::bought;
}

// Only the first price counts, and a thing without prices costs 0.
static int PriceOf(const ShopItem& item) {
    return item.prices.empty() ? 0 : item.prices.front().value;
}

void ShopEventPart::OnInit() {
    for (const auto& element : elements) {
        // The element needs its event to close the shop and to lead back to the window after a
        // scene.
        element->event = EventItem;
        element->OnBuy.Add(this, &ShopEventPart::OnBuy);
    }
    Refresh();
}

void ShopEventPart::Refresh() const {
    for (const auto& element : elements) {
        element->Refresh();
    }
}

std::vector<ShopItem*> ShopEventPart::Items() const {
    Refresh();
    std::vector<ShopItem*> items;
    for (const auto& element : elements) {
        items.push_back(element.get());
    }
    return items;
}

// Counts the statuses as they stand, without a refresh. Of things for 40, 60 and 90 with the first
// two bought, this gives 100 and TotalCost 190.
int ShopEventPart::Progress() const {
    int progress = 0;
    for (const auto& element : elements) {
        progress += IsBought(element) ? PriceOf(*element) : 0;
    }
    return progress;
}

int ShopEventPart::TotalCost() const {
    int cost = 0;
    for (const auto& element : elements) {
        cost += PriceOf(*element);
    }
    return cost;
}

int ShopEventPart::TotalBoughtProducts() const {
    return static_cast<int>(std::ranges::count_if(elements, IsBought));
}

// Refreshes by itself, so callers needn't. A shop without elements counts as complete.
bool ShopEventPart::IsCompleted() const {
    Refresh();
    return std::ranges::all_of(elements, IsBought);
}

int ShopEventPart::CountAffordable() const {
    return static_cast<int>(std::ranges::count_if(elements, &ShopItem::CanBuy));
}

std::string ShopEventPart::Badge() const {
    const int affordable = CountAffordable();
    return affordable > 0 ? std::to_string(affordable) : "";
}

void ShopEventPart::OnBuy(ShopItem& item) {
    // Must come first, since Progress and TotalBoughtProducts below read the statuses.
    Refresh();
    auto* event = dynamic_cast<ShopEventItem*>(EventItem.Get());
    if (event) {
        event->SetProgress(Progress());
    }
    analytics::AnalyticsController::Call(&analytics::ISpecialEventHandler::SpecialEventProgress,
                                         {.customizationName = item.key,
                                          .currencySpent = PriceOf(item),
                                          .progress = TotalBoughtProducts(),
                                          .eventLevelId = event ? event->LevelsSinceStart() : 0});
    // A gift may be due. First the purchase is saved.
    core::InvokeHelper::Invoke(engine::IfAlive(EventItem.Get(), &CompositeEventItem::UpdateEvent),
                               0);
}

}  // namespace events
