#pragma once

#include "assets/text/TMPLocalize.h"
#include "core/localization/TextKey.h"
#include "engine/canvas/Image.h"
#include "engine/draw/PictureName.h"
#include "ui/windows/UIPopupWindow.h"

namespace flow {

// How a scene of the park is shown among those to choose from.
class SceneNavigationItemSO : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    std::string realSceneName;
    engine::PictureName mainImage;  // a picture
    engine::Ref<engine::Template> prefab;
    core::SheetName sceneNameSheet;
    core::TextKey sceneNameKey;
};

class SceneNavigationItem : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Image> image;
    engine::Ref<assets::TMPLocalize> title;
    engine::Ref<engine::SceneObject> currentPointer;  // the player is there

    void Init(const SceneNavigationItemSO& item);
    void UpdateElements();
    void LoadScene();
    const std::string& SceneName() const { return sceneName; }

private:
    std::string sceneName;
};

// All scenes of the park that the player has reached.
class UISceneNavigationPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    engine::Ref<engine::SceneObject> sceneItemParent;
    engine::Ref<engine::SceneObject> comingSoonItem;
    engine::Ref<SceneNavigationItemSO> mainSceneData;
    engine::Refs<SceneNavigationItemSO> scenesData;

    using UIPopupWindow::CloseWindow;
    void OpenWindow() override;
    void CloseWindow() override;

private:
    void Init();
    void CreateSceneItem(const SceneNavigationItemSO& item);

    std::vector<engine::Ref<SceneNavigationItem>> createdItems;
};

}  // namespace flow
