/*
 * Switches a saved game between its main park and another scene and checks that each keeps its own
 * data, also through a save. progressData.s names the current scene; without a name, the current
 * data is the save's own BuildingData and CharacterData, by address and not as a copy.
 */
#include "park/ScenesData.h"

#include "game/save/ProgressData.h"
#include "game/save/SaveUserData.h"
#include "tests/TemporaryFolder.h"
#include "tests/game/save/SavedGame.h"

namespace park {

using game::SaveUserData;

TEST(ScenesData, EachParkSceneHasItsOwnBuildingsAndCharacters) {
    TemporaryFolder folder;
    game::SavedGame game(folder.path);
    SaveUserData& save = *game.controller->data;
    auto& scenes = save.Get<ScenesData>();
    auto& characters = save.Get<CharacterData>();
    EXPECT_EQ(&scenes.GetCurrentSceneData().bd, &save.Get<BuildingData>());
    EXPECT_EQ(&scenes.GetCurrentSceneData().cd, &characters);
    save.progressData.s = "Island";
    EXPECT_FALSE(scenes.HasScene("Island"));
    // Asking for the current data creates Island, which HasScene() has just denied.
    scenes.GetCurrentSceneData().cd.characters.emplace_back().CharacterName = "Crab";
    EXPECT_TRUE(characters.characters.empty());

    auto read = SaveUserData::Read(engine::Json::Parse(save.ToString()).value());
    auto& readScenes = read->Get<ScenesData>();
    EXPECT_EQ(readScenes.GetCurrentSceneData().cd.characters.at(0).CharacterName, "Crab");
    EXPECT_EQ(readScenes.AdditionalScenesCount(), 1);
    read->progressData.s = "";
    EXPECT_EQ(&readScenes.GetCurrentSceneData().cd, &read->Get<CharacterData>());
}

}  // namespace park
