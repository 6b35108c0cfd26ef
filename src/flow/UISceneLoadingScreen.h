#pragma once

#include <array>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "assets/ArraySO.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/Slider.h"
#include "engine/input/Keys.h"
#include "engine/motion/Tween.h"
#include "flow/LoadingModes.h"
#include "ui/windows/IUIDisableAutoClose.h"
#include "ui/windows/UIBaseWindow.h"
#include "ui/windows/UIUpdater.h"

namespace flow {

class UIPreLevelLoaderController;

// Hides how one scene gives way to another. It has several looks, objects below it that are told
// apart by their names.
class UISceneLoadingScreen : public ui::UIBaseWindow,
                             public ui::IUIDisableAutoClose,
                             public engine::TakesBackKey {
    REFLECTED(ui::UIBaseWindow)
    static constexpr const char* File = "SceneLoadingScreen";

    enum class LoadingMode { Default, Resources, Locations };

    std::string SceneName;      // that is being loaded
    std::string LastSceneName;  // that is being left

    float minCloseTime = 1;      // seconds that it stays at least
    float tooltipCloseTime = 2;  // before a level
    engine::Ref<engine::Label> firstTextElement;
    engine::Ref<engine::Label> lastTextElement;
    engine::Ref<engine::Slider> progressBar;
    engine::Ref<ui::UIUpdater> progressBarUpdater;
    engine::Ref<engine::SceneObject> logo;
    engine::Ref<engine::SceneObject> tooltipContainer;
    engine::Ref<assets::GameObjectArraySO> tooltipPrefabs;
    engine::Refs<engine::SceneObject> loadersArray;
    engine::Ref<ui::UIBaseWindowAnimation> commonAnimation;  // of looks that have none of their own

    // The first loading is over. Whoever hears it has the window go; see FadeAway().
    engine::Event<> onFirstLoadingEvent;

    void OpenWindow() override;
    void CloseWindow() override;  // as soon as it has stayed long enough
    bool WhenBackKeyPressed() override;
    void SwitchState(ui::WindowState state) override;

    void ChangeLoadingMode(LoadingMode mode);
    void SwitchLoader(const std::string& loaderName);
    void FadeAway();

    void Tooltips(bool shown) { logo->SetActive(!shown); }
    void ShowTooltips();
    void HideTooltips();

    void WhenEnabled() override;
    void WhenDisabled() override;
    void EachStep() override;

private:
    bool IsForLevel() const;
    UIPreLevelLoaderController* PreLevelLoader() const;
    void UseAnimationOf(const engine::SceneObject& loader);
    void StartProgress();
    void UpdateProgressBar();
    void FillBar(float value);
    engine::Routine HideWhenFaded();

    std::array<std::unique_ptr<BaseLoadingMode>, 3> _loadingModes{
        std::make_unique<DefaultLoadingMode>(), std::make_unique<ResourcesLoadingMode>(),
        std::make_unique<LocationsLoadingMode>()};
    BaseLoadingMode* _currentLoadingMode = _loadingModes[0].get();
    engine::Ref<engine::SceneObject> _currentLoader;
    engine::Ref<engine::SceneObject> m_currentTooltip;
    std::map<int, engine::Ref<engine::SceneObject>> m_tooltips;
    engine::Tween progress;
    float closeTimer = 0;  // seconds that it has been there
    bool _firstLoading = true;
    bool closeIsAsked = false;
};

}  // namespace flow
