#pragma once

#include "match3/pieces/Chip.h"

namespace match3 {

// An umbrella: the first match of its colour beside it opens it, the next collects it. So do
// explosions.
class ColoredUmbrella : public Chip {
    REFLECTED(Chip)

    enum Stage { Collected = 0, Open = 1, Closed = 2 };

    void Initialize(const CellData* cell) override;
    int Colour() const { return _color; }
    int Levels() const override { return _stage; }

    bool OnMatchNear(int nearId) override;
    bool DoMatch(Interact::MatchInfo) override;
    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoMatchNear(int nearId) override;
    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

    void WhenDestroyed() override;

private:
    void Attack();
    void GoToGoal();
    void ShowStage();

    int _stage = Closed;
    int _color = 0;
};

}  // namespace match3
