#pragma once

#include "match3/board/Blacklist.h"
#include "match3/board/Slot.h"
#include "match3/levels/mechanics/LevelMiniLogic.h"

namespace match3 {

// The cells at which nobody may aim: whoever throws something bans its target until it has landed,
// so that no two throws go to one cell.
class BlacklistModule : public LevelMiniLogic, public Blacklist<engine::Ref<Slot>> {
    REFLECTED(LevelMiniLogic)

    static BlacklistModule* Current();  // of the level that is played

    bool IsComplete() const override { return true; }
    void ResetAll() override;
};

// Something flies to a cell: as long as this lives the cell is lit, and nobody else aims at it.
class AimedAt {
public:
    explicit AimedAt(Slot& target);
    AimedAt(AimedAt&& other) noexcept : target(std::exchange(other.target, nullptr)) {}
    AimedAt& operator=(AimedAt&&) = delete;
    ~AimedAt();

    static bool Anybody(const Slot& slot);

private:
    engine::Ref<Slot> target;
};

}  // namespace match3
