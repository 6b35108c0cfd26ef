#pragma once

#include <vector>

#include "engine/draw/PictureName.h"
#include "match3/covers/Block.h"

namespace match3 {

class Chip;

// A box of fruit that stays where it is. Each match beside it and each explosion takes one of its
// ropes off; the last one opens it: five pieces of the board become its fruit. Then it is tied up
// again.
class Flowerbed : public Block {
    REFLECTED(Block)

    // What the hits do to its marks: ropes fall off, or fruits ripen.
    enum class TypeFlowerBed { DisActiveRopes = 0, ActiveRopes = 1 };
    TypeFlowerBed typeFlowerbed = TypeFlowerBed::DisActiveRopes;

    int marks = 3;                            // hits that open it
    int places = 5;                           // where its fruit lies
    std::vector<engine::PictureName> fruits;  // by colour

    void Initialize() override;
    void TryCrush() override;

protected:
    virtual bool MayTurn(const Chip& chip) const;
    virtual std::string_view Mark() const { return "mark"; }  // its picture, without the number

private:
    bool HasRopes() const { return typeFlowerbed == TypeFlowerBed::DisActiveRopes; }
    void ShowMarks();
    engine::Routine Spawn();
    engine::Routine Unfill();

    bool _animating = false;  // it is open, and takes no hits
    HeldLocks closed;
};

// A bed whose fruit ripens.
class SmallWell : public Flowerbed {
    REFLECTED(Flowerbed)

protected:
    std::string_view Mark() const override { return "fruit"; }
};

// It leaves the colours of all wells alone, but not what goals want.
class Well : public Flowerbed {
    REFLECTED(Flowerbed)

    static bool HaveColour(int id);  // one of those on the board

protected:
    bool MayTurn(const Chip& chip) const override;
};

}  // namespace match3
