/*
 * Builds two groups of three sprites each, joins them in a composite and checks which drawing
 * orders they end up with. A last group that mixes sorting layers must refuse to name one.
 */
#include "levelscreen/view/ArtRoots.h"

#include <gtest/gtest.h>

#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/World.h"

namespace levelscreen {

TEST(ArtRoots, LieInFrontOfEachOtherInTheirOrder) {
    engine::World world;
    auto makeGroup = [&] {
        engine::SceneObject& object = world.Create("group");
        auto& group = object.Add<ArtRootGroup>();
        for (int i = 0; i < 3; ++i) {
            group.renderers.push_back(&object.Add<engine::SpriteRenderer>());
        }
        return &group;
    };
    ArtRootGroup *front = makeGroup(), *back = makeGroup();
    auto& all = world.Create("all").Add<ArtRootComposite>();
    all.compositeList = {front, back};
    world.Step();
    // Orders are dealt upwards from the last sprite of the last group: back takes 10 to 12, front
    // 13 to 15. A group answers with its highest number, hence 12 for back and 15 for the
    // composite.
    all.SetOrderLayer(10);
    EXPECT_EQ(back->GetOrderLayer(), 12);
    EXPECT_EQ(back->renderers[2]->order, 10);
    EXPECT_EQ(all.GetOrderLayer(), 15);

    back->renderers[1]->sortingLayer = "Particles";
    auto& mixed = world.Create("mixed").Add<ArtRootGroup>();
    mixed.renderers = back->renderers;
    world.Step();
    EXPECT_THROW(mixed.GetLayer(), std::logic_error);
}

}  // namespace levelscreen
