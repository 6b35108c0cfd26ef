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

// A tree of the park, whose picture lies in a bundle that comes only when it is wanted.
static engine::SpriteRenderer& Plant(const std::filesystem::path& folder,
                                     const std::string& bundle) {
    engine::Files::Write(folder / bundle / "trees.asset",
                         "SpriteAssetData\n  m_Sprites things/tree-apple\n");
    engine::Content::AddBundle(folder / bundle);
    assets::AssetBundlesLoader& loader = *assets::AssetBundlesLoader::Instance();
    loader.ServerBundlesStorage->AddBundleParams({.name = bundle, .isExist = true});
    loader.StreamingBundlesStorage->AddBundleParams({.name = bundle, .isExist = true});

    engine::SceneObject& tree = engine::World::Current().Create("tree");
    auto& sprite = tree.Add<engine::SpriteRenderer>();
    auto& part = tree.Add<LocationAssetPart>();
    part.locationParts = {{bundle, {{"trees", {{"tree-apple", {&sprite}}}}}}};
    engine::World::Current().Step();
    return sprite;
}

TEST_F(LocationBundlesTest, GivesThePartsOfAParkTheirPictures) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    const engine::SpriteRenderer& tree = Plant(folder.path, "loc1def");
    LocationBundlesController locations;
    bool loaded = false;
    locations.LoadAssetsToScene(nullptr, [&](bool) { loaded = true; });
    EXPECT_FALSE(loaded);
    EXPECT_EQ(locations.GetProgressString(), "0/1");
    EXPECT_TRUE(StepUntil([&] { return loaded; }, 2));
    EXPECT_EQ(tree.picture, "park:things/tree-apple");
    EXPECT_EQ(locations.GetProgressString(), "0/0");
}

TEST_F(LocationBundlesTest, RestoresThePartOfTheParkThatTheNextChapterLeadsTo) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    const engine::SpriteRenderer& near = Plant(folder.path, "loc2rep");
    const engine::SpriteRenderer& far = Plant(folder.path, "loc3rep");
    story::QuestSystem::Instance()->GetCurrentChapter()->LocationIndex = 2;
    game::GameController::OnChapterSwitchEvent();
    game.Wait(2);
    EXPECT_EQ(near.picture, "park:things/tree-apple");
    EXPECT_EQ(far.picture, "");
}

}  // namespace flow
