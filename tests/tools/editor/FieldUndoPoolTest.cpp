/*
 * Steps back and forth through the states of a level that FieldUndoPool keeps. Edit changes the
 * level and then adds it, and Undo and Redo write a kept state back into the same level.
 */
#include <gtest/gtest.h>

#include "tools/editor/popup/FieldUndoPool.h"

namespace tools {

// The capacity tells the states apart.
struct FieldUndoPoolTest : testing::Test {
    void Edit(int capacity) {
        level.levelData.capacity = capacity;
        pool.Add(level);
    }
    int Shown() const { return level.levelData.capacity; }

    match3::LevelData level;
    FieldUndoPool pool{3};
};

TEST_F(FieldUndoPoolTest, GoesBackAndForth) {
    Edit(0);
    // A single state leaves nothing to go back to.
    EXPECT_FALSE(pool.Undo() || pool.Redo());
    Edit(1);
    Edit(2);
    EXPECT_TRUE(pool.Undo() && pool.Undo());
    EXPECT_FALSE(pool.Undo());
    EXPECT_EQ(Shown(), 0);
    level.levelData.capacity = 7;  // not said to anybody
    EXPECT_TRUE(pool.Redo());
    // Redo goes from the pool's own place, so the 7 is overwritten and not kept.
    EXPECT_EQ(Shown(), 1);
    EXPECT_TRUE(pool.UndoAvailable() && pool.RedoAvailable());

    Edit(5);  // what was undone is gone
    EXPECT_FALSE(pool.RedoAvailable());
    // The states are now 0, 1 and 5.
    EXPECT_EQ(pool.Count(), 3);
    EXPECT_TRUE(pool.Undo());
    EXPECT_EQ(Shown(), 1);
}

TEST_F(FieldUndoPoolTest, ForgetsTheOldest) {
    for (int i = 0; i < 5; ++i) {
        Edit(i);
    }
    while (pool.Undo()) {
    }
    // Five states went into a pool for three, so 2, 3 and 4 are left.
    EXPECT_EQ(Shown(), 2);
}

}  // namespace tools
