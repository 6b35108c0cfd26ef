#include "events/attendance/DailyBonusController.h"
#include "game/save/SavePart.h"

namespace events {

class DailyBonusData : public core::BaseData {
    REFLECTED(core::BaseData)

    int day = 0;
    std::int64_t lastTime = 0;
    std::int64_t takenAt = 0;
    std::vector<int> index;

    void Update() override {
        if (const auto* bonus = DailyBonusController::Instance()) {
            day = bonus->day;
            lastTime = bonus->lastTime;
            takenAt = bonus->takenAt;
            index = bonus->index;
        }
    }
    void Apply() override {
        if (auto* bonus = DailyBonusController::Instance()) {
            bonus->day = day;
            bonus->lastTime = lastTime;
            bonus->takenAt = takenAt;
            bonus->index = index;
            bonus->Received.reset();  // what waited belongs to the save before this one
        }
    }
};

FIELDS(DailyBonusData, day, lastTime, takenAt, index)

static const game::SavePart<DailyBonusData> dailyBonusData("dailyBonusData");

}  // namespace events
