#pragma once

#include "match3/pieces/Chip.h"

namespace match3 {

// A killer whale in its pond. While it is up, a match of its colour beside it and any explosion
// make it dive, and it counts. Then it waits below until WhaleKillerMiniLogic lets it come up
// again.
class WaterNomadChip : public Chip {
    REFLECTED(Chip)

    enum Stage { Dived = 0, Small = 1, Big = 2 };

    void Initialize(const CellData* cell) override;
    void SetStartSettings(int stage, int colour);  // it comes up
    void SetStage(int stage);

    int GetStage() const { return _stage; }
    int GetColor() const { return _myColor; }
    int Levels() const override { return _stage; }

    // False while it is down.
    bool DoMatch(Interact::MatchInfo) override { return Attack(); }
    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoMatchNear(int nearId) override;
    bool DoClick(IHandlerVisitor& visitor) override;

private:
    bool Attack();
    void ShowBody();

    Watched<int> _stage = Dived;
    int _myColor = 0;
};

}  // namespace match3
