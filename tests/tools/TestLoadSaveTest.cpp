/*
 * Checks the panel that offers prepared saves, and the prepared saves themselves. The first test
 * writes files into bundles and counts the buttons made for them. The second reads each shipped
 * save into SaveUserData, writes it out again and compares the two.
 */
#include "tools/cheats/TestLoadSave.h"

#include <gmock/gmock.h>

#include "game/save/SaveUserData.h"
#include "tests/GameBundles.h"
#include "tools/Workshop.h"

namespace tools {

class TestLoadSaveTest : public testing::Test, protected GameBundles {};

TEST_F(TestLoadSaveTest, ShowsAButtonForEachPreparedSaveOnce) {
    Write("shared/Saves/a.json", "{}");
    Write("settings/Saves/b.json", "{}");
    Write("shared/other.json", "{}");
    LoadBundles();
    engine::SceneObject& panel = world.Create("panel");
    // Switched off while it is put together, so that the template is set by the time the panel is
    // first shown.
    panel.SetActive(false);
    TestLoadSave& saves = panel.Add<TestLoadSave>();
    saves.templateButton = &world.Create("button", &panel).Add<TestLoadSaveButton>();
    for (int i = 0; i < 2; ++i) {
        panel.SetActive(true);
        panel.SetActive(false);
    }
    // The template and one button each for a.json and b.json. The file outside Saves gets none,
    // and buttons made again at the second showing would give five.
    EXPECT_EQ(panel.Children().size(), 3u);
}

// A key with a typing error would be passed over without a word.
TEST(PreparedSaves, SayNothingThatTheGameDoesntKnow) {
    engine::World world;
    Workshop::AddBundle();
    assets::AssetBundlesLoader::LoadShippedBundles();
    int checked = 0;
    for (const std::string& name : engine::Content::List(".json")) {
        if (!name.starts_with("Saves/")) {
            continue;
        }
        std::string error;
        auto prepared = engine::Json::Parse(engine::Content::Read(name).value(), error);
        ASSERT_TRUE(prepared) << name << ":" << error;
        // A key that the game doesn't know is lost on the way through SaveUserData, so it can't be
        // found in what is written.
        auto written = engine::Json::Parse(game::SaveUserData::Read(*prepared)->ToString(), error);
        // Goes by the prepared file alone: what the game adds of its own is no error.
        for (const auto& [part, fields] : prepared->GetMembers()) {
            for (const auto& [field, value] : fields.GetMembers()) {
                EXPECT_EQ((*written)[part][field], value) << name << ": " << part << "." << field;
            }
        }
        ++checked;
    }
    // Fails if no save was found, when the loop would have proved nothing.
    EXPECT_GT(checked, 0);
}

}  // namespace tools
