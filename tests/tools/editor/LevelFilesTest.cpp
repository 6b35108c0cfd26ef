#include "tools/editor/files/LevelFiles.h"

#include <gtest/gtest.h>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/Files.h"
#include "engine/base/Preferences.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/data/SameValue.h"
#include "engine/scene/World.h"
#include "tests/TemporaryFolder.h"

namespace tools {

class LevelFilesTest : public testing::Test {
protected:
    LevelFilesTest() {
        assets::AssetBundlesLoader::LoadShippedBundles();
        engine::Preferences::Open(folder.path);
    }
    ~LevelFilesTest() override { engine::Preferences::Open(""); }

    match3::LevelData& Level(const std::string& name) {
        return *engine::Assets::Get<match3::LevelData>("settings_levels:Levels/" + name);
    }

    TemporaryFolder folder;
    engine::World world;
};

TEST_F(LevelFilesTest, StayBelowTheirFolder) {
    EXPECT_EQ(LevelFiles::PathOf("summer/st012", ".xml"), folder.path / "Levels/summer/st012.xml");
    for (const char* name : {"", "summer/", "..", "../st012", "summer/../../st012", "/tmp/st012"}) {
        EXPECT_THROW(LevelFiles::PathOf(name, ".level"), std::invalid_argument) << name;
    }
}

TEST_F(LevelFilesTest, ReadBackAsTheyWereInEachForm) {
    match3::LevelData& edited = Level("st050");
    edited.levelData.GetCell(4, 4).leaf = 2;
    for (const char* ending : {".level", ".xml", ".json"}) {
        const std::filesystem::path file = LevelFiles::PathOf("st050", ending);
        LevelFiles::Save(edited, file);
        EXPECT_TRUE(engine::SameValue(LevelFiles::Load(file), edited.levelData)) << ending;
    }
}

TEST_F(LevelFilesTest, KeepWhatTheGamesOwnFileSays) {
    const std::filesystem::path file = LevelFiles::PathOf("st050", ".level");
    const std::string own = *engine::Content::Read("settings_levels:Levels/st050.level");
    LevelFiles::Save(Level("st050"), file);
    EXPECT_EQ(engine::Files::Read(file), own);
}

TEST_F(LevelFilesTest, KeepTheIdeaThatStandsThere) {
    const std::filesystem::path file = LevelFiles::PathOf("st950", ".level");
    engine::Files::Write(file, "# An idea of its own.\nfield\n  o a\n");
    LevelFiles::Save(Level("st050"), file);
    EXPECT_TRUE(engine::Files::Read(file)->starts_with("# An idea of its own.\n"));
    EXPECT_TRUE(engine::SameValue(LevelFiles::Load(file), Level("st050").levelData));
}

TEST_F(LevelFilesTest, LeaveTheLevelAloneWhenTheyHoldNone) {
    const std::filesystem::path file = LevelFiles::PathOf("broken", ".json");
    EXPECT_THROW(LevelFiles::Load(file), std::runtime_error);
    engine::Files::Write(file, "{\"lines\": 3");
    EXPECT_THROW(LevelFiles::Load(file), std::runtime_error);
}

}  // namespace tools
