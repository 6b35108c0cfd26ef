#include "social/teams/TeamsController.h"
#include "tools/testing/BaseTestObject.h"

namespace tools {

// The player may ask their team for lives again at once.
class ResetLivesTimerButton : public BaseTestObject {
    REFLECTED(BaseTestObject)

    void OnButtonClick() {
        if (isTest) {
            social::TeamsController::Instance().SetLastLivesRequestTime(0);
        }
    }
};

FIELDS(ResetLivesTimerButton)
METHODS(ResetLivesTimerButton, OnButtonClick)

}  // namespace tools
