#include <gmock/gmock.h>

#include "assets/bundles/AssetBundlesLoader.h"
#include "audio/AudioManager.h"
#include "engine/base/Files.h"
#include "engine/canvas/TextField.h"
#include "engine/data/Content.h"
#include "engine/data/SameValue.h"
#include "engine/scene/World.h"
#include "match3/levels/files/BoardLetters.h"
#include "tests/TemporaryFolder.h"
#include "tools/Workshop.h"
#include "tools/editor/files/LevelFiles.h"
#include "tools/palette/CreatorControlAssistant.h"
#include "tools/palette/CreatorFieldAssistant.h"
#include "tools/palette/CreatorSlot.h"

namespace tools {

// The scene in which levels are drawn, with a copy of the game's levels.
class Palette : public testing::Test {
protected:
    Palette() {
        std::filesystem::copy(engine::Content::DefaultRoot() / "settings_levels",
                              folder.path / "settings_levels",
                              std::filesystem::copy_options::recursive);
        LevelFiles::intoSource = true;
        Workshop::AddBundle();
        assets::AssetBundlesLoader::LoadShippedBundles();
        engine::Content::AddBundle(folder.path / "settings_levels");
        audio::AudioManager::CreateInstance(true);
        Make("shared:scenes/UIRoot");
        scene = Make("workshop:scenes/Match3SceneCreator");
        world.Step();
    }
    ~Palette() override { LevelFiles::intoSource = false; }

    static engine::SceneObject* Make(const char* file) {
        return &engine::Assets::Get<engine::Template>(file)->Make();
    }

    static CreatorFieldAssistant& Assistant() { return *CreatorFieldAssistant::Instance(); }
    static match3::FieldData& Level() { return Assistant().level->levelData; }
    std::string Text(const std::string& file) {
        return engine::Files::Read(folder.path / "settings_levels/Levels" / file).value_or("");
    }

    void Choose(const std::string& button) {
        scene->FindByName(button)->Need<PaletteButton>().SetAction();
    }
    void Click(int x, int y) {
        scene->FindByName(engine::Format("Cell_{0}x{1}", x, y))
            ->Need<CreatorSlot>()
            .WhenClicked({});
    }
    static match3::CellData& CellAt(int x, int y) {
        return Level().GetCell(x, Level().Height() - 1 - y);
    }
    void Type(const std::string& field, const std::string& text) {
        scene->FindByName("numbers")->Child(field)->Need<engine::TextField>().SetText(text);
    }

    TemporaryFolder folder;
    engine::World world;
    engine::Ref<engine::SceneObject> scene;
};

TEST_F(Palette, SavesWhatNobodyChangedToTheLastLetter) {
    const std::string list = Text("Match3Levels.xml");
    for (int level = 1; level <= 100; ++level) {
        const std::string file = engine::Format("st{0:D3}.level", level);
        const std::string before = Text(file);
        Assistant().LoadLevel(level);
        Assistant().SaveLevel(level);
        ASSERT_EQ(Text(file), before) << file;
    }
    EXPECT_EQ(Text("Match3Levels.xml"), list);
    EXPECT_THROW(Assistant().LoadLevel(999), std::runtime_error);
}

TEST_F(Palette, ChangesOnlyWhatTheDesignerDid) {
    constexpr int Crown = 30;
    Assistant().LoadLevel(Crown);
    std::string wanted = Text("st030.level");
    wanted.replace(wanted.find("?~"), 2, "a~");  // one row has the only jelly
    wanted.replace(wanted.find("Honey 5"), 7, "Honey 4");
    Choose("Apple");
    Click(1, 1);
    Type("goals/goal1/count", "4");
    Type("limits/moves", "31");
    Assistant().SaveLevel(Crown);

    EXPECT_EQ(Text("st030.level"), wanted);
    const std::string list = Text("Match3Levels.xml");
    EXPECT_THAT(list, testing::HasSubstr(R"( steps="31" coins="50" complexity="1" d="75"/>)"));
    EXPECT_THAT(list, testing::HasSubstr(R"(<level file="st030" levels_version="1" levelDate="2)"))
        << "statistics tell the old board's numbers from the new one's";
    EXPECT_NE(list.find("<!-- One race without an end"), std::string::npos);
}

// Whatever it lays can be written and read again.
TEST_F(Palette, HasNoButtonThatDoesNothing) {
    constexpr int Scratch = 7;
    for (const PaletteButton* button : scene->FindAll<PaletteButton>()) {
        const std::string name = button->Object().Name();
        Assistant().ClearLevel();
        CellAt(4, 4).fruit = 1;
        Choose(name);
        Click(4, 4);
        EXPECT_TRUE(Assistant().Ischanged) << name;
        const match3::FieldData drawn = Level();
        Assistant().SaveLevel(Scratch);
        Assistant().LoadLevel(Scratch);
        EXPECT_TRUE(engine::SameValue(drawn.lines, Level().lines)) << name;
        EXPECT_TRUE(engine::SameValue(drawn.photoFragments, Level().photoFragments)) << name;
    }
}

TEST_F(Palette, LaysAndTakesAway) {
    Click(4, 4);
    EXPECT_FALSE(Assistant().Ischanged) << "nothing was chosen";
    struct Step {
        const char* button;
        const char* becomes;
    };
    constexpr Step steps[]{{"Apple", "a"},
                           {"Ice", "a*"},
                           {"Ice", "a*2"},
                           {"Jug of juice, for a basket", "Ju*2"},
                           {"Jug of juice, for a basket", "?*2"},
                           {"Ice", "?"},
                           {"Crate", "?["},
                           {"Stone", "?@2"},
                           {"Bomb", "BB@2"}};
    for (const Step& step : steps) {
        Choose(step.button);
        Click(4, 4);
        EXPECT_EQ(match3::BoardLetters::WordFor(CellAt(4, 4)), step.becomes)
            << "after " << step.button;
    }
}

}  // namespace tools
