/*
 * Adds quads, nested clips and a blur to a list and checks into which batches they are gathered.
 */
#include "engine/draw/DrawList.h"

#include <gtest/gtest.h>

namespace engine {

TEST(DrawList, KeepsQuadsTogetherThatAreDrawnAlike) {
    DrawList list;
    list.Add({});
    list.Add({});
    list.PushClip({0, 0, 10, 10});
    list.PushClip({5, 5, 10, 10});
    list.Add({});
    list.PopClip();
    list.PopClip();
    list.Add({});
    list.AddBlur({0, 0, 10, 10}, 3, {});
    list.Add({});

    const std::vector<Batch>& batches = list.Batches();
    ASSERT_EQ(batches.size(), 5);
    EXPECT_EQ(batches[0].count, 2);
    EXPECT_EQ(batches[1].clip, (Rect{5, 5, 5, 5})) << "a clip narrows the one around it";
    EXPECT_FALSE(batches[2].clipped);
    EXPECT_EQ(batches[3].kind, Batch::Kind::Blur);
    // Four quads come before the blur, so 5 shows that the blur takes a place among the quads as
    // well.
    EXPECT_EQ(batches[4].first, 5);
}

}  // namespace engine
