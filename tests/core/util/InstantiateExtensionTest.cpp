/*
 * Copies a row from a list and checks where the copy stands among its siblings, where it is in the
 * world and whether it is switched on. The row is given a scale, anchors and a turned parent, so
 * that a lost property shows. The tests at the end cover helpers for vectors, bit masks and disk
 * errors.
 */
#include "core/util/InstantiateExtension.h"

#include <gmock/gmock.h>

#include "core/spare/CoreExtensions.h"
#include "core/spare/EngineExtensions.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/World.h"

namespace core {

using engine::RectTransform;
using engine::SceneObject;
using engine::Vec2;
using engine::Vec3;

class InstantiateExtensionTest : public testing::Test {
protected:
    InstantiateExtensionTest() {
        // The list is moved and turned by 90 degrees while other is only moved, so a copy that
        // merely kept its local values would land elsewhere.
        list.SetPosition({100, 0});
        list.SetAngles({0, 0, 90});
        other.SetPosition({0, 50});
        row.SetAnchors({0, 1}, {0, 1});
        row.SetAnchoredPosition({7, -3});
        row.Object().SetScale({2, 2, 1});
        row.Object().SetActive(false);
        // A second child, which lets the tests tell the place beside the template from the last
        // place.
        world.Create("last", &list);
    }

    engine::World world;
    // The members are made in this order: the world first, then the list, which the row needs as
    // its parent.
    SceneObject& list = world.Create("list");
    SceneObject& other = world.Create("other");
    RectTransform& row = world.Create("row", &list).Add<RectTransform>();
};

TEST_F(InstantiateExtensionTest, CopiesBesideTheTemplate) {
    SceneObject& first = InstantiateExtension::InstantiateClone(row).Object();
    // The copy takes index 0 and pushes the row to 1. It stays off like the row, while the copy
    // made below with a Sibling is on.
    EXPECT_EQ(first.SiblingIndex(), 0);
    EXPECT_FALSE(first.IsOn());
    EXPECT_EQ(first.WorldPosition(), row.Object().WorldPosition());

    SceneObject& last =
        InstantiateExtension::InstantiateClone(row, Sibling::SetAsLastSibling).Object();
    EXPECT_EQ(last.SiblingIndex(), 3);
    EXPECT_TRUE(last.IsOn());
}

TEST_F(InstantiateExtensionTest, CopiesToWhereTheTemplateIsInTheWorld) {
    SceneObject& copy =
        InstantiateExtension::InstantiateClone(row, other, Sibling::SetAsLastSibling).Object();
    EXPECT_EQ(copy.Parent(), &other);
    EXPECT_LT(Distance(copy.WorldPosition(), row.Object().WorldPosition()), 0.001f);
    // The new parent is not turned, so the copy itself has to take on the 90 degrees that the row
    // had from its list.
    EXPECT_NEAR(copy.WorldAngles().z, 90, 0.001f);
    EXPECT_EQ(copy.Scale(), Vec3(2, 2, 1));
}

TEST_F(InstantiateExtensionTest, AnchorsTheCopyAsTheTemplateIs) {
    RectTransform& copy =
        InstantiateExtension::InstantiateClone(row, other, Sibling::SetAsFirstSibling, CopyIs::On);
    EXPECT_TRUE(copy.Object().IsActive());
    // With CopyIs::On the anchored position is kept instead of the place in the world, and the
    // list's turn is not carried over.
    EXPECT_EQ(copy.AnchoredPosition(), Vec2(7, -3));
    EXPECT_EQ(copy.AnchorMin(), Vec2(0, 1));
    EXPECT_EQ(copy.Object().Angles().z, 0);
}

TEST(EngineExtensionsTest, ComparesAxisByAxis) {
    // A difference as large as the tolerance still counts as equal.
    EXPECT_TRUE(EngineExtensions::ApproximatelyEqual({}, {0.1f, 0}, 0.1f));
    EXPECT_FALSE(EngineExtensions::ApproximatelyEqual({}, {0, 0, 0.1f}, 0.05f));
    // The second argument is the number of a bit counted from 0: bits 0 and 3 are set.
    EXPECT_TRUE(EngineExtensions::Contains(0b1001, 3));
    EXPECT_FALSE(EngineExtensions::Contains(0b1001, 2));
    EXPECT_EQ(EngineExtensions::AddOffset({1, 1, 1}, AxisFlag::Y, 2), Vec3(1, 3, 1));
}

TEST(CoreExtensionsTest, KnowsAFullDisk) {
    std::system_error full(std::make_error_code(std::errc::no_space_on_device));
    EXPECT_TRUE(CoreExtensions::IsDiskFull(full));
    // The error code decides, not the words of the message.
    EXPECT_FALSE(CoreExtensions::IsDiskFull(std::runtime_error("No space left on device")));
    EXPECT_EQ(CoreExtensions::HRResult(std::runtime_error("")), 0);
}

}  // namespace core
