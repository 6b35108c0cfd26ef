#pragma once

#include <string>

#include "park/buildings/BaseBuildingInteractModifier.h"
#include "story/graph/IStagesContainer.h"

namespace park {

// A tap on a building sets something going that is told in a file like the idle graphs of people:
// one of its deeds is drawn each time.
class BuildingInteractModifier : public BaseBuildingInteractModifier {
    REFLECTED(BaseBuildingInteractModifier)
    static constexpr const char* Folder = "BuildingInteractScriptableObjects";

    std::string objectName;  // of that file

    void StartInteract() override;

protected:
    virtual void Action() {}

    story::Stages stagesByWeight;  // each as often as its weight says; none that may not play now

private:
    bool Init();
};

}  // namespace park
