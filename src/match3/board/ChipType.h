#pragma once

namespace match3 {

// The kinds of pieces as numbers: in levels, in goals and as ids of pieces. 0 to 5 are the fruits.
enum class ChipType {
    Null = -1,
    Cherry = 0,
    Apple = 1,
    Bilberry = 2,
    Lemon = 3,
    Grape = 4,
    Raspberry = 5,
    Nut = 6,
    Strawberry = 7,
    Jam = 8,
    Firework = 9,
    Water = 10,
    PhotoPart = 11,
    Ground = 12,
    Ladybug = 13,
    Coin = 14,
    Lizard = 15,
    Honey = 16,
    ColorBlock = 17,
    Grass = 18,
    Empty = 20,
    Bomb_R0 = 21,
    Bomb_R1 = 22,
    Bomb_R2 = 23,
    Bomb_R3 = 24,
    Rainbow = 25,
    Block = 27,
    Stone = 28,
    Lawnmower = 29,
    OneLevelLock = 30,
    TwoLevelLock = 31,
    NoChip = 32,
    BidirectionalDrill = 38,
    ColorBottle = 39,
    MultiSlotBlock = 40,
    SwapRocket = 41,
    ColoredItem = 1001,
    RiddleBox = 1002,
    IceMushroom = 1003,
    IceChestnut = 1004,
    Pumpkin = 1005,
    SantaHat = 1006,
    Snowflake = 1007,
    ColorBall = 1008,
    ToyBox = 1009,
    DragonRocket = 1010,
    IceBomb = 1011,
    HeartBox = 1012,
    EasterEgg = 1013,
    Panther = 1014,
    BlockContainer = 1015,
    Kangaroo = 1016,
    ChipShooter = 1017,
    FireworkBox = 1018,
    HiddenAnimalBlockChip = 1019,
    HiddenAnimalFox = 1020,
    HiddenAnimalRacoon = 1021,
    FoxStatue = 1022,
    ElephantStatue = 1023,
    TurtleStatue = 1024,
    WhaleKiller = 1025,
    SteelPlate = 1026,
    ColoredUmbrella = 1027,
    PlateFruits = 1028,
    PlateChip = 1029,
    Hazelnut = 1030,
    SoapBubble = 1031,
    SoapBubblesBottle = 1032,
    HiddenAnimalNYBlockChip = 1033,
    HiddenAnimalNYFox = 1034,
    ToyBoxBear = 1035,
    HeartDrop = 1036,
    SeamlessAnimal = 1037,
    ColorBox = 1038,
    ExplodingBox = 1039,
    GrassCarpet = 1040,
    CoffeCup = 1041,
    PlaidAbility = 1042,
    Compass = 1099
};

constexpr int FruitCount = 6;

// Those of plain pieces.
enum class SimpleChipType {
    RandomColor = -1,
    Cherry = 0,
    Apple = 1,
    Bilberry = 2,
    Lemon = 3,
    Grape = 4,
    Raspberry = 5,
    Water = 10,
    Cap = 8
};

// What stands in a level's cells for the pieces that an editor puts there. Some differ from
// ChipType: 11 is a firework here.
enum class GsChipType {
    Acorn = 6,
    Juice = 7,
    Cap = 8,
    Firework = 11,
    ColorBlock = 17,
    Ladybug = 13,
    Bomb_R0 = 21,
    Bomb_R1 = 22,
    Bomb_R2 = 23,
    Bomb_R3 = 24,
    Rainbow = 25,
    Water = 10,
    ColoredItem = 1001,
    SantaHat = 1006,
    HeartDrop = 1036
};

enum class ChipGroup { None = 0, Berry = 1, Treasure = 2, Powerup = 3, Bonus = 4, Trash = 5 };

}  // namespace match3
