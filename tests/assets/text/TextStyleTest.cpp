#include <gmock/gmock.h>

#include "assets/spare/TextStyleComponent.h"
#include "flow/loading/AssetBundleLanguageLoader.h"
#include "tests/GameBundles.h"

namespace assets {

class TextStyleTest : public testing::Test, protected GameBundles {
protected:
    TextStyleTest() {
        Write("shared/Languages/LocalizationSettings.asset",
              "LocalizationSettings\n  languageFilter EN DE\n  useSystemLanguagePerDefault no\n");
        Write("shared/styles/text.asset", "LabelStyle\n  size 30\n  colour #000000\n");
        Write("shared/styles/loud.asset", "LabelStyle\n  contour 0.2\n");
        Write("ui_main/TextStyles/Red.asset", "TextStyleColor\n  color #ff0000\n");
        Write("ui_main/TextStyles/Large.asset", "TextStyleFontSize\n  fontSize 50\n");
        Write("ui_main/TextStyles/Loud.asset", "TextStyleFontAsset\n  material styles/loud\n");
        Write("ui_main/TextStyles/Title.asset",
              "TextStyleLocalized\n  defaultTextStyles TextStyles/Red TextStyles/Loud\n"
              "  languageTextStyles\n    - languageCode DE, textStyles TextStyles/Large\n");
        Write("ui_main/TextStyles/TextStylesDataBase.asset",
              "TextAssetDataBase\n  assetDatas\n    - Red ui_main TextStyles/Red\n"
              "    - Title ui_main TextStyles/Title\n");
        LoadBundles();
        canvas = &world.Create("canvas");
        canvas->tag = "MainCanvas";
        core::Language::Init(std::make_unique<flow::AssetBundleLanguageLoader>());
    }

    TextStyleComponent& Make(engine::SceneObject& parent, const std::string& style) {
        engine::SceneObject& object = world.Create("text", &parent);
        object.Add<engine::Label>();
        auto& component = object.Add<TextStyleComponent>();
        component.styleName = style;
        return component;
    }

    engine::Ref<engine::SceneObject> canvas;
};

TEST_F(TextStyleTest, AStyleChangesWhatItTellsAndNoMore) {
    TextStyleComponent& title = Make(*canvas, "Title");
    world.Step();
    engine::Label& text = *title.Object().Get<engine::Label>();
    EXPECT_EQ(text.colour, engine::Colour(1, 0, 0, 1));
    EXPECT_EQ(text.Look().contour, 0.2f);
    EXPECT_EQ(text.Look().size, 30);
    core::Language::SwitchLanguage("DE");
    EXPECT_EQ(text.Look().size, 50);
    EXPECT_EQ(text.colour, engine::Colour(1, 0, 0, 1));
}

TEST_F(TextStyleTest, ALanguageMayHaveAStyleOfItsOwn) {
    TextStyleComponent& parent = Make(*canvas, "");
    parent.additionalTextStyles = {{core::LanguageCode::DE, "Red"}};
    parent.applyToChilds = true;
    engine::Label& child = world.Create("child", &parent.Object()).Add<engine::Label>();
    world.Step();
    EXPECT_EQ(child.colour, engine::Colour(0, 0, 0, 1));
    core::Language::SwitchLanguage("DE");
    EXPECT_EQ(child.colour, engine::Colour(1, 0, 0, 1));
}

}  // namespace assets
