/*
 * Checks that a container takes its content as a child object, refuses a second one, and is free
 * again after the content is extracted or destroyed.
 */
#include "match3/board/Container.h"

#include <gtest/gtest.h>

#include "engine/scene/World.h"

namespace match3 {

class Toy : public engine::Component {
    REFLECTED(engine::Component)
};
class ToyChest : public Container<Toy> {
    REFLECTED(Container<Toy>)
};
FIELDS(Toy)
FIELDS(ToyChest)

TEST(Container, HoldsOneThingAtATime) {
    engine::World world;
    auto& chest = world.Create("chest").Add<ToyChest>();
    auto& bear = world.Create("bear").Add<Toy>();
    auto& duck = world.Create("duck").Add<Toy>();
    chest.Insert(&bear);
    EXPECT_EQ(bear.Object().Parent(), &chest.Object());
    // Inserting into a full chest throws, and the bear stays inside.
    EXPECT_THROW(chest.Insert(&duck), std::logic_error);
    EXPECT_EQ(chest.Extract(), &bear);
    EXPECT_EQ(chest.Extract(), nullptr);
    chest.Insert(&duck);
    // Destroyed without Extract, the duck must still not block the next Insert.
    duck.Object().Destroy();
    chest.Insert(&bear);
    EXPECT_EQ(chest.Content(), &bear);
}

}  // namespace match3
