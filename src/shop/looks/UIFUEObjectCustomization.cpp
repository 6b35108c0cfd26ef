/*
 * Two tutorial steps around the window of building looks. The first lies over that window and
 * leads from a chosen look to the button that accepts it. The second points at a building in the
 * park, passes touches through to it, and closes once the window is visible. In both, OnOpen
 * fetches and holds the window and sets up stage 0 before the base class opens the step.
 */
#include "park/Ground.h"
#include "park/buildings/BuildingGameObject.h"
#include "park/buildings/BuildingInteract.h"
#include "park/buildings/LocationController.h"
#include "park/camera/CameraController.h"
#include "shop/looks/UICustomizeBuildingWindow.h"
#include "tutorials/UIGameFUEWindow.h"
#include "ui/widgets/UIMapAttachedElement.h"
#include "ui/windows/UIMainController.h"

// The looks of buildings.

namespace shop {

using tutorials::UIFUEObject;

// One is tried on, and taken. Shown over the window of looks.
class UIFUEObjectCustomization : public UIFUEObject {
    REFLECTED(UIFUEObject)

    engine::Ref<UICustomizeBuildingWindow> _customizeBuildingWindow;

    void OnOpen(const std::string& key, tutorials::UIGameFUEWindow& window) override {
        _customizeBuildingWindow = ui::Window<UICustomizeBuildingWindow>();
        Hold(*_customizeBuildingWindow);
        stages[0]->Light().root = &_customizeBuildingWindow->customizeBuildings->Object();
        UIFUEObject::OnOpen(key, window);
    }

    // The look is tried on first, then the next stage puts its light on the accept button.
    void OnCustomizeButtonClick(int look) {
        _customizeBuildingWindow->SelectBuildingSkin(look);
        ShowNext(&_customizeBuildingWindow->acceptButton->Object());
    }

    // The step is closed before the look is accepted, so it is done with by the time the window
    // acts on the answer.
    void OnAcceptCustomizationButtonClick() {
        CloseFue();
        _customizeBuildingWindow->OnAcceptButtonClick();
    }
};

// Hands touches on to a building, whoever stands in front of it.
class TouchesBuilding : public engine::Component, public engine::TakesPress {
    REFLECTED(engine::Component)

    engine::Ref<park::BuildingInteract> building;

    // Needs building to be set, which OnOpen of the step below does before the base class opens
    // it.
    void WhenPressed(const engine::Pointer& pointer) override { building->WhenPressed(pointer); }
    void WhenReleased(const engine::Pointer& pointer) override { building->WhenReleased(pointer); }
};

// A finger that rests on a building brings them again.
class UIFUEObjectRecustomization : public UIFUEObject {
    REFLECTED(UIFUEObject)

    std::string building;
    engine::Ref<ui::UIMapAttachedElement> benchAttach;  // lies over it, and is as large in the park
    engine::Ref<UICustomizeBuildingWindow> _customizeBuildingWindow;

    void OnOpen(const std::string& key, tutorials::UIGameFUEWindow& window) override {
        constexpr engine::Vec2 RoomForWords{440, 160};
        engine::SceneObject& shown = park::LocationController::Find(building)->Object->Object();
        park::CameraController& camera = *park::CameraController::Instance();
        camera.ZoomCamera(1);
        // The view is aimed beside the building, which leaves space for the text: a building at
        // (1000, 500) has the camera go to (1440, 660).
        camera.MoveCameraByTargetPosition(
            park::Ground::FromPoints(shown.WorldPosition().Flat() + RoomForWords));
        benchAttach->SetTarget(&shown, {});
        // Must be read before the first FollowZoom, which overwrites the size of this same rect.
        // Later calls scale from this value, so rounding and zoom don't add up.
        sizeInPark = benchAttach->Object().Rect()->Size();
        FollowZoom();
        stages[0]->Object().Need<TouchesBuilding>().building =
            shown.FindAbove<park::BuildingInteract>();
        _customizeBuildingWindow = ui::Window<UICustomizeBuildingWindow>();
        Hold(*_customizeBuildingWindow);
        UIFUEObject::OnOpen(key, window);
    }

    void EachStep() override {
        FollowZoom();
        if (_customizeBuildingWindow && _customizeBuildingWindow->IsWindowVisible()) {
            CloseFue();
        }
    }

private:
    void FollowZoom() {
        const engine::Camera* camera = engine::Camera::Main();
        if (!camera) {
            return;  // between two scenes
        }
        // Screen pixels for one unit of the park. Taking the difference of two points cancels out
        // where the camera stands.
        const float pixels =
            camera->ToScreen(engine::Vec2(1, 0)).x - camera->ToScreen(engine::Vec2()).x;
        engine::SceneObject& light = benchAttach->Object();
        // Dividing by the light's own scale undoes what is applied when it is drawn. With a size
        // of 200 by 100, half a pixel per unit and a scale of 2, the rect becomes 50 by 25 and
        // covers 100 by 50 pixels.
        light.Rect()->SetSize(sizeInPark * (pixels / light.WorldScale().x));
    }

    engine::Vec2 sizeInPark;
};

FIELDS(UIFUEObjectCustomization)
METHODS(UIFUEObjectCustomization, OnCustomizeButtonClick, OnAcceptCustomizationButtonClick)
FIELDS(TouchesBuilding)
FIELDS(UIFUEObjectRecustomization, building, benchAttach)

}  // namespace shop
