/*
 * Opens a drop-down list by taps and checks what is chosen, shown and told, how the list closes
 * and where it lies.
 */
#include "engine/canvas/DropDown.h"

#include <gmock/gmock.h>

#include "engine/canvas/Label.h"
#include "engine/input/HitTest.h"
#include "tests/engine/input/Hand.h"

namespace engine {

class DropDownTest : public testing::Test, protected Hand {
protected:
    DropDownTest() {
        kinds.changed.Add(&kinds, [this](int choice) { told.push_back(choice); });
        kinds.SetOptions({"by name", "by level", "by friends"});
    }
    // Finds a thing by its name among what is active, so an option can be tapped only while the
    // list shows it. It hides the Tap of Hand, which is therefore called by its full name for bare
    // places.
    void Tap(const std::string& name) {
        Hand::Tap(PlaceOnScreen(*canvas.FindByName(name, Inactive::Skip)->Rect()));
    }

    DropDown& kinds = *Part("DropDown", {500, 500}).Get<DropDown>();
    std::vector<int> told;
};

TEST_F(DropDownTest, OffersItsTextsAndTellsTheChoice) {
    EXPECT_EQ(kinds.Object().Child("label")->Get<Label>()->text, "by name");
    for (const char* text : {"by friends", "by friends", "by level"}) {
        Tap("dropDown");
        Tap(text);
        EXPECT_FALSE(kinds.IsOpen());
        EXPECT_EQ(kinds.Object().Child("label")->Get<Label>()->text, text);
    }
    // The second "by friends" is no change and tells nothing; neither does SetOptions in the
    // constructor.
    EXPECT_THAT(told, testing::ElementsAre(2, 1));
}

TEST_F(DropDownTest, ClosesByThePressesThatDontChoose) {
    Tap("dropDown");
    Hand::Tap({50, 50});
    EXPECT_FALSE(kinds.IsOpen());
    Tap("dropDown");
    Input::PressKey("Escape");
    world.Step();
    EXPECT_FALSE(kinds.IsOpen());
}

TEST_F(DropDownTest, KeepsItsListOnTheScreen) {
    kinds.Object().SetWorldPosition({700, 60});
    for (int times = 0; times < 2; ++times) {
        Tap("dropDown");
        kinds.Open();  // it is
        world.Step();
        SceneObject& last = *canvas.FindByName("by friends", Inactive::Skip);
        // The lower edge must end up between 16 and 32, also when the list is opened again.
        EXPECT_NEAR(last.Rect()->WorldCorners()[0].y, 24, 8);
        Tap("by friends");
    }
}

}  // namespace engine
