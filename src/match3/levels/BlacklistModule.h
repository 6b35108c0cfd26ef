#pragma once

#include "match3/board/Blacklist.h"
#include "match3/board/Slot.h"
#include "match3/levels/LevelMiniLogic.h"

namespace match3 {

// The cells at which nobody may aim: whoever throws something bans its target until it has landed,
// so that no two throws go to one cell.
class BlacklistModule : public LevelMiniLogic, public Blacklist<engine::Ref<Slot>> {
    REFLECTED(LevelMiniLogic)

    bool IsComplete() const override { return true; }
    void ResetAll() override;
};

}  // namespace match3
