#include "engine/scene/SceneObject.h"
#include "engine/scene/World.h"
#include "game/Place.h"
#include "levelscreen/hud/HUDController.h"
#include "match3/moves/SessionAssistant.h"
#include "ui/windows/UIMainController.h"

namespace tools {

// What testers have at hand at the edge of the screen, as long as nothing else wants that place.
class ToolShelf : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::SceneObject> handle;
    engine::Ref<engine::SceneObject> drawer;
    engine::Ref<engine::SceneObject> forLevel;
    bool isOpen = false;

    void EachStep() override;
    void OpenOrClose() { isOpen = !isOpen; }
};

FIELDS(ToolShelf, handle, drawer, forLevel)
METHODS(ToolShelf, OpenOrClose)

// The level's switches for sound and music come out there.
static bool AreSwitchesOut() {
    const levelscreen::HUDController* hud = levelscreen::HUDController::Instance();
    return hud && hud->PauseButton && hud->PauseButton->IsOn();
}

void ToolShelf::EachStep() {
    using game::Place;
    const bool isLevel = Place::IsLevel() && match3::SessionAssistant::HasMain();
    const bool isFree = (isLevel ? !AreSwitchesOut() : Place::IsPark()) &&
                        !Place::IsBetweenBoth() &&
                        !ui::UIMainController::Instance()->GetLastWindow();
    handle->SetActive(isFree);
    drawer->SetActive(isFree && isOpen);
    forLevel->SetActive(isLevel);
}

}  // namespace tools
