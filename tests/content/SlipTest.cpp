#include <gmock/gmock.h>

#include <cstdlib>

#include "assets/bundles/AssetBundlesLoader.h"
#include "audio/AudioManager.h"
#include "core/localization/Language.h"
#include "engine/base/Files.h"
#include "engine/base/Preferences.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "game/GameController.h"
#include "match3/board/FieldAssistant.h"
#include "tests/TemporaryFolder.h"
#include "tools/Workshop.h"
#include "ui/windows/UIMainController.h"

namespace engine {

using Words = std::vector<std::string>;

// What a tired person makes of a line. `word` is the number of one of its words.
using Slip = void (*)(std::string& line, Words words, std::size_t word);

static std::string With(Words words, std::size_t word, const std::string& other) {
    words[word] = other;
    return Join(words, " ");
}

constexpr Slip Slips[]{
    [](std::string& line, Words, std::size_t) { line.clear(); },
    [](std::string& line, Words, std::size_t) { line += "\n" + line; },
    [](std::string& line, Words words, std::size_t word) {
        words.erase(words.begin() + static_cast<std::ptrdiff_t>(word));
        line = Join(words, " ");
    },
    [](std::string& line, Words, std::size_t) {
        line.erase(std::min(line.size(), line.find('"')), 1);
    },
    [](std::string& line, Words words, std::size_t word) { line = With(words, word, "nowhere"); },
    [](std::string& line, Words words, std::size_t word) { line = With(words, word, "\"\""); },
    [](std::string& line, Words words, std::size_t word) { line = With(words, word, "-7"); },
    [](std::string& line, Words, std::size_t) { line.insert(0, "  "); },
    [](std::string& line, Words, std::size_t) {
        line = std::string(std::min(line.find_first_not_of(' '), line.size()), ' ') + "-";
    },
};

// Whatever can be written wrongly is reported, and the game goes on.
class SlipTest : public testing::Test {
protected:
    SlipTest() {
        Preferences::Open(folder.path);
        tools::Workshop::AddBundle();
        assets::AssetBundlesLoader::LoadShippedBundles();
        audio::AudioManager::CreateInstance(true);
        Assets::Get<Template>("shared:scenes/UIRoot")->Make();
        core::Language::Init(std::make_unique<core::LanguageLoader>());
        windows = ui::UIMainController::Instance()->windowsRoot;
        for (const std::string& bundle : Content::Bundles()) {
            for (const char* ending : {".scene", ".asset", ".texts", ".clips", ".level"}) {
                for (const std::string& name : Content::List(ending, bundle)) {
                    files.push_back(bundle + ":" + name);
                }
            }
        }
    }

    ~SlipTest() override { Preferences::Open(""); }

    std::string WithSlip(const std::string& file) {
        Words lines = Split(*Content::Read(file), '\n');
        std::string& line = chance.Pick(lines);
        Words words = Split(line, ' ');
        int word = chance.Range(0, static_cast<int>(words.size()));
        int slip = chance.Range(0, static_cast<int>(std::size(Slips)));
        Slips[slip](line, words, word);
        return Join(lines, "\n");
    }

    // A window opens as for whatever the player touches.
    void Open(const Template& file) {
        Ref<SceneObject> made = &file.Make(windows);
        if (auto* window = made->Get<ui::UIBaseWindow>()) {
            Guard(*window, "OpenWindow", [window] { window->OpenWindow(); });
        }
        world.Steps(3);
        if (made) {
            made->Destroy();
        }
        world.Step();
    }

    // Those that live as long as the game.
    static bool IsOneOfItsKind(const Type& type) {
        for (const Type* base = &type; base; base = base->base) {
            if (base->shortName.starts_with("MonoSingleton") ||
                base->shortName.ends_with("Assistant")) {
                return true;
            }
        }
        return false;
    }

    TemporaryFolder folder;
    World world;
    Ref<SceneObject> windows;
    Random chance{1};
    Words files;
};

TEST_F(SlipTest, NoneEndsTheGame) {
    // SLIPS="5 2000" ./test Slip looks for more: a seed, and how many.
    const char* told = std::getenv("SLIPS");
    Words numbers = Split(told ? told : "1 100", ' ');
    chance = Random(std::stoul(numbers[0]));
    for (int i = 0; i < std::stoi(numbers[1]); ++i) {
        std::string file = chance.Pick(files);
        std::string text = WithSlip(file);
        if (told) {
            Files::Write("/tmp/slip-" + numbers[0], file + "\n" + text);
        }
        int problems = CountDataProblems();
        std::unique_ptr<DataAsset> asset = Assets::ReadText(text, file);
        EXPECT_TRUE(asset || CountDataProblems() > problems) << file << "\n" << text;
        if (asset && file.find(":windows/") != file.npos) {
            Open(dynamic_cast<Template&>(*asset));
        }
    }
}

TEST_F(SlipTest, AWindowWithoutOneOfItsPartsOpensAllTheSame) {
    for (const auto& [file, part] : std::vector<std::pair<std::string, std::string>>{
             {"ui_main:windows/TeamWindow.scene", "    mine: fill"},
             {"ui_main:windows/TeamCreatePopup.scene", "+ UIPrice icon coin"},
         }) {
        Words lines = Split(*Content::Read(file), '\n');
        EXPECT_EQ(std::erase_if(lines, [&](auto& line) { return line.find(part) != line.npos; }),
                  1u);
        Open(dynamic_cast<Template&>(*Assets::ReadText(Join(lines, "\n"), file)));
    }
}

TEST_F(SlipTest, WhoeverMadeItIsToldWhatThereIs) {
    struct Case {
        std::string file, text, told;
    };
    for (const Case& slip : std::vector<Case>{
             {"story:slip.story", "Nora turns right", "do you mean \"$Who looks right\"?"},
             {"story:slip.story", "Nora happy Here I am.", "do you mean \"Nora $mood: $text\"?"},
             {"story:slip.story", "Odile sad: No.", "only odile-calm odile-happy"},
             {"events:slip.asset", "SpecialEventItem\n  popup Here", "only id popupName"},
             {"settings_levels:slip.level", "colors o a\nfield\n  ? ?", "do you mean colours"},
             {"settings_levels:slip.level", "field\n  ? ?", "missing like \"colours o a b l\""},
         }) {
        testing::internal::CaptureStderr();
        Assets::ReadText(slip.text, slip.file);
        EXPECT_THAT(testing::internal::GetCapturedStderr(), testing::HasSubstr(slip.told));
    }
}

// A file may put any component anywhere, with nothing of what it needs.
TEST_F(SlipTest, EveryComponentBearsToBeAlone) {
    const char* told = std::getenv("ALONE");  // the one to look at
    game::GameController::CreateInstance(true);
    Assets::Get<Template>("match3:scenes/Board")->Make();
    for (const Type* type : Type::All()) {
        bool isWanted = !told || type->shortName == told;
        if (!type->makeComponent || !isWanted || IsOneOfItsKind(*type)) {
            continue;
        }
        std::unique_ptr<DataAsset> file =
            Assets::ReadText("alone: size 10\n  + " + type->name + "\n", "test:alone.scene");
        Ref<SceneObject> made = &dynamic_cast<Template&>(*file).Make(windows);
        world.Steps(3);
        if (made) {
            made->SetActive(false);
            made->Destroy();
        }
        world.Step();
    }
    match3::FieldAssistant::TakeLostPieces();  // pieces without a cell: what else?
}

}  // namespace engine
