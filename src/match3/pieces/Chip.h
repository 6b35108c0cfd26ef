#pragma once

#include <string>

#include "engine/motion/Tween.h"
#include "engine/scene/Routine.h"
#include "match3/board/AbilityRoot.h"
#include "match3/board/BoardChanges.h"
#include "match3/board/BusyCounter.h"

namespace match3 {

class ArtRootComponent;
class Slot;
class SlotForChip;
struct CellData;

// A piece: the base of all that can lie in a cell and fall. A kind of its own is a class that
// overrides what it does when it is hit, and a row in content/match3/scenes/Pieces.scene:
//
//     class AcornChip : public Chip {
//         REFLECTED(Chip)
//         bool DoExplode(Interact::ExplosionInfo) override { return true; }
//         void DestroyChip(Notify notify) override;
//     };
class Chip : public AbilityRoot {
    REFLECTED(AbilityRoot)

    enum class PowerupType { None = 0, Bomb = 1, Rainbow = 2, SwapRocket = 3 };
    enum class BonusType { None = 0, Bonus = 1, Trash = 2, Coin = 3 };

    // --- what it is; its row tells

    int id = -1;           // pieces of one id match
    std::string chipType;  // "Berry": a plain fruit
    PowerupType powerup = PowerupType::None;
    int powerId = 0;            // how strong
    bool friable = false;       // matches beside it reach it
    bool neverIced = false;     // what freezes its neighbours leaves it alone
    bool shieldsSteel = false;  // no explosion reaches the steel plate below it
    bool sparesJelly = false;   // the jelly below stays when it goes
    BonusType bonus = BonusType::None;

    // --- where it is

    SlotForChip* parentSlot = nullptr;  // null while it lies in no cell
    engine::Ref<SlotForChip> prevSlot;
    Slot* GetSlot() const;
    // Its cell's or its carrier's.
    int X() const override;
    int Y() const override;

    // Who has it while it lies in no cell: the box or the ground around it, the belt or the animal
    // that carries it, whoever throws it. A board that has come to rest reports a piece with
    // neither.
    engine::Component* Carrier() const { return carrier; }
    // Takes it out of its cell. Null, or another cell: it is carried no more.
    void SetCarrier(engine::Component* newCarrier);
    bool IsLost() const { return !parentSlot && !carrier && !destroing && !Gone(); }

    // It stands exactly in its cell.
    bool IsAtHome() const { return Object().Position() == home; }
    void SetHome(engine::Vec3 place) {  // where its cell lies
        home = place;
        Stir();
    }
    bool IsMoving() const { return move.Holds(); }
    int movementID = 0;  // grows with time: when it last landed or was swapped
    float Velocity() const { return velocity; }
    // A new board's pieces lie there as if they had landed.
    void SettleAtOnce();

    engine::Event<Chip*> OnParentDestination;  // it has arrived in its cell

    bool IsMatcheble() const { return IsMatchebleIn(GetSlot()); }
    bool IsMatchebleIn(const Slot* slot) const;  // if it lay there
    int GetPotencial() const { return GetPotencial(powerId); }
    static int GetPotencial(int powerId);

    // --- leaving

    bool IsDestroing() const { return destroing; }
    void SetDestroing() { destroing = true; }

    // What removes this kind when it is hit. The base stays.
    enum class Notify { No, Yes };
    virtual void DestroyChip(Notify) {}
    // At once, and nobody hears of it.
    virtual void HideChip();
    void ParentRemove();  // out of its cell; it lives on

    // --- what its kind does

    // Made for a cell of a level, or, when that is null, drawn at random.
    virtual void Initialize(const CellData*) {}
    virtual bool IsBlock() const { return false; }  // as good as a block on its cell
    virtual int Levels() const { return 0; }        // hits that it takes, if it needs several
    // A rainbow that was swapped with another piece, which may be gone, takes all of that id.
    virtual void Collect(int /*targetId*/, Chip* /*other*/) {}

    bool DoMatch(Interact::MatchInfo match) override;
    bool DoExplode(Interact::ExplosionInfo explosion) override;
    bool DoMatchNear(int nearId) override;
    void DoFocused() override;
    void DoUnfocused() override;
    bool DoClick(IHandlerVisitor& visitor) override;
    bool DoSwap(IHandlerVisitor& visitor, Side side) override;

    // While the session plays, in each step in which the piece doesn't simply lie in its cell. True
    // as long as it has more to do by itself.
    virtual bool EachBoardStep();
    void Stir() override;
    bool Rests() const {
        const engine::SceneObject& object = Object();
        return !parentSlot || (object.Position() == home && !move.Holds() && !looksAround &&
                               impuls == engine::Vec2() && object.Scale().x == defScale);
    }

    // --- pushes

    void AddImpulse(engine::Vec2 impulse, float delay = 0);
    // Moves it so far in that direction; then it comes home by itself. Answers how long that takes.
    float PlayImpulse(engine::Vec2 direction, float force, float seconds);
    bool explosionStressEnable = true;

    // --- looks

    bool Focused() const { return focused; }
    void Flashing();
    void StopFlashing();
    float defScale = 1;
    engine::Ref<ArtRootComponent> artRootComponent;
    int GetInstanceLayer() const override;
    void SetInstanceLayer(int layer) override;

    AbilityRoot* GetRoot() const override;
    void SetRoot(AbilityRoot*) override {}  // always its cell

    void WhenCreated() override;
    void BeforeDestroyed() override;
    void WhenDestroyed() override;

protected:
    OncePerMove oncePerMove;
    bool looksAround = false;  // has its steps at rest too, whenever something else has happened

private:
    friend class AwakePieces;
    friend class ChipSet;

    const IAbility* WhereItIs() const;
    engine::Routine Push(engine::Vec2 impulse, float delay);
    void Spring();
    void Fall(engine::Vec2 goal);
    void Land();

    engine::Ref<engine::Component> carrier;
    static constexpr int NotOnBoard = -1;
    int awakeNumber = NotOnBoard;  // among the pieces of its board
    int countedId = -1;            // by the chip set
    Watched<bool> destroing = false;
    BusyHold move;
    float velocity = 1;  // 0 from its first landing on
    engine::Vec2 impuls;
    engine::Vec3 home;  // the place of its cell
    engine::Tween impulseAnimation;
    bool focused = false;
    int layer = 0;
};

}  // namespace match3
