#include "engine/base/Harmless.h"

#include <gtest/gtest.h>

#include "engine/base/Text.h"

namespace engine {

TEST(Harmless, LeavesHonestNamesAlone) {
    for (const std::string name :
         {"Ben", "<3 Anna >^.^<", "Александра Константинопольская-Преображенская", "欧阳小熊猫",
          "Zoe\u0308", "Ida \U0001F98A", "👩‍🌾"}) {
        EXPECT_EQ(Harmless(name, 50), name);
    }
}

TEST(Harmless, LeavesNothingThatBreaksALine) {
    EXPECT_EQ(Harmless(" Ben\n\n\tBen\n", 50), "Ben   Ben");
    EXPECT_EQ(Harmless(std::string(2000, 'W'), 50).size(), 50);
    std::string tower = "e";
    for (int i = 0; i < 40; ++i) {
        tower += "\u0301";
    }
    EXPECT_EQ(Harmless(tower + "!", 50), "e\u0301\u0301!");
    const std::string marks = Harmless("<sprite name=coin><color=#ff0000></color>", 50);
    for (const char* mark : {"<sprite", "<color", "</color"}) {
        EXPECT_EQ(marks.find(mark), std::string::npos);
    }
    EXPECT_EQ(Harmless(marks, 50), marks);
}

}  // namespace engine
