#pragma once

#include <string>
#include <vector>

#include "engine/draw/PictureName.h"
#include "match3/board/ChipType.h"
#include "match3/board/Immovable.h"
#include "match3/board/OncePerMove.h"
#include "match3/events/Handlers.h"

namespace match3 {

// Jam on the cloth below a piece. Each piece that goes there, and each explosion, takes one layer
// away; the last counts for a goal.
class Jelly : public Immovable, public IJellyEventHandler {
    REFLECTED(Immovable)
    static constexpr Layer Place = Layer::Jelly;

    int level = 1;                             // layers that are left
    std::vector<engine::PictureName> sprites;  // for each level

    static Jelly* Lay(Slot& slot, int level);

    void Initialize() override;
    bool ProcessExplodeIn(Interact::ExplosionInfo explosion) override;
    void OnChipDestroy(Slot* targetSlot) override;

    void WhenCreated() override;

protected:
    // What is to be seen and heard when a layer goes, and what the last one counts for.
    struct Crush {
        std::string_view crackSound;
        std::string_view breakSound;
        std::string_view breakEffect;  // "": none
        ChipType goal;
    };
    virtual Crush GetCrush() const;
    engine::Routine JellyCrush();

private:
    void ShowLevel() const;

    OncePerMove oncePerMove;
};

}  // namespace match3
