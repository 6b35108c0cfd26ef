#include "events/kinds/ItemShopEventItem.h"

#include <algorithm>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOEventToyShop.h"
#include "engine/base/Random.h"

namespace events {

// In levels its turn is before the window that says what was won.
class ItemShopMatch3TaskLogicPart : public LevelCompleteMatch3TaskLogic {
    REFLECTED(LevelCompleteMatch3TaskLogic)

    ItemShopMatch3TaskLogicPart() { SetPrior(levelscreen::StandardTaskLogic::MAX_PRIOR - 1); }
};

FIELDS(SItemShopEvent, receivedToys)
FIELDS(ItemShopEventPart)
FIELDS(ItemShopEventItem)
FIELDS(ItemShopMatch3TaskLogicPart)

// --- the collection

bool ItemShopEventPart::IsReceivedToy(int toy) const {
    return std::ranges::count(_receivedToys, toy) > 0;
}

int ItemShopEventPart::SizeOfSet(int gift) const {
    return rewards[gift].level - FirstOfSet(gift);
}

int ItemShopEventPart::CountOfSet(int gift) const {
    return static_cast<int>(std::ranges::count_if(_receivedToys, [&](int toy) {
        return toy >= FirstOfSet(gift) && toy < rewards[gift].level;
    }));
}

void ItemShopEventPart::FindToys(int count) {
    while (std::ssize(_receivedToys) < std::min(count, LastLevel())) {
        std::vector<int> missing;
        for (int toy = 0; toy < LastLevel(); ++toy) {
            if (!IsReceivedToy(toy)) {
                missing.push_back(toy);
            }
        }
        _receivedToys.push_back(engine::Random::Rules().Pick(missing));
        Report(_receivedToys.back());
    }
}

void ItemShopEventPart::Report(int toy) const {
    analytics::AnalyticsController::Call(
        &analytics::IToyShopHandler::EventToyShop,
        {.toyId = toy, .toyCollected = static_cast<int>(_receivedToys.size())});
}

void ItemShopEventPart::Load(const EventData::SEvent& record) {
    RewardPart::Load(record);
    if (auto* own = dynamic_cast<const SItemShopEvent*>(&record)) {
        _receivedToys = own->receivedToys;
    }
}

void ItemShopEventPart::Save(EventData::SEvent& record) const {
    RewardPart::Save(record);
    if (auto* own = dynamic_cast<SItemShopEvent*>(&record)) {
        own->receivedToys = _receivedToys;
    }
}

// --- the event

void ItemShopEventItem::SetProgress(int progress) {
    if (auto* toys = GetPart<ItemShopEventPart>()) {
        toys->FindToys(progress);
    }
    LevelCompleteEventItem::SetProgress(progress);
}

std::string ItemShopEventItem::Badge() const {
    const int found = Progress() - LastProgress();
    return found > 0 ? std::to_string(found) : "";
}

std::unique_ptr<EventData::SEvent> ItemShopEventItem::CreateNewSaveData() const {
    return std::make_unique<SItemShopEvent>();
}

}  // namespace events
