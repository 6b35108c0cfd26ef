#pragma once

#include "engine/draw/PictureName.h"
#include "match3/pieces/ChargedChip.h"

namespace match3 {

// A bottle of soap. Each hit fills it a little; when it is full, bubbles fly out and close around
// fruit.
class SoapBubblesBottle : public ChargedChip {
    REFLECTED(ChargedChip)

    int soapBubbleSpawnCount = 3;               // bubbles of a shot
    float _flySpeed = 0.7f;                     // seconds that one flies
    float _interval = 0.12f;                    // seconds from one to the next
    std::vector<engine::PictureName> fillings;  // by the hits since the last shot, from none on

    void Initialize(const CellData* cell) override;

    bool DoMatch(Interact::MatchInfo) override;

protected:
    void ShowCharge(int hits) override;
    engine::Routine ShotRoutine() override;

private:
    static bool TakesBubble(const Slot& slot);
    engine::Routine SpawnBubble(engine::Ref<Slot> target, float delay);
};

}  // namespace match3
