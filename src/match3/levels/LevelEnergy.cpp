#include "engine/base/Maths.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/LevelPanel.h"
#include "match3/moves/AfterMove.h"
#include "match3/moves/Flight.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/powerups/Bomb.h"
#include "match3/powerups/RainbowChip.h"

// Energy flies from power-ups into the level's bottle. A full one gives a rainbow.

namespace match3 {

void LevelLogic::MakeBottle(const settings::LevelBalance* balance, const FieldData& data) {
    constexpr float UsualCapacity = 20;
    if (!_energyBottle) {
        _energyBottle = &Object().Add<EnergyBottle>();
        auto passOn = [this](engine::Event<EnergyBottle&>& event,
                             void (IBottleHandler::*news)(EnergyBottle&)) {
            event.Add(this, [news](EnergyBottle& bottle) { EventManager::Notify(news, bottle); });
        };
        passOn(_energyBottle->OnBottleLiquidChange, &IBottleHandler::OnChange);
        passOn(_energyBottle->OnBottleFillingStart, &IBottleHandler::OnStartFilling);
        passOn(_energyBottle->OnBottleFillingFinish, &IBottleHandler::OnFinishFilling);
        _energyBottle->OnBottleFill.Add(this, &LevelLogic::OnEnergyBottleFill);
    }
    bool isTold = balance && data.capacity > 0;
    _energyBottle->SetMaxLiquid(isTold ? static_cast<float>(data.capacity) : UsualCapacity);
}

void LevelLogic::OnEnergyBottleFill(EnergyBottle& bottle) {
    SpendEnergy();
    EventManager::Notify(&IBottleHandler::OnFill, bottle);
}

// --- into the bottle

void LevelLogic::CollectEnergy(int energy, Chip& from) {
    const engine::Vec3 place = from.Object().WorldPosition();
    if (IsComplete()) {
        return CollectCoinsFromBombs(place, Constants::GetCoinsByChip(from));
    }
    if (from.powerup == Chip::PowerupType::Rainbow) {
        return;
    }
    if (auto* bomb = dynamic_cast<Bomb*>(&from)) {
        CheckForExplosionChain(*bomb);
        if (_hasExplosionChain) {
            energy = static_cast<int>(engine::RoundHalfEven(static_cast<float>(energy) *
                                                            Constants::BOMBS_CHAIN_ENERGY_BOOST));
        }
    }
    CollectEnergyFromBombs(place, energy).Start();
}

engine::Routine LevelLogic::CollectEnergyFromBombs(engine::Vec3 from, int energy) {
    constexpr float Speed = 8;
    BusyHold busy = SessionAssistant::processing.Take("energy on its way");
    const float seconds = Flight::Seconds(from, LevelPanel::PlaceOfEnergy, Speed);
    Show::Fly(Constants::FLY_ENERGY, from, Show::PlaceOf(Show::Part::Energy), seconds);
    co_await engine::Seconds(seconds);
    Show::Sound(Constants::RAINBOW_SCALE_SOUND);
    _energyBottle->AddLiquid(static_cast<float>(energy));
}

// --- out of it

void LevelLogic::SpendEnergy() {
    if (!CheckNextLevel()) {
        AfterMove::Once(*this, &LevelLogic::SpentEnergyRoutine);
    }
}

engine::Routine LevelLogic::SpentEnergyRoutine() {
    constexpr float SecondsOfGlow = 0.2f, FlySpeed = 8;
    Show::Come(Show::Turn::BottleFull);
    Show::Sound(Constants::RAINBOW_CREATE_SOUND);
    co_await engine::Seconds(SecondsOfGlow);
    Show::Come(Show::Turn::RainbowLeaves);

    engine::Ref<Slot> slot = GetRandomSlotToReplaceChipByRainbow();
    Board& field = FieldAssistant::Main();
    engine::Ref<RainbowChip> rainbow;
    if (slot) {
        rainbow = dynamic_cast<RainbowChip*>(field.GetNewRainbow(LevelPanel::PlaceOfEnergy));
    }
    if (rainbow) {
        const engine::Vec3 goal = slot->Object().WorldPosition();
        const float seconds = Flight::Seconds(LevelPanel::PlaceOfEnergy, goal, FlySpeed);
        rainbow->ActiveTrail(true);
        rainbow->ActiveSkeleton(true);
        rainbow->Object().SetWorldPosition(Show::PlaceOf(Show::Part::Energy));
        engine::Tween::MoveInWorld(rainbow, goal, seconds).SetEase(engine::Ease::InOutQuad);
        co_await engine::Seconds(seconds);
        co_await Flight::Land(rainbow, slot);
        rainbow->ActiveSkeleton(false);
        rainbow->ActiveTrail(false);
    }
    Show::Come(Show::Turn::BottleAnew);
    _energyBottle->ResetBottle();
}

Slot* LevelLogic::GetRandomSlotToReplaceChipByRainbow() const {
    return DrawSlotForRainbow([](const Slot&) { return true; });
}

Slot* LevelLogic::DrawSlotForRainbow(const std::function<bool(const Slot&)>& isWanted) {
    return FieldAssistant::Main().GetRandomSlotToReplaceChip(
        Pieces::All,
        [&](Slot& slot) {
            const Chip& chip = *slot.GetChip();
            return chip.bonus != Chip::BonusType::Bonus && chip.chipType != "Lizard" &&
                   isWanted(slot);
        },
        Belts::Avoided, [](Slot& slot) { return !SessionAssistant::IsSlotLocked(slot); });
}

}  // namespace match3
