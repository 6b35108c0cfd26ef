/*
 * Checks a map that is walked by place and not by key, and that reuses the places of removed
 * entries. The order therefore depends on the history of additions and removals, also during a
 * walk.
 */
#include "core/util/OrderedMap.h"

#include <gmock/gmock.h>

namespace core {

static std::string Keys(OrderedMap<std::string, int>& map) {
    std::string keys;
    for (auto& [key, value] : map) {
        keys += key;
    }
    return keys;
}

TEST(OrderedMap, FillsThePlaceThatBecameFreeLast) {
    OrderedMap<std::string, int> map;
    for (const char* key : {"c", "a", "d", "b"}) {
        map.Add(key, 1);
    }
    map.Remove("a");
    map.Remove("d");
    map.Remove("nobody");
    EXPECT_EQ(Keys(map), "cb");
    // Places 1 and 2 became free in that order, so x takes 2, y takes 1 and z goes to the end.
    map.Add("x", 1);
    map.Add("y", 1);
    map.Add("z", 1);
    EXPECT_EQ(Keys(map), "cyxbz");
    map.Clear();
    // Clear forgets the free places as well, so filling begins at the front.
    map.Add("b", 1);
    map.Add("a", 1);
    EXPECT_EQ(Keys(map), "ba");
}

TEST(OrderedMap, KeepsTheOldEntryOfAKey) {
    OrderedMap<int, int> map;
    map.Add(7, 1);
    EXPECT_THROW(map.Add(7, 2), std::invalid_argument);
    EXPECT_EQ(*map.Find(7), 1);
    EXPECT_EQ(map.Count(), 1);
}

TEST(OrderedMap, MayChangeWhileItIsWalked) {
    OrderedMap<int, int> map;
    for (int i = 0; i < 5; ++i) {
        map.Add(i, 0);
    }
    int visited = 0;
    for (auto& [key, value] : map) {
        ++visited;
        if (key < 3) {
            map.Remove(key + 1);
            map.Add(key + 100, 0);
        }
    }
    // Each new key fills the place just freed ahead of the walk, so the keys met are 0, 100, 2,
    // 102 and 4.
    EXPECT_EQ(visited, 5 - 1 + 1);
}

}  // namespace core
