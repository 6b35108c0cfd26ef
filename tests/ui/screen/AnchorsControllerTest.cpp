#include "ui/screen/AnchorsController.h"

#include <gmock/gmock.h>

#include "tests/ui/windows/WindowWorld.h"
#include "ui/screen/UIAnchor.h"

namespace ui {

class AnchorsControllerTest : public testing::Test, protected WindowWorld {
protected:
    UIAnchor& Add(const std::string& id, engine::Vec3 place) {
        engine::SceneObject& object = world.Create(id);
        object.SetPosition(place);
        object.SetActive(false);
        auto& anchor = object.Add<UIAnchor>();
        anchor.m_Id = id;
        object.SetActive(true);
        return anchor;
    }

    AnchorsController& anchors = Manager().anchorController;
};

TEST_F(AnchorsControllerTest, TheLastOfANameCounts) {
    UIAnchor& first = Add("coins", {1, 0});
    UIAnchor& second = Add("coins", {2, 0});
    EXPECT_EQ(anchors.GetPosition("coins"), engine::Vec3(2, 0));
    second.Object().SetActive(false);
    EXPECT_EQ(anchors.GetAnchor("coins"), &first);
    second.Object().SetActive(true);
    first.ReAddAnchor("coins");
    EXPECT_EQ(anchors.GetAnchor("coins"), &first);
    first.Object().Destroy();
    world.Step();
    EXPECT_EQ(anchors.GetAnchor("coins"), &second);
    second.ReAddAnchor("lives");
    EXPECT_EQ(anchors.GetAnchor("coins"), nullptr);
    EXPECT_EQ(anchors.GetPosition("coins"), engine::Vec3());
    EXPECT_EQ(anchors.GetAnchor("lives"), &second);
}

}  // namespace ui
