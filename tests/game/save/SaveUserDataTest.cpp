#include "game/save/CustomData.h"
#include "game/save/ProgressData.h"
#include "game/save/SaveUserData.h"

#include "tests/LoggedText.h"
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
              "puzzleData dynamicDifficultyData dialogData mailData ownerData teamFoundingData "
              "tooltipsData zzBrokenData ");
    EXPECT_EQ(SaveUserData::Read(json)->ToString(), text);
}

// From a version with 8 boosters and an event of its own, whose other parts this one doesn't know.
TEST_F(SaveUserDataTest, AnOldSaveReadsBackExactly) {
    Json old = Parse(save.ToString());
    old.Set("zzz\"Old\"Data", Parse(R"({"b":[{"n":"fountain \"old\"","time":4000000000000}],)"
                                    R"("ratio":0.1,"days":[1,{"d":null}]})"));
    old.Set("buildingData", Parse(R"({"buildings":[{"Name":"fountain","CurrentSkin":"2","State":5,)"
                                  R"("Skins":["1","2"]}]})"));
    old.Set("characterData",
            Parse(R"({"сharacters":[{"CharacterName":"Anna","IdleEnabled":true,)"
                  R"("Position":{"x":1.5,"y":-2,"z":0.1},"r":359,"skin":"red"}]})"));
    Json progress = old["progressData"];
    progress.Set("Match3Level", 212);
    progress.Set("Boosters", Parse("[3,0,1,0,0,2,0,9,0,1]"));
    progress.Set("BoostersTime", Parse("[0,0,0,0,0,0,0,1700000000,0,0]"));
    progress.Set("dynamicPassrateParametr", 0.3f);
    progress.Set("Currencys", Parse(R"([{"type":1,"value":5},{"type":0,"value":2},)"
                                    R"({"type":3,"value":0},{"type":1002,"value":77}])"));
    old.Set("progressData", progress);
    Json purchases = old["iapData"]["IAPHistory"];
    purchases.Set("_viewedOffersList",
                  Parse(R"([{"Id":"picnic","OfferVersion":2,"FirstShowData":1700000000,)"
                        R"("LimitedVersion":0}])"));
    old.Set("iapData", Json::Object({{"IAPHistory", purchases}}));
    EXPECT_EQ(SaveUserData::Read(old)->ToString(), old.Write());
    EXPECT_EQ(SaveUserData::Read(Json()), nullptr);
}

// A part whose feature has a fault, in a save of its own making.
class BrokenData : public core::BaseData {
    REFLECTED(core::BaseData)
    int seeds = 0;

    void Update() override { Fail("Update"); }
    void Apply() override { Fail("Apply"); }

    static inline std::string fault;

private:
    void Fail(const std::string& where) {
        ++seeds;
        if (fault == where) {
            throw std::runtime_error("no seeds");
        }
    }
};
FIELDS(BrokenData, seeds)
static const SavePart<BrokenData> brokenData("zzBrokenData");

TEST_F(SaveUserDataTest, APartWithAFaultIsWrittenAsItWasReadAndCostsTheOthersNothing) {
    for (const char* fault : {"Update", "Apply"}) {
        BrokenData::fault = fault;
        LoggedText log;
        auto read = SaveUserData::Read(Parse(
            R"({"zzzOldData":{"level":3},"zzBrokenData":{"seeds":7},"zzz":[1,2],"userData":{}})"));
        read->Apply();
        read->Get<CustomData>().s = {"told"};
        read->Update();
        EXPECT_THAT(log.text, testing::HasSubstr("zzBrokenData"));
        const Json written = Parse(read->ToString());
        EXPECT_EQ(written["zzBrokenData"]["seeds"].Whole(), 7) << fault;
        EXPECT_EQ(written["zzzOldData"]["level"].Whole(), 3);
        EXPECT_EQ(written["zzz"][1].Whole(), 2);
        EXPECT_EQ(written["customData"]["s"][0].Text(), "told");
    }
    BrokenData::fault = "";
}

}  // namespace game
