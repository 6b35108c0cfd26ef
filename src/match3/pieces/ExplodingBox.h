#pragma once

#include "match3/covers/Cover.h"

namespace match3 {

class ExplodingBoxSector;
struct CellData;

// A box over four cells with a window for each of its colours. A match of that colour beside it
// closes the window; with the last one it explodes, and everything on the board is hit.
class ExplodingBox : public Cover {
    REFLECTED(Cover)

    ExplodingBox() { SetLocks(LockSwap | LockDestroy | LockGravity | LockMatch | LockReplace); }

    static void Place(Slot& corner, const CellData& cell);

    bool OnMatchNear(int nearId) override;
    bool OnClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

    void WhenDestroyed() override;

private:
    void Initialize(const std::vector<int>& colours);
    void OnSessionStart();
    ExplodingBoxSector* SectorOf(int index) const;
    engine::Routine ExplosionRoutine();
    void CheckPlaid() const;
    void RemoveBox();

    struct Window {
        int colour;
        int index;
    };
    std::vector<Window> activeSectors;
    int form = 0;                           // how many windows it has room for
    std::vector<engine::Ref<Slot>> _slots;  // the upper left one first
    bool _banned = false;
};

}  // namespace match3
