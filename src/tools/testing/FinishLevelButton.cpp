#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "tools/testing/LevelTestObject.h"

namespace tools {

// The level is won now.
class FinishLevelButton : public LevelTestObject {
    REFLECTED(LevelTestObject)

    void OnButtonClick() {
        if (CanAct()) {
            match3::SessionAssistant::Logic()->ForceFinish();
        }
    }
};

FIELDS(FinishLevelButton)
METHODS(FinishLevelButton, OnButtonClick)

}  // namespace tools
