#include "game/save/SaveUserData.h"

#include "tests/TemporaryFolder.h"
#include "tests/game/save/SavedGame.h"

namespace game {

using engine::Json;

class SaveUserDataTest : public testing::Test {
protected:
    static Json Parse(const std::string& text) {
        std::string error;
        return Json::Parse(text, error).value_or(Json(error));
    }

    TemporaryFolder folder;
    SavedGame game{folder.path};
    SaveUserData& save = *game.controller->data;
};

TEST_F(SaveUserDataTest, ANewSaveHasAllPartsAndReadsBackExactly) {
    const std::string text = save.ToString();
    const Json json = Parse(text);
    std::string names;
    for (const auto& [name, part] : json.GetMembers()) {
        names += name + " ";
        EXPECT_TRUE(part.IsObject()) << name;
    }
    EXPECT_EQ(names,
              "progressData questData buildingData businessData characterData areaData adsData "
              "requestData userData iapData adjustData fueData abData abEventData shopData "
              "trainingData eventData dailyBonusData scenesData customData referralsData "
              "puzzleData dynamicDifficultyData ");
    EXPECT_EQ(json["questData"], Json::Object());
    EXPECT_EQ(SaveUserData::Read(json)->ToString(), text);
}

// From a version with 8 boosters and an event of its own, whose other parts this one doesn't know.
TEST_F(SaveUserDataTest, AnOldSaveReadsBackExactly) {
    Json old = Parse(save.ToString());
    old.Set("questData",
            Parse(R"({"currentChapter":"chapter2","ratio":0.1,"days":[1,{"d":null}]})"));
    old.Set("buildingData", Parse(R"({"b":[{"n":"fountain \"old\"","time":4000000000000}]})"));
    old.Set("characterData",
            Parse(R"({"сharacters":[{"CharacterName":"Anna","IdleEnabled":true,)"
                  R"("Position":{"x":1.5,"y":-2,"z":0.1},"r":359,"skin":"red"}]})"));
    Json progress = old["progressData"];
    progress.Set("Match3Level", 212);
    progress.Set("Boosters", Parse("[3,0,1,0,0,2,0,9]"));
    progress.Set("BoostersTime", Parse("[0,0,0,0,0,0,0,1700000000]"));
    progress.Set("dynamicPassrateParametr", 0.3f);
    progress.Set("Currencys", Parse(R"([{"type":1,"value":5},{"type":0,"value":2},)"
                                    R"({"type":3,"value":0},{"type":1002,"value":77}])"));
    old.Set("progressData", progress);
    EXPECT_EQ(SaveUserData::Read(old)->ToString(), old.Write());
    EXPECT_EQ(SaveUserData::Read(Json()), nullptr);
}

TEST_F(SaveUserDataTest, EachParkSceneHasItsOwnBuildingsAndCharacters) {
    EXPECT_EQ(&save.SceneData().bd, &save.buildingData);
    EXPECT_EQ(&save.SceneData().cd, &save.characterData);
    save.progressData.s = "Island";
    EXPECT_FALSE(save.scenesData.HasScene("Island"));
    save.SceneData().cd.сharacters.emplace_back().CharacterName = "Crab";
    EXPECT_TRUE(save.characterData.сharacters.empty());

    auto read = SaveUserData::Read(Parse(save.ToString()));
    EXPECT_EQ(read->SceneData().cd.сharacters.at(0).CharacterName, "Crab");
    EXPECT_EQ(read->scenesData.AdditionalScenesCount(), 1);
    read->progressData.s = "";
    EXPECT_EQ(&read->SceneData().cd, &read->characterData);
}

}  // namespace game
