#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "core/util/MinMaxValue.h"
#include "engine/data/DataAsset.h"
#include "match3/board/Side.h"

namespace match3 {

// What a level consists of. Kinds of pieces are numbers of ChipType; what is left at its default
// isn't there.

// A ChipType that a level asks for or brings. Only the type tells it from other numbers, so that
// whoever edits the level reads a name.
enum PieceNumber : int {};

struct IntArray {
    REFLECTED()
    std::vector<int> values;
};

struct WeightedChipItem {
    REFLECTED()
    int id = 0;
    int weight = 0;
};

struct SpeciaSlotGeneratorItem {
    REFLECTED()
    bool enabled = false;
    int charges = 0;
    std::vector<WeightedChipItem> items;
};

struct HiddenAnimalItem {
    REFLECTED()
    int level = -1;
    int animalId = -1;
    bool animalInside = false;
};

struct RiddleBoxItems {
    REFLECTED()
    int itemId = 0;
    float weight = 0;
};

// The pieces that come out of a cell first.
struct PresetChipItem {
    REFLECTED()
    bool loop = false;
    std::vector<int> presetChips;
};

struct CellData {
    REFLECTED()
    bool exists = false;
    bool birth = false;  // new pieces begin here
    bool collector = false;
    bool isFruitBox = false;
    bool isChipsFountainWell = false;
    int id = -1;     // a special piece, as GsChipType counts
    int fruit = -1;  // a colour; -1 is drawn
    int fruitLevel = 0;
    int fruitAdditional = 0;
    int locks = 0;  // ropes
    int rocks = 0;  // that hold the piece
    bool blockFull = false;
    std::string oldBlockFull;
    int boxLevel = 0;
    int colorBlock = -1;
    int ice = 0;
    int countFreeMoves = 0;
    bool borderLeft = false;
    bool borderRight = false;
    bool borderUpper = false;
    bool borderDown = false;
    int streamNum = 0;     // the belt it is part of
    int streamLenght = 0;  // and its place on it
    bool streamCel = false;
    int rabbitHole = 0;  // a portal: -n leads to n
    int mud = 0;
    int coins = 0;
    std::string oldMud;
    bool rock = false;
    std::string oldRock;
    int leaf = 0;  // jelly
    int steelPlate = 0;
    int plaidAbility = 0;
    bool water = false;
    bool whole = false;
    int bombPower = 0;  // 1 to 4: a bomb of that radius + 1; 41: a rocket; else a rainbow
    int yogurt = 0;     // honey
    int ladyBug = 0;
    int lizardColor = 0;
    bool lizardBirth = false;
    bool lizardExtBirth = false;
    int cornColor = 0;
    int lawnmowerDirection = -1;
    int lawnmowerBottleCount = 0;
    int lawnmowerTargetColor = -1;
    float lawnmowerSpeed = 0;
    int bottleCapacity = -1;
    std::string bottleTargetColors;
    int destroyExplosionRadius = 0;
    int width = 0;  // of a piece that covers several cells
    int height = 0;
    int pumpkinCapacity = -1;
    std::string coloredItemTargetColors;
    int riddleBoxSpawnMoves = 0;
    int riddleBoxSpawnCount = 0;
    int colorBallColor = -1;
    bool toyInside = false;
    int toyBoxPowerLevel = 1;
    int hp = 1;
    int IceBombMoveDelay = 1;
    int MoveDirection = -1;  // a Side: the panther's road
    bool PantherTarget = false;
    int KangarooMoveDirection = -1;
    bool KangarooTarget = false;
    bool SoapBubble = false;
    int SoapBubbleSpawnCount = 0;
    int colorBoxTarget = -1;
    int colorBoxLevel = 1;
    IntArray explodingBoxColors;
    SpeciaSlotGeneratorItem sG;
    HiddenAnimalItem hA;
    std::vector<RiddleBoxItems> riddleBoxItems;
    PresetChipItem PresetChipSettings;
};

struct LineData {
    REFLECTED()
    std::vector<CellData> cells;

    CellData& operator[](int i) { return cells[i]; }
    int Count() const { return static_cast<int>(cells.size()); }
};

// How a chip set draws: by shares, by weights, or so that the board keeps its mixture.
enum class ChipsetVersion { Default = 0, DefaultUpgrade = 1, CountWeight = 2 };

struct Fruit {
    REFLECTED()
    PieceNumber num{};
    int probability = 0;  // its weight among the others
};

struct RainbowProbability {
    REFLECTED()
    float probability = 0;  // in percent
    std::vector<Side> sides;
};

struct PieceNumbers {
    REFLECTED()
    std::vector<PieceNumber> values;
};

struct GoalPriority {
    REFLECTED()
    PieceNumbers goals;
};

struct Jam {
    REFLECTED()
    int jamId = 7;
    int chance = 0;
    int max = 0;
    int total = 0;
};

struct Nuts {
    REFLECTED()
    bool ice = false;
    int chance = 0;
    int max = 0;
    int level = 0;
};

struct Goal {
    REFLECTED()
    PieceNumber colorId{};
    int count = 0;
};

struct LizardSettings {
    REFLECTED()
    int bornMovesCount = 0;
    int reBornMovesCount = 0;
    int lizardLevelTarget = 0;
    int maxOnField = 0;
};

struct GoalYogurt {
    REFLECTED()
    int count = 0;
};

struct CornSettings {
    REFLECTED()
    int chance = 0;
    int max = 0;
};

struct Spot {
    REFLECTED()
    int x = 0;
    int y = 0;
};

struct PhotoFragment {
    REFLECTED()
    int x = 0;
    int y = 0;
    int type = 0;
    std::vector<Spot> spots;
};

struct CollectibleItem {
    REFLECTED()
    bool collectible = false;
    PieceNumber id{-1};
    int chance = 0;
    int maxOnField = 0;
    int total = 0;
};

struct ChipsetSettings {
    REFLECTED()
    ChipsetVersion version = ChipsetVersion::Default;
    std::vector<Fruit> fruitlist;
};

// Another mixture for players who have lost the level that often.
struct PatternSettings {
    REFLECTED()
    int threshold = 0;
    ChipsetSettings chipset;
    RainbowProbability rainbowProbability;
    int capacity = 0;
};

enum class DynamicPassrateEase { Linear = 0, InOutQuad = 1 };

struct FruitProbability {
    REFLECTED()
    PieceNumber num{};
    int minProbability = 0;
    int maxProbability = 0;
};

struct FruitsProbability {
    REFLECTED()
    ChipsetVersion version = ChipsetVersion::Default;
    std::vector<FruitProbability> fruitsProbability;
};

struct RainbowProbabilityMinMax {
    REFLECTED()
    core::MinMaxValue rainbowProbability;
    std::vector<Side> sides;
};

struct MinMaxIntValue {
    REFLECTED()
    int min = 0;
    int max = 0;
};

// A mixture that follows how well the player does.
struct DynamicPassrateSettings {
    REFLECTED()
    bool enabled = false;
    bool disableStep = false;
    FruitsProbability fruitsProbability;
    RainbowProbabilityMinMax rainbowProbability;
    MinMaxIntValue capacityProbability;
    DynamicPassrateEase ease = DynamicPassrateEase::Linear;
};

struct WhaleKiller {
    REFLECTED()
    bool isRandom = false;
    int amount = 0;
};

struct ColoredUmbrellaSettings {
    REFLECTED()
    int maxAmount = 0;
    int chance = 0;
    int total = 0;
};

struct ChanceSettingsWithLevel {
    REFLECTED()
    int maxAmount = 0;
    int chance = 0;
    int total = 0;
    int startLevel = 0;
};

struct ChanceStruct {
    REFLECTED()
    int id = 0;
    int chance = 0;
};

struct SoapBubbleSettings {
    REFLECTED()
    int maxAmount = 0;
    int total = 0;
    std::vector<ChanceStruct> chanceArray;
};

struct FieldData;

// One that may follow in a level of several parts.
struct NextLevel {
    REFLECTED()
    std::string level;             // the asset that has it
    std::vector<FieldData> value;  // or itself
    float _weight = 0;

    float Weight() const { return _weight; }
    const FieldData* Data() const;  // null when there is no such asset
};

struct GoalInform {
    REFLECTED()
    PieceNumber id{};
    int count = 0;
};

struct NextLevelSettings {
    REFLECTED()
    std::vector<NextLevel> nextLevels;
    match3::MoveDirection moveDirection = match3::MoveDirection::Right;
    bool MoveAllLevel = false;
    int seamlessGoal = 0;
    std::vector<GoalInform> goalsInform;
};

struct FieldData {
    REFLECTED()
    ChipsetVersion chipset = ChipsetVersion::Default;
    std::string LevelId;
    bool fixedTasks = false;
    int capacity = 0;
    std::vector<LineData> lines;  // the top one first
    std::vector<Fruit> fruits;
    RainbowProbability rainbowProbability;
    GoalPriority goalPriority;
    Jam jam;
    Nuts nuts;
    Goal goal1;
    Goal goal2;
    Goal goal3;
    LizardSettings lizardSettings;
    GoalYogurt yogurt;
    CornSettings cornSettings;
    std::vector<PhotoFragment> photoFragments;
    std::vector<CollectibleItem> collectibleItems;
    std::vector<PatternSettings> patternlist;
    DynamicPassrateSettings dynamicPassrateSettings;
    WhaleKiller whaleKillerSettings;
    ColoredUmbrellaSettings coloredUmbrellaSettings;
    ChanceSettingsWithLevel hazelnutSettings;
    SoapBubbleSettings soapBubbleSettings;
    NextLevelSettings nextLevelSettings;
    bool freeAdditionalMoves = false;

    int Width() const { return lines.empty() ? 0 : lines[0].Count(); }
    int Height() const { return static_cast<int>(lines.size()); }
    CellData& GetCell(int x, int line) { return lines[line].cells[x]; }

    template <class Test>
    bool AnyCell(Test test) const {
        return std::ranges::any_of(
            lines, [&](const LineData& line) { return std::ranges::any_of(line.cells, test); });
    }

    // This one and all that follow when it is always the first of those that may.
    std::vector<const FieldData*> Parts() const;
};

// A level in a file of its own.
class LevelData : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    FieldData levelData;
};

}  // namespace match3
