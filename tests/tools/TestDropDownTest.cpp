/*
 * Builds a drop-down by hand from a list, a template row and a caption, then fills it through
 * TestDropDownExtensions. The tests read the rows' labels back with Shown, and click a row's
 * button to see that the caption, the callback and the closing follow.
 */
#include "tools/cheats/TestDropDown.h"

#include <gmock/gmock.h>

#include "tests/engine/input/Hand.h"

namespace tools {

class TestDropDownTest : public testing::Test, protected engine::Hand {
protected:
    TestDropDownTest() {
        engine::SceneObject& rows = Area("rows", {0, 0, 400, 400}, &list.Object());
        engine::SceneObject& option = Area("option", {0, 0, 400, 50}, &rows);
        TestElement& element = option.Add<TestElement>();
        element.key = &Area("key", {0, 0, 400, 50}, &option).Add<engine::Label>();
        element.button = &option.Add<engine::Button>();
        element.empty = &Area("empty", {0, 0, 400, 50}, &option);
        // The template lies among the rows it is copied for. Switched off, it doesn't turn up in
        // what Shown collects.
        option.SetActive(false);
        list.root = &rows;
        list.elementTemplate = &element;
    }

    std::vector<std::string> Shown() const {
        std::vector<std::string> texts;
        for (const TestElement* element : list.root->FindAll<TestElement>()) {
            texts.push_back(element->key->text);
        }
        return texts;
    }

    // Both are made before the constructor's body runs, which already hangs the rows below the
    // list.
    TestDropDown& list = Area("list", {0, 0, 400, 400}).Add<TestDropDown>();
    engine::Label& caption = Area("caption", {0, 400, 400, 50}).Add<engine::Label>();
};

TEST_F(TestDropDownTest, KeepsWhatItHasUntilItIsCleared) {
    TestDropDownExtensions::SetOptions(list, {"", "Test"}, caption);
    // The second call adds to the rows of the first and doesn't replace them.
    TestDropDownExtensions::SetOptions(list, {"ice"}, caption);
    EXPECT_THAT(Shown(), testing::ElementsAre("", "Test", "ice"));
    list.Clear();
    // Lets the removal take effect before the rows are counted.
    world.Step();
    EXPECT_THAT(Shown(), testing::IsEmpty());
    TestDropDownExtensions::SetOptions(list, {"ice"}, caption);
    EXPECT_THAT(Shown(), testing::ElementsAre("ice"));
}

TEST_F(TestDropDownTest, WritesWhatWasChosenBeforeItTellsAndCloses) {
    std::string told;
    TestDropDownExtensions::SetOptions(list, {"ice", "balloons"}, caption,
                                       [&] { told += caption.text; });
    list.Open();
    list.root->FindAll<TestElement>().back()->button->Click();
    EXPECT_EQ(told, "balloons");
    EXPECT_FALSE(list.Object().IsOn());
}

}  // namespace tools
