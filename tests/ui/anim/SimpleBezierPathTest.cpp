#include "ui/anim/SimpleBezierPath.h"

#include <gmock/gmock.h>

namespace ui {

using engine::Vec3;
using testing::ElementsAre;

TEST(SimpleBezierPath, GoesFromEndToEndAndKeepsTheDepth) {
    std::vector<Vec3> points(3, Vec3(0, 0, 7));
    SimpleBezierPath::GetPath({0, 0}, {10, 20}, {20, 0}, points);
    EXPECT_THAT(points, ElementsAre(Vec3(0, 0, 7), Vec3(10, 10, 7), Vec3(20, 0, 7)));
    SimpleBezierPath::GetPath({0, 0}, {0, 8}, {8, 8}, {8, 0}, points);
    EXPECT_THAT(points, ElementsAre(Vec3(0, 0, 7), Vec3(4, 6, 7), Vec3(8, 0, 7)));
}

}  // namespace ui
