/*
 * Checks how main buttons are shared out among three anchors when the one they ask for is full.
 * AddPlace registers an anchor with the MainButtons component, AddIcon creates a button under the
 * right anchor, and In steps the world once and reads the resulting order from the anchor's
 * children.
 */
#include <gmock/gmock.h>

#include "mainscreen/MainButtons.h"
#include "tests/GameBundles.h"

namespace mainscreen {

using testing::ElementsAre;
using ui::NotificationAnchor;

class MainButtonsTest : public testing::Test, protected GameBundles {
protected:
    ui::UINotificationAnchor& AddPlace(NotificationAnchor anchor, int most) {
        engine::SceneObject& object = world.Create("place");
        auto& place = object.Add<ui::UINotificationAnchor>();
        place.anchor = anchor;
        place.most = most;
        place.root = &object;
        buttons.places.push_back(&place);
        return place;
    }
    engine::SceneObject& AddIcon(const std::string& name, int order) {
        engine::SceneObject& icon = world.Create(name, right.root);
        auto& button = icon.Add<ui::MainButton>();
        button.place = NotificationAnchor::RightMiddle;
        button.order = order;
        return icon;
    }
    std::vector<std::string> In(const ui::UINotificationAnchor& place) {
        // The step lets the buttons be laid out anew, so icons added just before are counted.
        world.Step();
        std::vector<std::string> names;
        for (const auto& child : place.root->Children()) {
            names.push_back(child->Name());
        }
        return names;
    }

    // Must stay above the anchors: members are initialised in this order, and AddPlace uses both
    // buttons and the world.
    MainButtons& buttons = world.Create("buttons").Add<MainButtons>();
    ui::UINotificationAnchor& left = AddPlace(NotificationAnchor::LeftMiddle, 2);
    ui::UINotificationAnchor& right = AddPlace(NotificationAnchor::RightMiddle, 2);
    // A limit of 0 does not close this row, as it takes all that the other two leave.
    ui::UINotificationAnchor& lower = AddPlace(NotificationAnchor::LeftBottom, 0);
};

TEST_F(MainButtonsTest, FillTheirPlaceThenTheOneAcrossThenTheLowerRow) {
    std::vector<engine::SceneObject*> icons;
    for (int i = 1; i <= 7; ++i) {
        icons.push_back(&AddIcon(std::to_string(i), i));
    }
    EXPECT_THAT(In(right), ElementsAre("1", "2"));
    EXPECT_THAT(In(left), ElementsAre("3", "4"));
    EXPECT_THAT(In(lower), ElementsAre("5", "6", "7"));

    // Without 2 and 3, the active icons are 1, 4, 5, 6 and 7. The right takes 1 and 4, the left 5
    // and 6, the lower row 7. Icon 3 remains a child of the left anchor but uses up none of its
    // two places.
    icons[1]->Destroy();
    icons[2]->SetActive(false);
    world.Step();
    EXPECT_THAT(In(right), ElementsAre("1", "4"));
    EXPECT_THAT(In(left), ElementsAre("3", "5", "6"));
    EXPECT_THAT(In(lower), ElementsAre("7"));
}

TEST_F(MainButtonsTest, StandInTheirOrderWhoeverCameFirst) {
    AddIcon("second", 20);
    AddIcon("first", 10);
    EXPECT_THAT(In(right), ElementsAre("first", "second"));
}

}  // namespace mainscreen
