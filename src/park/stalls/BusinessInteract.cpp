#include "park/stalls/BuildManager.h"
#include "park/touch/CustomizeInteract.h"

namespace park {

// Who holds a finger on a stall moves it. It sits on the stall itself.
class BusinessInteract : public CustomizeInteract {
    REFLECTED(CustomizeInteract)

    void StartCustomize() override {
        BuildManager::Instance()->StartMove(*Object().Need<BusinessBuilding>().item);
    }
};

FIELDS(BusinessInteract)

}  // namespace park
