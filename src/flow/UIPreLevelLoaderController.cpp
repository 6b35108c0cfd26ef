#include "flow/UIPreLevelLoaderController.h"

#include "assets/bundles/AssetBundlesLoader.h"
#include "core/util/Constants.h"
#include "engine/base/FindIn.h"
#include "engine/base/Random.h"
#include "engine/canvas/Image.h"
#include "ui/widgets/UISkinReferencesController.h"

namespace flow {

using core::Constants;

FIELDS(UIPreLevelLoaderController, _root)
FIELDS(UIPreLevelLoaderSO, Bundle, AvailableGemColors, Skin)
FIELDS(UIPreLevelLoaderArraySO, array)
FIELDS(ColoredGemDatabaseSO::ColoredGem, ColorName, Sprite)
FIELDS(ColoredGemDatabaseSO, _array)

// Null until its bundle is there.
template <class T>
static T* PreLevelAsset(const char* name) {
    return assets::AssetBundlesLoader::Instance()->GetResourceAsset<T>(
        Constants::UI_MAIN_BUNDLE_NAME, Constants::PATH_TO_PRE_LEVEL_LOADERS, name);
}

template <class T>
static const T& AnyOf(const std::vector<T>& all) {
    return all[engine::Random::Decoration().Range(0, static_cast<int>(all.size()))];
}

void UIPreLevelLoaderController::OpenLoader() {
    auto* loaders = PreLevelAsset<UIPreLevelLoaderArraySO>(Constants::FILE_PATH_PRE_LEVEL_LOADERS);
    if (!loaders || loaders->array.empty()) {
        return;
    }
    const UIPreLevelLoaderSO& loader = *AnyOf(loaders->array);
    engine::Template* file = loader.Bundle.GetSource();
    auto* view = file ? file->Make(_root).Get<PreLevelLoaderView>() : nullptr;
    if (view) {
        AddTooltip(*view, loader);
        view->OnHideFinish.Add(this, &UIPreLevelLoaderController::DestroyLoader);
    }
}

void UIPreLevelLoaderController::AddTooltip(PreLevelLoaderView& view,
                                            const UIPreLevelLoaderSO& loader) {
    auto* tooltips = PreLevelAsset<assets::GameObjectArraySO>(Constants::FILE_PATH_MATCH3_TOOLTIPS);
    if (!tooltips || tooltips->array.empty()) {
        return;
    }
    engine::SceneObject& tooltip = AnyOf(tooltips->array)->Make(view.ToolTipRoot());
    auto* withGem = tooltip.Get<IMatch3Tooltip>();
    auto* gems = PreLevelAsset<ColoredGemDatabaseSO>(Constants::FILE_PATH_GEM_DATABASE);
    if (withGem && gems && !loader.AvailableGemColors.empty()) {
        withGem->SetGem(gems->GetGemSprite(AnyOf(loader.AvailableGemColors)));
    }
    auto* skins = tooltip.Get<ui::UISkinReferencesController>();
    if (skins && loader.Skin) {
        skins->SetSkin(loader.Skin);
    }
}

void UIPreLevelLoaderController::DestroyLoader() {
    if (_onCloseAction) {
        _onCloseAction();
    }
    _root->DestroyChildren();
}

std::string ColoredGemDatabaseSO::GetGemSprite(const std::string& colour) const {
    auto* gem = engine::FindIn(_array, colour, &ColoredGem::ColorName);
    if (!gem) {
        engine::Log::Error("Gem with color {0} not found", colour);
    }
    return gem ? gem->Sprite : "";
}

// The piece stands at several places of the hint.
class UIMatch3TooltipWithCustomGem : public engine::Component, public IMatch3Tooltip {
    REFLECTED(engine::Component)
    engine::Refs<engine::Image> _gemSlots;

    void SetGem(const std::string& picture) override {
        for (engine::Image* slot : _gemSlots) {
            slot->picture = picture;
        }
    }
};

FIELDS(UIMatch3TooltipWithCustomGem, _gemSlots)

}  // namespace flow
