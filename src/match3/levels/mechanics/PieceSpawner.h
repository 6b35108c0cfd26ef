#pragma once

#include "match3/events/Handlers.h"
#include "match3/levels/mechanics/LevelMiniLogic.h"

namespace match3 {

struct CollectibleItem;

// Lets a kind of piece fall in among the fruit: so many at once, and so many in the whole level. It
// offers them to the chip set whenever there is room for one more.
class PieceSpawner : public LevelMiniLogic, public IChipEventHandler {
    REFLECTED(LevelMiniLogic)

    void ResetAll() override;
    void OnCreated(Chip& chip) override;
    void OnDestroyed(Chip& chip) override;

    void WhenCreated() override;
    void BeforeDestroyed() override { Withdraw(); }  // else they would fall for ever
    void EachStep() override;

protected:
    struct Kind {
        int id = -1;     // of the pieces
        int drawn = -1;  // how chip sets call them
        int chance = 0;
        int maxOnField = 0;
        int total = 0;
    };
    // The level isn't won before all of them have come, or they never stand in its way.
    enum class Win { AfterLast, AnyTime };
    void Begin(const Kind& newKind, Win win);

    virtual bool IsOne(const Chip& chip) const;
    bool AllHaveCome() const { return _bornCount >= kind.total; }

private:
    bool HasRoom() const { return _onFieldCount < kind.maxOnField && !AllHaveCome(); }
    void Withdraw();

    Kind kind;
    int _bornCount = 0;
    int _onFieldCount = 0;
    bool _waitForGeneration = false;  // the chip set may draw one
};

// Jugs of juice, or what stands for them in winter and on Valentine's day.
class JuiceMiniLogic : public PieceSpawner {
    REFLECTED(PieceSpawner)

    void Initialize(const FieldData& data) override;
    static bool CanIGenerate();  // whether one more may come out of something

protected:
    bool IsOne(const Chip& chip) const override;
};

class NutsMiniLogic : public PieceSpawner {
    REFLECTED(PieceSpawner)
    void Initialize(const FieldData& data) override;
};

class HazelnutMiniLogic : public PieceSpawner {
    REFLECTED(PieceSpawner)
    void Initialize(const FieldData& data) override;
};

class ColoredUmbrellaMiniLogic : public PieceSpawner {
    REFLECTED(PieceSpawner)
    void Initialize(const FieldData& data) override;
};

// Any other kind that a level lists.
class CollectibleMiniLogic : public PieceSpawner {
    REFLECTED(PieceSpawner)
    using PieceSpawner::Initialize;
    void Initialize(const CollectibleItem& item);
};

}  // namespace match3
