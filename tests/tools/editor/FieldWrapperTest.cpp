/*
 * Moves values between records by the name and kind of a field. TargetValue reads a field into a
 * wrapper, and SetValue writes the wrapper's value into the field of that name in another record.
 * The tests cover each kind of value, the refusal of names and kinds that don't fit, and the
 * comparison of two wrappers.
 */
#include "tools/editor/fields/FieldWrapper.h"

#include <gtest/gtest.h>

#include "match3/levels/files/LevelData.h"

namespace tools {

using match3::CellData;
using FieldType = FieldWrapper::FieldType;

// The value is left empty, to be filled by TargetValue or by hand.
static FieldWrapper Field(const std::string& name, FieldType type) {
    return {name, type, {}};
}

TEST(FieldWrapper, CarriesValuesOfEachKindFromOneRecordToAnother) {
    CellData from, to;
    from.ice = 2;
    from.lawnmowerSpeed = 1.5f;
    from.oldMud = "deep";
    from.exists = true;
    from.PresetChipSettings.presetChips = {3, 4};
    const std::pair<const char*, FieldType> fields[] = {{"ice", FieldType::Int},
                                                        {"lawnmowerSpeed", FieldType::Float},
                                                        {"oldMud", FieldType::String},
                                                        {"exists", FieldType::Bool},
                                                        {"PresetChipSettings", FieldType::Object}};
    for (auto [name, type] : fields) {
        // The wrapper returned by TargetValue carries name, kind and value, so it can be written
        // to any record that has such a field.
        Field(name, type).TargetValue(from).SetValue(to);
    }
    EXPECT_EQ(to.ice, 2);
    EXPECT_EQ(to.lawnmowerSpeed, 1.5f);
    EXPECT_EQ(to.oldMud, "deep");
    EXPECT_TRUE(to.exists);
    EXPECT_EQ(to.PresetChipSettings.presetChips, (std::vector{3, 4}));
}

TEST(FieldWrapper, KeepsRecordsToItself) {
    CellData cell, other;
    cell.hA.level = 2;
    // Holds a copy of the record with level 2. Neither the later 3 in the cell nor the 4 in the
    // record it was written to may reach it, so the last write brings back 2.
    const FieldWrapper kept = Field("hA", FieldType::Object).TargetValue(cell);
    cell.hA.level = 3;
    kept.SetValue(other);
    other.hA.level = 4;
    kept.SetValue(cell);
    EXPECT_EQ(cell.hA.level, 2);
}

TEST(FieldWrapper, RefusesWhatDoesNotFitAndChangesNothing) {
    CellData cell;
    cell.ice = 2;
    match3::Goal goal;
    // The name is matched exactly, so "Ice" isn't ice. The next two name an existing field but the
    // wrong kind, once for writing and once for reading. The last has a fitting wrapper but a
    // record without that field.
    EXPECT_THROW(Field("Ice", FieldType::Int).SetValue(cell), std::invalid_argument);
    EXPECT_THROW(Field("ice", FieldType::Float).SetValue(cell), std::invalid_argument);
    EXPECT_THROW(Field("oldMud", FieldType::Bool).TargetValue(cell), std::invalid_argument);
    EXPECT_THROW(Field("ice", FieldType::Int).SetValue(goal), std::invalid_argument);
    EXPECT_EQ(cell.ice, 2);
}

TEST(FieldWrapper, ComparesValuesOfOneKindAlone) {
    // The fields have different names, which plays no part in the comparison.
    FieldWrapper two = Field("ice", FieldType::Int), three = Field("hp", FieldType::Int);
    two.fieldValue.intValue = 2;
    three.fieldValue.intValue = 3;
    EXPECT_TRUE(FieldWrapper::MoreValue(three, two));
    EXPECT_FALSE(FieldWrapper::MoreValue(two, three));
    EXPECT_FALSE(FieldWrapper::EqualValue(two, three));
    three.fieldValue.intValue = 2;
    EXPECT_TRUE(FieldWrapper::EqualValue(two, three));
    three.fieldType = FieldType::Float;
    three.fieldValue.floatValue = 2;
    // Both now hold a 2, one as float and one as int. Different kinds are neither equal nor more
    // than one another, where an exception would also be conceivable.
    EXPECT_FALSE(FieldWrapper::EqualValue(two, three));
    EXPECT_FALSE(FieldWrapper::MoreValue(three, two));
}

}  // namespace tools
