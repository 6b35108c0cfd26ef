#include <gmock/gmock.h>

#include "assets/bundles/AssetBundlesLoader.h"
#include "audio/AudioManager.h"
#include "core/localization/Language.h"
#include "engine/canvas/Control.h"
#include "engine/canvas/Image.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/data/FieldText.h"
#include "engine/draw/Display.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/input/HitTest.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "mainscreen/UIFlightElement.h"
#include "tools/testing/TextFaults.h"
#include "ui/windows/UIMainController.h"

namespace engine {

// The files that ship with the game, each as the game reads it.
class ContentTest : public testing::Test {
protected:
    ContentTest() {
        assets::AssetBundlesLoader::LoadShippedBundles();
        audio::AudioManager::CreateInstance(true);
        Assets::Get<Template>("scenes/UIRoot")->Make();
        core::Language::Init(std::make_unique<core::LanguageLoader>());
    }

    static std::vector<std::string> NamesOf(std::string_view ending) {
        std::vector<std::string> names = Content::List(ending);
        for (std::string& name : names) {
            name.resize(name.size() - ending.size());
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
    for (std::string_view ending : {".asset", ".texts", ".scene"}) {
        for (const std::string& name : NamesOf(ending)) {
            EXPECT_NE(Assets::Load(name), nullptr) << name << ending;
            ++files;
        }
    }
    EXPECT_GT(files, 10);
    EXPECT_EQ(CountDataProblems(), 0);
}

TEST_F(ContentTest, EveryPictureInASceneCanBeFound) {
    auto expectPicture = [](const Component& shows, const std::string& picture) {
        EXPECT_TRUE(picture.empty() || picture == "white" || Pictures::Find(picture))
            << shows.Object().Path() << " shows " << picture;
    };
    for (const std::string& name : NamesOf(".scene")) {
        const SceneObject& root = Assets::Get<Template>(name)->Root();
        for (const Image* image : root.FindAll<Image>(Inactive::Include)) {
            expectPicture(*image, image->picture);
        }
        for (const SpriteRenderer* sprite : root.FindAll<SpriteRenderer>(Inactive::Include)) {
            expectPicture(*sprite, sprite->picture);
        }
    }
}

// Whoever can't reach a button is stuck, so all of them must lie on screens of every shape.
TEST_F(ContentTest, EveryControlLiesOnTheScreenAtAnyShape) {
    for (Vec2 screen : {Vec2(600, 1800), Vec2(1000, 1000), Vec2(1440, 1080), Vec2(1920, 1080),
                        Vec2(2160, 1080), Vec2(2520, 1080), Vec2(3840, 1080)}) {
        Display::Set(screen);
        for (const std::string& name : NamesOf(".scene")) {
            if (!name.starts_with("windows/")) {
                continue;
            }
            SceneObject& window = Open(name);
            world.Steps(60);
            for (Control* control : window.FindAll<Control>()) {
                Vec2 place = PlaceOnScreen(*control->Object().Rect());
                EXPECT_TRUE(Rect(0, 0, screen.x, screen.y).Contains(place))
                    << control->Object().Path() << " at " << screen.x << " x " << screen.y;
            }
            EXPECT_TRUE(window.IsActive()) << name;
            window.Destroy();
            world.Step();
        }
    }
}

// One that has none vanishes where it lies.
TEST_F(ContentTest, EveryRewardCanFlyToACounterInThePark) {
    Open("windows/GameUI");
    for (const std::string& name : NamesOf(".scene")) {
        auto* flight = Assets::Get<Template>(name)->Root().Get<mainscreen::UIFlightElement>();
        if (flight && name.starts_with("RewardPrefabs/")) {
            auto& anchors = ui::UIMainController::Instance()->anchorController;
            EXPECT_NE(anchors.GetAnchor(flight->endPointId), nullptr) << name;
        }
    }
}

// Texts grow by half from one language to the next. What code writes into windows is looked at in
// tests/scripts/texts.txt.
TEST_F(ContentTest, EveryTextHasItsPlaceInEveryLanguage) {
    for (core::LanguageCode language : core::Language::languageFilter()) {
        core::Language::SwitchLanguage(language);
        for (const std::string& name : NamesOf(".scene")) {
            if (name.starts_with("windows/")) {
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
