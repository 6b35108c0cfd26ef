#pragma once

#include <vector>

#include "match3/pieces/Chip.h"

namespace match3 {

// A flower that counts as a piece of the colour it shows. Each match or explosion is one more for
// its goal and turns it to its next colour; after the last one it fades.
class ColoredItem : public Chip {
    REFLECTED(Chip)

    // -1 once it fades.
    int TargetColor() const {
        return _currentIndex < ColourCount() ? _colorEnumeration[_currentIndex] : -1;
    }

    void Initialize(const CellData* cell) override;
    bool ChangeColor();  // false when it fades already

    bool DoMatch(Interact::MatchInfo) override;
    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

private:
    int ColourCount() const { return static_cast<int>(_colorEnumeration.size()); }
    void MatchAs(int colour);
    void ShowPetal(int petal);
    void CollectColor();
    engine::Routine Turn();
    void EndTurn();
    engine::Routine FadeOut();

    std::vector<int> _colorEnumeration;
    int _currentIndex = 0;
    engine::RoutineHandle turning;
};

}  // namespace match3
