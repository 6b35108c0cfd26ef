#include "park/stalls/BusinessData.h"

#include "engine/base/FindIn.h"
#include "engine/base/Log.h"
#include "game/save/SavePart.h"
#include "park/stalls/BuildManager.h"
#include "park/stalls/DailyBusinessItem.h"
#include "park/stalls/TimedBusinessItem.h"

namespace park {

using State = BusinessItem::State;

FIELDS(BusinessData::SavedBusiness, name, state, startTime, counter, day, buildZoneID, level,
       currentProgress)
FIELDS(BusinessData, available, upgradeFUEWatched, business)

static const game::SavePart<BusinessData> businessData("businessData");

static BusinessData::SavedBusiness RecordOf(BusinessItem& item, const BuildManager& manager) {
    BusinessData::SavedBusiness record{
        .name = item.id, .state = static_cast<int>(item.CurrentState), .level = item.CurrentLevel};
    if (auto* timed = dynamic_cast<TimedBusinessItem*>(&item)) {
        record.startTime = timed->StartTime;
    }
    if (auto* daily = dynamic_cast<DailyBusinessItem*>(&item)) {
        record.counter = daily->Counter;
        record.day = daily->Day;
    }
    if (item.IsBuilt()) {
        record.buildZoneID = manager.ConfirmedZoneOf(item);
    }
    if (const UpgradableItemWithConditions* step = item.GetCurrentUpgradeItem()) {
        record.currentProgress = step->upgrade.currentProgress;
    }
    return record;
}

void BusinessData::Update() {
    BuildManager* manager = BuildManager::Instance();
    if (!manager || manager->items.empty()) {
        return;
    }
    available = manager->IsAvailable();
    upgradeFUEWatched = manager->upgradeFUEWatched;
    for (auto& item : manager->items) {
        if (item->CurrentState == State::Locked || item->CurrentState == State::Gift) {
            continue;
        }
        SavedBusiness record = RecordOf(*item, *manager);
        SavedBusiness* known = engine::FindIn(business, record.name, &SavedBusiness::name);
        if (!known) {
            business.push_back(record);
        } else if (known->state > record.state && item->CurrentState == State::Available) {
            engine::Log::Error("Business Error: {0} was bought already", record.name);
        } else {
            *known = record;
        }
    }
}

void BusinessData::Apply() {
    BuildManager* manager = BuildManager::Instance();
    if (!manager || manager->items.empty()) {
        return;
    }
    manager->available = available;
    manager->upgradeFUEWatched = upgradeFUEWatched;
    for (const SavedBusiness& saved : business) {
        BusinessItem* item = manager->GetItemById(saved.name);
        if (!item || saved.state < 0 || saved.state > static_cast<int>(State::Gift)) {
            continue;
        }
        if (auto* timed = dynamic_cast<TimedBusinessItem*>(item)) {
            timed->StartTime = saved.startTime;
        }
        if (auto* daily = dynamic_cast<DailyBusinessItem*>(item)) {
            daily->Day = saved.day;
            daily->Counter = saved.counter;
        }
        item->CurrentState = static_cast<State>(saved.state);
        item->SetLevel(saved.level);
        item->BuildZoneID = saved.buildZoneID;
        if (UpgradableItemWithConditions* step = item->GetCurrentUpgradeItem()) {
            step->upgrade.currentProgress = saved.currentProgress;
        }
    }
}

}  // namespace park
