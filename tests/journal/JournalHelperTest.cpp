/*
 * Checks which hint the journal gives for a page, from the state of the area and three flags about
 * what else is left to do. An empty hint means that there is nothing to point to.
 */
#include <gtest/gtest.h>

#include "journal/UIJournalHelper.h"

namespace journal {

TEST(JournalHelper, LeadsToWhereThereIsSomethingToDo) {
    using Area = UIJournalHelper::Area;
    struct Case {
        std::string page;
        Area area;
        bool story, areas, anyLocked;
        std::string hint;
    };
    // The flags are story, areas and anyLocked, in this order. For a finished area without a
    // story, open areas give Hint.AreaFinished; a locked area gives Hint.AreaLocked while the
    // story goes on, and Hint.StoryFinished once it does not.
    const Case cases[] = {
        {"Quests", Area::Locked, true, false, true, ""},
        {"Quests", Area::Locked, false, true, true, "Hint.StoryFinished"},
        {"Quests", Area::Finished, false, false, true, "Hint.AllFinished"},
        {"Animal", Area::HasQuests, false, true, false, ""},
        {"Animal", Area::Finished, true, true, true, "Hint.AreaFinished"},
        {"Animal", Area::Finished, true, false, true, "Hint.NextAreaLocked"},
        {"Animal", Area::Finished, false, true, false, "Hint.AreaFinished"},
        {"Animal", Area::Locked, true, false, true, "Hint.AreaLocked"},
        {"Animal", Area::Locked, false, true, true, "Hint.StoryFinished"},
        {"Shop", Area::Locked, false, false, false, ""},
    };
    for (const Case& each : cases) {
        UIJournalHelper helper;
        helper.storyIsAvailable = each.story;
        helper.animalAreasIsAvailable = each.areas;
        helper.animalAreasAnyLocked = each.anyLocked;
        // The flags are printed as digits, so a failure for "Animal 011" names its row.
        EXPECT_EQ(helper.HintFor(each.page, each.area), each.hint)
            << each.page << " " << each.story << each.areas << each.anyLocked;
    }
}

}  // namespace journal
