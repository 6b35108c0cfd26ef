#include <algorithm>

#include "events/tasks/DailyTaskMatch3Logic.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"
#include "match3/powerups/MixExplosion.h"

// What a task can count on the board.

namespace events {

using match3::SessionAssistant;

// Some kinds of pieces that are made. Those that are left at the end and become coins don't count.
class DailyTaskCreateChipLogic : public DailyTaskMatch3Logic, public match3::IChipEventHandler {
    REFLECTED(DailyTaskMatch3Logic)

    std::vector<int> tileIds;

    void OnCreated(match3::Chip& chip) override {
        const match3::LevelLogic* level = SessionAssistant::Logic();
        if (std::ranges::count(tileIds, chip.id) > 0 && level && !level->IsFinished()) {
            IncrementProgress();
        }
    }
    void OnDestroyed(match3::Chip&) override {}
};

// Some kinds of pieces that are cleared.
class DailyTaskDestroyChipLogic : public DailyTaskMatch3Logic, public match3::IChipEventHandler {
    REFLECTED(DailyTaskMatch3Logic)

    std::vector<int> tileIds;

    void OnCreated(match3::Chip&) override {}
    void OnDestroyed(match3::Chip& chip) override {
        if (std::ranges::count(tileIds, chip.id) > 0 && SessionAssistant::IsPlaying()) {
            IncrementProgress();
        }
    }
};

// Two bombs of these sizes in one.
class DailyTaskMixPowerUpLogic : public DailyTaskMatch3Logic, public match3::IBombDestroyHandler {
    REFLECTED(DailyTaskMatch3Logic)

    int radiusA = 0;
    int radiusB = 0;

    using IBombDestroyHandler::OnBomb;
    void OnBomb(int, const match3::IExplosion& explosion, match3::Slot*) override {
        auto* mix = dynamic_cast<const match3::MixExplosion*>(&explosion);
        const match3::ExplosionRadius wanted{std::max(radiusA, radiusB),
                                             std::min(radiusA, radiusB)};
        if (mix && mix->GetExplosionRadius() == wanted) {
            IncrementProgress();
        }
    }
};

// Any two bombs in one.
class DailyTaskMixAnyPowerUpLogic : public DailyTaskMatch3Logic,
                                    public match3::IBombDestroyHandler {
    REFLECTED(DailyTaskMatch3Logic)

    using IBombDestroyHandler::OnBomb;
    void OnBomb(int, const match3::IExplosion& explosion, match3::Slot*) override {
        if (dynamic_cast<const match3::MixExplosion*>(&explosion)) {
            IncrementProgress();
        }
    }
};

// Two pinwheels in one.
class DailyTaskMixRainbowsLogic : public DailyTaskMatch3Logic, public match3::IRainbowHandler {
    REFLECTED(DailyTaskMatch3Logic)

    using IRainbowHandler::OnRainbow;
    void OnRainbow(bool isMix, match3::Slot*) override {
        if (isMix) {
            IncrementProgress();
        }
    }
};

class DailyTaskBoosterLogic : public DailyTaskMatch3Logic, public match3::IBoosterHandler {
    REFLECTED(DailyTaskMatch3Logic)

    core::BoosterType boosterType = core::BoosterType::Hammer;

    void UseBooster(core::BoosterType type, int, match3::Slot*) override {
        if (type == boosterType) {
            IncrementProgress();
        }
    }
};

FIELDS(DailyTaskCreateChipLogic, tileIds)
FIELDS(DailyTaskDestroyChipLogic, tileIds)
FIELDS(DailyTaskMixPowerUpLogic, radiusA, radiusB)
FIELDS(DailyTaskMixAnyPowerUpLogic)
FIELDS(DailyTaskMixRainbowsLogic)
FIELDS(DailyTaskBoosterLogic, boosterType)

}  // namespace events
