#include "flow/location/LocationBundlesController.h"

#include <gmock/gmock.h>

#include "flow/loading/BundleLoadTasks.h"
#include "flow/location/LocationAssetManager.h"
#include "tests/flow/WholeGame.h"

namespace flow {

using testing::ElementsAre;

class LocationBundlesTest : public WholeGame {
protected:
    // A server's list of bundles that ship with the game, and of others.
    static void List(std::initializer_list<const char*> names) {
        for (const char* name : names) {
            assets::AssetBundlesLoader::Instance()->ServerBundlesStorage->AddBundleParams(
                {.name = name});
        }
    }
    static std::vector<std::string> NamesOf(BundleTasks& tasks) {
        std::vector<std::string> names;
        for (auto& [name, task] : tasks) {
            bool soon = dynamic_cast<PreloadLocationAssetTask*>(task.get());
            names.push_back(soon ? name + " soon" : name);
        }
        return names;
    }

    static void ReachChapter(const char* chapter) {
        auto quests = engine::Json::Object({{"currentChapter", chapter}});
        game::DeviceSaves().SaveUserProgress(
            game::SaveUserData::Read(engine::Json::Object({{"questData", quests}})));
    }
};

TEST_F(LocationBundlesTest, BringsWhatTheStoryNeedsNow) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    List({"loc1def", "loc1rep", "loc2def", "loc2rep", "loc3def", "loc3rep", "loc4def", "loc4rep"});
    ReachChapter("chapter2");
    BundleTasks tasks;
    LocationBundlesController::CreateTasks(tasks);
    EXPECT_THAT(NamesOf(tasks),
                ElementsAre("loc1rep", "loc2rep", "loc3def", "loc3rep", "loc4def", "loc4rep soon"));
}

TEST_F(LocationBundlesTest, BringsTheBundlesOfAllChaptersUpToTheCurrentOne) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    List({"common_training", "common_chapter1", "common_chapter2", "common_chapter3"});
    ReachChapter("chapter1");
    BundleTasks tasks;
    LoadChapterAssetsBundleTask::CreateCharacterTasks("common_{0}", tasks);
    EXPECT_THAT(NamesOf(tasks), ElementsAre("common_training", "common_chapter1"));
}

// Its pictures lie in a bundle that comes only when they are wanted.
TEST_F(LocationBundlesTest, GivesThePartsOfAParkTheirPictures) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    engine::Files::Write(folder / "loc1def/trees.asset",
                         "SpriteAssetData\n  m_Sprites things/tree-apple\n");
    engine::Content::AddBundle(folder / "loc1def");
    assets::AssetBundlesLoader& loader = *assets::AssetBundlesLoader::Instance();
    loader.ServerBundlesStorage->AddBundleParams({.name = "loc1def", .isExist = true});
    loader.StreamingBundlesStorage->AddBundleParams({.name = "loc1def", .isExist = true});

    engine::SceneObject& tree = game.world.Create("tree");
    auto& sprite = tree.Add<engine::SpriteRenderer>();
    auto& part = tree.Add<LocationAssetPart>();
    part.locationParts = {{"loc1def", {{"trees", {{"tree-apple", {&sprite}}}}}}};
    game.world.Step();

    LocationBundlesController locations;
    bool loaded = false;
    locations.LoadAssetsToScene(nullptr, [&](bool) { loaded = true; });
    EXPECT_FALSE(loaded);
    EXPECT_EQ(locations.GetProgressString(), "0/1");
    EXPECT_TRUE(StepUntil([&] { return loaded; }, 2));
    EXPECT_EQ(sprite.picture, "park:things/tree-apple");
    EXPECT_EQ(locations.GetProgressString(), "0/0");
}

}  // namespace flow
