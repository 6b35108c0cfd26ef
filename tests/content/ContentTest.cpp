#include <gmock/gmock.h>

#include "assets/bundles/AssetBundlesLoader.h"
#include "audio/AudioManager.h"
#include "core/localization/Language.h"
#include "core/localization/Sheets.h"
#include "engine/canvas/Control.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/ScrollView.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/data/FieldText.h"
#include "engine/draw/Display.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/input/HitTest.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Particles.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "tools/Workshop.h"
#include "tools/events/EventCheck.h"
#include "tools/shop/SaleCheck.h"
#include "tools/story/StoryCheck.h"
#include "tools/testing/TextFaults.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/WindowName.h"

namespace engine {

// The files that ship with the game, each as the game reads it.
class ContentTest : public testing::Test {
protected:
    ContentTest() {
        tools::Workshop::AddBundle();
        assets::AssetBundlesLoader::LoadShippedBundles();
        audio::AudioManager::CreateInstance(true);
        Assets::Get<Template>("scenes/UIRoot")->Make();
        core::Language::Init(std::make_unique<core::LanguageLoader>());
    }

    // "match3:windows/TimeUp" for each file of a kind.
    static std::vector<std::string> NamesOf(std::string_view ending) {
        std::vector<std::string> names;
        for (const std::string& bundle : Content::Bundles()) {
            for (const std::string& file : Content::List(ending, bundle)) {
                names.push_back(bundle + ":" + file.substr(0, file.size() - ending.size()));
            }
        }
        return names;
    }

    // Some files only show what can stand in a window.
    SceneObject& Open(const std::string& file) {
        ui::UIMainController& manager = *ui::UIMainController::Instance();
        std::string name = file.substr(file.find('/') + 1);
        if (ui::UIBaseWindow* window = manager.GetWindow(name)) {
            EXPECT_EQ(window->nameId, name);
            window->OpenWindow();
            return window->Object();
        }
        return Assets::Get<Template>(file)->Make(manager.windowsRoot);
    }

    World world;
};

TEST_F(ContentTest, EveryDataFileReadsWithoutAComplaint) {
    int files = 0;
    for (std::string_view ending :
         {".asset", ".texts", ".scene", ".story", ".idle", ".lesson", ".level"}) {
        for (const std::string& name : NamesOf(ending)) {
            EXPECT_NE(Assets::Load(name), nullptr) << name << ending;
            ++files;
        }
    }
    EXPECT_GT(files, 10);
    EXPECT_EQ(CountDataProblems(), 0) << "The warnings above say where.";
}

// Files that only make sense together.
TEST_F(ContentTest, StoryEventsAndSalesNameWhatThereIs) {
    for (auto* faults : {&tools::FaultsOfStory, &tools::FaultsOfEvents, &tools::FaultsOfSales}) {
        for (const std::string& fault : faults()) {
            ADD_FAILURE() << fault;
        }
    }
}

TEST_F(ContentTest, EveryLevelOfTheListHasItsBoard) {
    for (const auto& line : match3::LevelLoadController::BalanceGroups()) {
        for (const settings::LevelBalance& level : line.levels) {
            const std::string file = "settings_levels:Levels/" + level.levelId;
            EXPECT_TRUE(Content::Find(file + ".level") || Content::Find(file + ".xml"))
                << "Match3Levels.xml names " << level.levelId << ", which isn't beside it";
        }
    }
}

// Names of pictures, sounds, styles and other files are asked for when a file is read; these are
// only known in the whole of it.
class NamesInFiles {
public:
    NamesInFiles() {
        const std::vector<core::LanguageCode>& languages = core::Language::languageFilter();
        core::LanguageLoader shipped;
        for (core::LanguageCode language : languages) {
            for (const auto& [sheet, texts] : core::ReadSheets(language, shipped)) {
                for (core::LanguageCode other : languages) {
                    keys.try_emplace({other, sheet});  // one that lacks the sheet lacks its texts
                }
                for (const auto& [key, text] : texts) {
                    keys[{language, sheet}].insert(key);
                }
            }
        }
    }

    // Code asks for texts too. The forms of a plural are each language's own.
    void ExpectTheSameInAllLanguages() const {
        for (const auto& [place, there] : keys) {
            const std::set<std::string>& english = keys.at({core::LanguageCode::EN, place.second});
            for (const std::string& key : english) {
                if (!there.contains(key) && key.find(".pf") == key.npos) {
                    ADD_FAILURE() << FileOf(place) << " lacks " << key;
                }
            }
            for (const std::string& key : there) {
                if (!english.contains(key) && key.find(".pf") == key.npos && !IsSaid(key)) {
                    ADD_FAILURE() << FileOf(place) << " has " << key << ", which English lacks";
                }
            }
        }
    }

    // "RU_Events.texts"
    static std::string FileOf(const std::pair<core::LanguageCode, std::string>& place) {
        return Format("{0}_{1}.texts", NameOf(place.first), place.second);
    }

    // What is said in a scene is its own key: English has no other.
    static bool IsSaid(const std::string& key) {
        return core::Language::Get(key, "Dialogues") == key;
    }

    void Check(const Type& type, void* value, const std::string& where) {
        switch (type.kind) {
            case Type::Kind::Record:
                CheckTexts(type, value, where);
                return type.EachField(value, [&](const Field& field, void* part) {
                    CheckWindow(field.type(), part, where);
                    Check(field.type(), part, where);
                });
            case Type::Kind::List:
                for (std::size_t i = 0; i < type.count(value); ++i) {
                    CheckWindow(*type.item, type.at(value, i), where);
                    Check(*type.item, type.at(value, i), where);
                }
                return;
            case Type::Kind::Owned:
                if (const Type* made = type.ownedType(value)) {
                    Check(*made, type.getOwned(value), where);
                }
                return;
            case Type::Kind::Calls:
                for (const WiredCall& call : type.wired(value)) {
                    auto* text = std::get_if<std::string>(&call.argument);
                    if (text && !mayLackWindows && call.method->findName == &ui::WindowName::Find) {
                        ExpectWindow(*text, where);
                    }
                }
                return;
            default:
                return;
        }
    }

    bool mayLackWindows = false;  // a button that is only there once they are

private:
    static void CheckWindow(const Type& type, const void* value, const std::string& where) {
        if (&type == &TypeOf<ui::WindowName>()) {
            ExpectWindow(*static_cast<const std::string*>(value), where);
        }
    }
    static void ExpectWindow(const std::string& name, const std::string& where) {
        EXPECT_TRUE(name.empty() ||
                    ui::UIMainController::Instance()->popupDatabase->GetWindow(name).window)
            << where << ": there is no window " << name;
    }

    // Keys stand beside their sheet; without one they are among the common texts.
    void CheckTexts(const Type& type, void* record, const std::string& where) {
        std::string sheet;
        std::vector<std::string> used;
        type.EachField(record, [&](const Field& field, const void* value) {
            if (&field.type() == &TypeOf<core::SheetName>()) {
                sheet = *static_cast<const std::string*>(value);
            } else if (&field.type() == &TypeOf<core::TextKey>()) {
                used.push_back(*static_cast<const std::string*>(value));
            }
        });
        sheet = sheet.empty() ? "Common" : sheet;
        for (core::LanguageCode language : core::Language::languageFilter()) {
            const std::set<std::string>& there = keys[{language, sheet}];
            for (const std::string& key : used) {
                bool isPattern = key.find('{') != key.npos;  // "ComingSoon.{0}"
                EXPECT_TRUE(key.empty() || isPattern || there.contains(key))
                    << where << ": no text " << key << " in " << sheet << ", " << NameOf(language);
            }
        }
    }

    std::map<std::pair<core::LanguageCode, std::string>, std::set<std::string>> keys;
};

TEST_F(ContentTest, EveryWindowAndTextThatAFileNamesIsThereInEveryLanguage) {
    for (std::string_view ending : {".story", ".lesson"}) {
        for (const std::string& spoken : NamesOf(ending)) {
            Assets::Load(spoken);
        }
    }
    NamesInFiles names;
    names.ExpectTheSameInAllLanguages();
    for (const std::string& name : NamesOf(".asset")) {
        DataAsset* asset = Assets::Load(name);
        names.Check(asset->GetType(), dynamic_cast<void*>(asset), name);
    }
    for (const std::string& name : NamesOf(".scene")) {
        const_cast<SceneObject&>(Assets::Get<Template>(name)->Root())
            .EachBelow([&](SceneObject& object) {
                names.mayLackWindows =
                    std::ranges::any_of(object.Components(), [](const auto& component) {
                        return component->GetType().shortName == "NeedsWindow";
                    });
                for (auto& component : object.Components()) {
                    names.Check(
                        component->GetType(), dynamic_cast<void*>(component.get()),
                        Format("{0}, {1} ({2})", name, object.Path(), component->WrittenAt()));
                }
            });
    }
}

// Code finds these without saying whose they are.
TEST_F(ContentTest, NoTwoBundlesHaveAWindowASceneOrASheetOfOneName) {
    std::map<std::string, std::string> owners;
    for (std::string_view ending : {".scene", ".texts"}) {
        for (const std::string& name : NamesOf(ending)) {
            auto [bundle, path] = SplitName(name);
            if (!path.starts_with("parts/")) {
                auto [there, isNew] = owners.try_emplace(std::string(path), bundle);
                EXPECT_TRUE(isNew) << path << " is in " << there->second << " and in " << bundle;
            }
        }
    }
}

// A sheet may have several files, and takes the first text of a key that it finds.
TEST_F(ContentTest, NoSheetHasATextTwice) {
    std::map<std::string, std::string> owners;
    for (const std::string& name : NamesOf(".texts")) {
        const std::string sheet = name.substr(name.rfind('/') + 1);
        for (const core::LanguageData& text : Assets::Get<core::LanguageAsset>(name)->values) {
            auto [there, isNew] = owners.try_emplace(sheet + " " + text.key, name);
            EXPECT_TRUE(isNew) << text.key << " is in " << there->second << " and in " << name;
        }
    }
}

// Whoever can't reach a button is stuck, so all of them must lie on screens of every shape, or in
// something that scrolls.
TEST_F(ContentTest, EveryControlLiesOnTheScreenAtAnyShape) {
    for (Vec2 screen : {Vec2(600, 1800), Vec2(1000, 1000), Vec2(1440, 1080), Vec2(1920, 1080),
                        Vec2(2160, 1080), Vec2(2520, 1080), Vec2(3840, 1080)}) {
        Display::Set(screen);
        for (const std::string& name : NamesOf(".scene")) {
            if (!SplitName(name).second.starts_with("windows/")) {
                continue;
            }
            SceneObject& window = Open(name);
            world.Steps(60);
            for (Control* control : window.FindAll<Control>()) {
                Vec2 place = PlaceOnScreen(*control->Object().Rect());
                EXPECT_TRUE(Rect(0, 0, screen.x, screen.y).Contains(place) ||
                            control->Object().FindAbove<ScrollView>())
                    << control->Object().Path() << " at " << screen.x << " x " << screen.y;
            }
            EXPECT_TRUE(window.IsActive()) << name;
            window.Destroy();
            world.Step();
        }
    }
}

// The park is switched off while a level is played, and on again after it.
TEST_F(ContentTest, NoClipLeavesABurstThatComesAgainWithItsScene) {
    auto bursts = [](const SceneObject* object) {
        return object &&
               std::ranges::any_of(object->FindAll<Particles>(Inactive::Include),
                                   [](auto* some) { return some->playAtOnce && !some->loop; });
    };
    auto check = [&](const SceneObject& player, const Clip& clip, const std::string& file) {
        for (const ClipTrack& track : clip.tracks) {
            const bool staysOn = track.property == "active" && track.keys.back().value.As<int>();
            const SceneObject* object = track.object.empty() ? &player : player.Child(track.object);
            EXPECT_FALSE(staysOn && bursts(object))
                << file << ": the clip " << clip.name << " leaves " << track.object
                << " switched on. Give it \"playAtOnce no\", and let the clip say \"call: "
                   "Restart\"";
        }
    };
    for (const std::string& name : NamesOf(".scene")) {
        for (const ClipPlayer* player :
             Assets::Get<Template>(name)->Root().FindAll<ClipPlayer>(Inactive::Include)) {
            for (const Ref<Clips>& clips : player->clips) {
                for (const auto& clip : clips ? clips->all : decltype(clips->all)()) {
                    check(player->Object(), *clip, name);
                }
            }
        }
    }
}

// Texts grow by half from one language to the next. What code writes into windows is looked at in
// tests/scripts/texts.txt.
TEST_F(ContentTest, EveryTextHasItsPlaceInEveryLanguage) {
    for (core::LanguageCode language : core::Language::languageFilter()) {
        core::Language::SwitchLanguage(language);
        for (const std::string& name : NamesOf(".scene")) {
            if (SplitName(name).second.starts_with("windows/")) {
                SceneObject& window = Open(name);
                world.Steps(60);
                EXPECT_THAT(tools::FaultsOfTexts(window), testing::IsEmpty()) << NameOf(language);
                window.Destroy();
                world.Step();
            }
        }
    }
}

}  // namespace engine
