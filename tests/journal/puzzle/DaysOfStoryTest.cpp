/*
 * Goes through the shipped story and checks that each day with an ending has a photograph, and
 * that the reward packs for the day, the chapter and the photograph exist. It reads the real
 * bundles, so it fails on missing content and not only on wrong code.
 */
#include <gtest/gtest.h>

#include "assets/bundles/AssetBundlesLoader.h"
#include "core/util/Settings.h"
#include "engine/scene/World.h"
#include "game/products/ProductsPackStorage.h"
#include "journal/puzzle/PuzzleDatabase.h"
#include "story/quests/QuestSystem.h"

namespace journal {

// A day without a quest that ends it is still being written and is passed over.
static bool IsTold(story::Day& day) {
    bool ends = false;
    for (auto& [id, quest] : day.Quests) {
        ends = ends || quest->EndsTheDay();
    }
    return ends;
}

// Whoever adds a day to the story hears what is still missing.
TEST(DaysOfStory, HaveAPhotographAndPresents) {
    engine::World world;
    assets::AssetBundlesLoader::LoadShippedBundles();
    auto& quests = story::QuestSystem::CreateInstance(true);
    ASSERT_TRUE(quests.Initialize());
    auto& content = core::Settings::Get<PuzzleDatabase>();
    auto& packs = core::Settings::Get<game::ProductsPackStorage>();
    for (auto& [id, chapter] : quests.Chapters) {
        for (auto& [number, day] : chapter->Days) {
            if (!IsTold(*day)) {
                continue;
            }
            // Chapter "training" and day 1 give "trainingDay1Reward"; the pack of the chapter is
            // "trainingReward".
            const std::string name = engine::Format("{0}Day{1}Reward", id, number);
            EXPECT_TRUE(packs.GetPack(name)) << name;
            EXPECT_TRUE(packs.GetPack(engine::Format("{0}Reward", id))) << id;
            const PuzzleContentChapter* pictures = content.Find(id);
            const PuzzleContentDay* picture = pictures ? pictures->FindDay(number) : nullptr;
            // This one has to stop the test, as the next line reads the picture.
            ASSERT_TRUE(picture) << "a photograph for " << id << ", day " << number;
            EXPECT_TRUE(packs.GetPack(picture->Reward)) << picture->Reward;
        }
    }
}

}  // namespace journal
