/*
 * Tells the reflection the names of enum values and the fields of records, and finds the parts of
 * a level that run on into one another. A NextLevel holds its part within itself or names an
 * asset; Data answers with either, and Parts goes by it from one part to the next. Both hand out
 * pointers into data that others own, so a level must stay alive and unchanged while such a list
 * is in use.
 */
#include "match3/levels/files/LevelData.h"

#include "engine/data/Assets.h"

namespace match3 {

// Names and fields are listed by hand from here on. REFLECTED() in a record says nothing of its
// members, so a new one has to be added here as well before the reflection knows of it.
NAMES(Side, Null, Top, Bottom, Right, Left, TopRight, TopLeft, BottomRight, BottomLeft)
NAMES(MoveDirection, Down, Up, Left, Right)
NAMES(ChipsetVersion, Default, DefaultUpgrade, CountWeight)
NAMES(DynamicPassrateEase, Linear, InOutQuad)

FIELDS(IntArray, values)
FIELDS(WeightedChipItem, id, weight)
FIELDS(SpeciaSlotGeneratorItem, enabled, charges, items)
FIELDS(HiddenAnimalItem, level, animalId, animalInside)
FIELDS(RiddleBoxItems, itemId, weight)
FIELDS(PresetChipItem, loop, presetChips)
FIELDS(CellData, exists, birth, collector, isFruitBox, isChipsFountainWell, id, fruit, fruitLevel,
       fruitAdditional, locks, rocks, blockFull, oldBlockFull, boxLevel, colorBlock, ice,
       countFreeMoves, borderLeft, borderRight, borderUpper, borderDown, streamNum, streamLenght,
       streamCel, rabbitHole, mud, coins, oldMud, rock, oldRock, leaf, steelPlate, plaidAbility,
       water, whole, bombPower, yogurt, ladyBug, lizardColor, lizardBirth, lizardExtBirth,
       cornColor, lawnmowerDirection, lawnmowerBottleCount, lawnmowerTargetColor, lawnmowerSpeed,
       bottleCapacity, bottleTargetColors, destroyExplosionRadius, width, height, pumpkinCapacity,
       coloredItemTargetColors, riddleBoxSpawnMoves, riddleBoxSpawnCount, colorBallColor, toyInside,
       toyBoxPowerLevel, hp, IceBombMoveDelay, MoveDirection, PantherTarget, KangarooMoveDirection,
       KangarooTarget, SoapBubble, SoapBubbleSpawnCount, colorBoxTarget, colorBoxLevel,
       explodingBoxColors, sG, hA, riddleBoxItems, PresetChipSettings)
FIELDS(LineData, cells)
FIELDS(Fruit, num, probability)
FIELDS(RainbowProbability, probability, sides)
FIELDS(PieceNumbers, values)
FIELDS(GoalPriority, goals)
FIELDS(Jam, jamId, chance, max, total)
FIELDS(Nuts, ice, chance, max, level)
FIELDS(Goal, colorId, count)
FIELDS(LizardSettings, bornMovesCount, reBornMovesCount, lizardLevelTarget, maxOnField)
FIELDS(GoalYogurt, count)
FIELDS(CornSettings, chance, max)
FIELDS(Spot, x, y)
FIELDS(PhotoFragment, x, y, type, spots)
FIELDS(CollectibleItem, collectible, id, chance, maxOnField, total)
FIELDS(ChipsetSettings, version, fruitlist)
FIELDS(PatternSettings, threshold, chipset, rainbowProbability, capacity)
FIELDS(FruitProbability, num, minProbability, maxProbability)
FIELDS(FruitsProbability, version, fruitsProbability)
FIELDS(RainbowProbabilityMinMax, rainbowProbability, sides)
FIELDS(MinMaxIntValue, min, max)
FIELDS(DynamicPassrateSettings, enabled, disableStep, fruitsProbability, rainbowProbability,
       capacityProbability, ease)
FIELDS(WhaleKiller, isRandom, amount)
FIELDS(ColoredUmbrellaSettings, maxAmount, chance, total)
FIELDS(ChanceSettingsWithLevel, maxAmount, chance, total, startLevel)
FIELDS(ChanceStruct, id, chance)
FIELDS(SoapBubbleSettings, maxAmount, total, chanceArray)
FIELDS(NextLevel, level, value, _weight)
FIELDS(GoalInform, id, count)
FIELDS(NextLevelSettings, nextLevels, moveDirection, MoveAllLevel, seamlessGoal, goalsInform)
FIELDS(FieldData, chipset, LevelId, fixedTasks, capacity, lines, fruits, rainbowProbability,
       goalPriority, jam, nuts, goal1, goal2, goal3, lizardSettings, yogurt, cornSettings,
       photoFragments, collectibleItems, patternlist, dynamicPassrateSettings, whaleKillerSettings,
       coloredUmbrellaSettings, hazelnutSettings, soapBubbleSettings, nextLevelSettings,
       freeAdditionalMoves)
FIELDS(LevelData, levelData)

const FieldData* NextLevel::Data() const {
    // What is written in place goes before an asset's name, and only its first entry counts. It
    // sits in a vector because a FieldData holds NextLevels in turn and can't contain itself by
    // value.
    if (!value.empty()) {
        return &value[0];
    }
    // An empty name isn't looked up. It gives null just as an asset that isn't found does, and
    // Parts takes that for the end.
    const LevelData* asset = level.empty() ? nullptr : engine::Assets::Get<LevelData>(level);
    return asset ? &asset->levelData : nullptr;
}

// The list has at least one entry, this part itself, and a part may stand in it more than once:
// where A leads to B and B back to A, it has 100 entries, 50 of each. Whoever adds up over it
// counts their cells as often.
std::vector<const FieldData*> FieldData::Parts() const {
    constexpr std::size_t MostParts = 100;  // they may lead back to the first
    std::vector<const FieldData*> parts;
    const FieldData* part = this;
    // The limit is checked before each step, so a chain of exactly 100 parts is complete and a
    // longer one just stops there.
    while (part && parts.size() < MostParts) {
        parts.push_back(part);
        const std::vector<NextLevel>& next = part->nextLevelSettings.nextLevels;
        part = next.empty() ? nullptr : next[0].Data();
    }
    return parts;
}

}  // namespace match3
