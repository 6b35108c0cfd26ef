#include "tools/testing/LevelTestObject.h"

#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"

namespace tools {

FIELDS(LevelTestObject)

bool LevelTestObject::CanAct() const {
    using match3::SessionAssistant;
    return isTest && SessionAssistant::HasMain() && SessionAssistant::IsPlaying() &&
           SessionAssistant::Logic() && !SessionAssistant::Logic()->IsFinished();
}

}  // namespace tools
