#pragma once

#include <algorithm>

#include "core/localization/Language.h"
#include "engine/draw/PictureName.h"
#include "events/SpecialEventItem.h"
#include "game/products/ProductsPack.h"
#include "settings/Price.h"

namespace events {

class IDailyTaskEventItem;

// Something to do, and what it brings. It is an event inside another, so its parts count for it:
//
//     DailyTaskSubEventItem
//       id apples, complexity 1, maxProgress 60, localization Task.Apples Events, tasksElements
//       pieces/apple reward
//         - 10 products/Coins
//       parts
//         - DailyTaskDestroyChipLogic tileIds 1
//
// Events run copies of it, and save how far each has come.
class DailyTaskSubEventItem : public SpecialEventItem {
    REFLECTED(SpecialEventItem)

    int complexity = 1;  // 1 is light, 3 heavy
    int maxProgress = 1;
    game::ProductsPack reward;
    settings::Price _skipPrice;  // to have another one in its place
    core::KeySheetPair localization;
    std::vector<engine::PictureName> tasksElements;  // what it is about

    // --- while it runs

    engine::Ref<IDailyTaskEventItem> ParentEventItem;
    int Progress = 0;
    int ProgressBeforeLevel = 0;  // when the level began that is played, or was played last
    int PrevProgress = 0;         // that a window has shown
    bool isRewardReceived = false;

    void AddProgress(int count) { Progress = std::min(Progress + count, maxProgress); }
    std::string Description() const { return engine::Format(localization.ToString(), maxProgress); }

    bool IsReadyToStart() const { return EndDate() == 0; }
    bool IsActive() const { return GetSecondsLeft() > 0; }
    bool IsExpired() const { return !IsReadyToStart() && !IsActive(); }
    bool IsDone() const { return Progress >= maxProgress; }
    bool IsRewardDue() const { return IsDone() && !isRewardReceived; }

    // That of the event, also when it is put off.
    std::int64_t EndDate() const override;

    void StartEvent() override;
    std::vector<match3::ICoreTaskLogic*> GetCoreTaskLogics() const override;
    void Load(const EventData::SEvent&) override {}
    void Save(EventData::SEvent&) const override {}
};

}  // namespace events
