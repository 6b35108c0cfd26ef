#include "park/stalls/BuildManager.h"
#include "park/touch/CustomizeInteract.h"
#include "story/graph/ActionManager.h"

namespace park {

// Who holds a finger on a stall moves it. It sits on the stall itself.
class BusinessInteract : public CustomizeInteract {
    REFLECTED(CustomizeInteract)

    void OnPress(const engine::Pointer& pointer, float pressDuration) override {
        if (!BuildManager::Instance()->businessBuilding && !story::ActionManager::Plays()) {
            CustomizeInteract::OnPress(pointer, pressDuration);
        }
    }
    void StartCustomize() override {
        BuildManager::Instance()->StartMove(*Object().Need<BusinessBuilding>().item);
    }
};

FIELDS(BusinessInteract)

}  // namespace park
