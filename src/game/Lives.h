#pragma once

#include <cstdint>

#include "core/util/MonoSingleton.h"
#include "core/util/ValueChangedArgs.h"

namespace game {

// The player's lives: how many there are, when the next one comes back, and until when they aren't
// counted. Times are seconds. They are written with the next save.
class Lives : public core::MonoSingleton<Lives> {
    REFLECTED(core::MonoSingleton<Lives>)

    core::GameEventDelegate<core::ValueChangedArgs<int>> HeartsChanged;
    engine::Event<> OnLoseLife;
    engine::Event<bool> OnIsInfiniteLivesChange;  // also when they last longer

    int GetHearts() const;
    int MaxHearts() const;
    void SetMaxHearts(int count);  // until another save is played
    void ForgetExtraHearts() { additionalHearts = 0; }
    bool IsHeartsLimitReached() const { return GetHearts() >= MaxHearts(); }
    void AddHearts(int count);  // never beyond the most
    void RefillHearts() { AddHearts(MaxHearts() - GetHearts()); }
    void RemoveOneHeart();

    // An attempt at a level has failed. Whether it cost a life.
    bool TrySubstractHeart();

    std::int64_t GetHeartRecoveryTimeLeft() const;  // until the next life; negative when overdue
    // `fullTime` is when all will be back.
    bool IsWaitingForNextHeart(std::int64_t& fullTime) const;

    bool IsInfiniteLives() const { return isInfiniteLives; }
    void UseInfinityLives(int seconds);  // after what is left
    std::int64_t GetInfinityLivesTimeLeft() const;

    void EachStep() override;

private:
    void UpdateHearts();
    void UpdateInfinityLives();
    void SetIsInfiniteLives(bool infinite);

    int additionalHearts = 0;
    bool isInfiniteLives = false;
};

}  // namespace game
