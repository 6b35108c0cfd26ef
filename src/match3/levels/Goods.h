#pragma once

namespace match3 {

// What lets a player go on with a level: LevelLogic::ApplyGoods() puts it into effect. It must have
// been paid for.
struct Goods {
    virtual ~Goods() = default;
};

struct ExtraMoves : Goods {
    explicit ExtraMoves(int count) : Count(count) {}
    int Count;
};

struct ExtraTime : Goods {
    explicit ExtraTime(int seconds) : Count(seconds) {}
    int Count;
};

struct ExtraBundle : Goods {
    int MovesCount = 0;
    float TimeAdd = 0;  // seconds
    // Pieces that become power-ups: bombs of radius 1, 2 and 3, and rainbows.
    int BombsCount = 0;
    int DynamiteCount = 0;
    int WarheadsCount = 0;
    int LightningCount = 0;
    int HammerCount = 0;  // for the player's stock
};

// Lizards go down again by so many steps.
struct ReturnLizards : Goods {
    explicit ReturnLizards(int steps) : Count(steps) {}
    int Count;
};

}  // namespace match3
