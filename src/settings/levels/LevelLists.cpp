/*
 * Describes three nested families of records twice: by their fields, then by the form these take
 * in XML. Balance lists go from groups of levels down to rewards, level schemes down to file
 * variants, and difficulty schemas down to overrides with their attempts and levels. The tables
 * name the fields by strings, so a renamed field has to be changed in its struct, in FIELDS and in
 * its table alike.
 */
#include "settings/levels/LevelLists.h"

#include "engine/data/RecordXml.h"

namespace settings {

FIELDS(LevelReward, type, count)
FIELDS(LevelBalance, capacity, levelId, coins, steps, time, withoutReward, levelRewards,
       boosterStep, share, levelVersion, d, levelDate, complexity)
FIELDS(LevelBalanceGroup, type, key, typeId, difficultySchema, levels)
FIELDS(LevelsBalance, groups)
FIELDS(ABLevelVariant, filename)
FIELDS(ABLevel, key, variants)
FIELDS(ABGroup, groupId, difficultySchema, levels)
FIELDS(LevelSchemeGroup, type, key, abGroups)
FIELDS(LevelsScheme, groups)
FIELDS(DifficultyOverrideAttempts, prevDifficulty, minAttempts, maxAttempts)
FIELDS(DifficultyOverrideLevel, levelId, fileName)
FIELDS(DifficultyOverrideGroup, fromLevel, toLevel, difficulty, attempts, levels)
FIELDS(DifficultyGroup, id, overrides, forceHardForNewDepositor)
FIELDS(DifficultySchema, groups)

// --- their form in the XML lists

using engine::XmlRecord;
using enum engine::XmlField::Form;

// An entry gives the field, its form and, where the XML has another word for it, that word:
// levelId goes by file, count by value and levelVersion by levels_version. For a list the two
// words name the list and one item in it, as LevelData and level do; levelRewards leaves the first
// empty and names just its items.
static const XmlRecord balanceForms[]{
    {&LevelReward::StaticType, {{"type", Attribute}, {"count", Attribute, "value"}}},
    {&LevelBalance::StaticType,
     {{"capacity", Attribute},
      {"levelId", Attribute, "file"},
      {"coins", Attribute},
      {"steps", Attribute},
      {"time", Attribute},
      {"withoutReward", Attribute},
      {"levelRewards", List, "", "reward"},
      {"boosterStep", Attribute},
      {"share", Attribute},
      {"levelVersion", Attribute, "levels_version"},
      {"d", Attribute},
      {"levelDate", Attribute},
      {"complexity", Attribute}},
     {"withoutReward", "share", "levelVersion", "d", "levelDate", "complexity"}},
    {&LevelBalanceGroup::StaticType,
     {{"type", Attribute},
      {"key", Attribute},
      {"typeId", Attribute},
      {"difficultySchema", Attribute},
      {"levels", List, "LevelData", "level"}}},
    {&LevelsBalance::StaticType, {{"groups", List, "LevelGroupData", "LevelGroup"}}},
};

// XML tells capitals apart, so the items here are Level, while those of the balance list above are
// level. The field groupId goes by name.
static const XmlRecord schemeForms[]{
    {&ABLevelVariant::StaticType, {{"filename", Attribute}}},
    {&ABLevel::StaticType, {{"key", Attribute}, {"variants", List, "Variants", "Variant"}}},
    {&ABGroup::StaticType,
     {{"groupId", Attribute, "name"},
      {"difficultySchema", Attribute},
      {"levels", List, "Levels", "Level"}}},
    {&LevelSchemeGroup::StaticType,
     {{"type", Attribute}, {"key", Attribute}, {"abGroups", List, "ABGroups", "ABGroup"}}},
    {&LevelsScheme::StaticType, {{"groups", List, "LevelGroups", "LevelGroup"}}},
};

// The words can differ wholly from the field: attempts is called Settings here, and one of its
// entries Item.
static const XmlRecord difficultyForms[]{
    {&DifficultyOverrideAttempts::StaticType,
     {{"prevDifficulty", Attribute}, {"minAttempts", Attribute}, {"maxAttempts", Attribute}}},
    {&DifficultyOverrideLevel::StaticType, {{"levelId", Attribute}, {"fileName", Attribute}}},
    {&DifficultyOverrideGroup::StaticType,
     {{"fromLevel", Attribute},
      {"toLevel", Attribute},
      {"difficulty", Attribute},
      {"attempts", List, "Settings", "Item"},
      {"levels", List, "Levels", "Level"}}},
    {&DifficultyGroup::StaticType,
     {{"id", Attribute},
      {"overrides", List, "Overrides", "Override"},
      {"forceHardForNewDepositor", Attribute}}},
    {&DifficultySchema::StaticType, {{"groups", List, "DifficultyGroups", "DifficultyGroup"}}},
};

}  // namespace settings
