#include <gtest/gtest.h>

#include <set>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/scene/World.h"
#include "match3/board/ChipType.h"
#include "match3/levels/files/LevelData.h"

namespace match3 {

// Along the track from a cell on, until it leaves the part to the right: in which line. -1: it ends
// before that.
static int WhereTrackLeaves(const FieldData& part, int x, int line) {
    for (int steps = part.Width() * part.Height(); steps > 0 && x >= 0; --steps) {
        if (x == part.Width()) {
            return line;
        }
        if (line < 0 || line >= part.Height()) {
            return -1;
        }
        const auto way = static_cast<Side>(part.lines[line].cells[x].MoveDirection);
        x += way == Side::Right ? 1 : way == Side::Left ? -1 : 0;
        line += way == Side::Bottom ? 1 : way == Side::Top ? -1 : 0;
    }
    return -1;
}

// Express would stand before a wall for ever.
TEST(Race, GoesOnFromEachPartIntoAnyThatMayFollow) {
    engine::World world;
    assets::AssetBundlesLoader::LoadShippedBundles();
    const FieldData& first = engine::Assets::Get<LevelData>("Levels/express1")->levelData;
    constexpr int StartLine = 3, StartColumn = 1;
    ASSERT_EQ(first.lines[StartLine].cells[StartColumn].id,
              static_cast<int>(ChipType::SeamlessAnimal));
    std::vector<const FieldData*> parts{&first};
    std::set<const FieldData*> seen{&first};
    for (std::size_t i = 0; i < parts.size(); ++i) {
        EXPECT_EQ(parts[i]->Height(), first.Height()) << i;
        EXPECT_EQ(WhereTrackLeaves(*parts[i], i == 0 ? StartColumn : 0, StartLine), StartLine) << i;
        EXPECT_FALSE(parts[i]->nextLevelSettings.nextLevels.empty()) << i;
        for (const NextLevel& next : parts[i]->nextLevelSettings.nextLevels) {
            ASSERT_TRUE(next.Data()) << next.level;
            if (seen.insert(next.Data()).second) {
                parts.push_back(next.Data());
            }
        }
    }
    EXPECT_EQ(parts.size(), 10);
    engine::Assets::UnloadAll();
    engine::Content::Close();
}

}  // namespace match3
