#include "match3/moves/SessionAssistant.h"
#include "tools/testing/LevelTestObject.h"

namespace tools {

// One move more, or one less.
class AddMovesButton : public LevelTestObject {
    REFLECTED(LevelTestObject)

    void OnPlusButtonClick() { Add(1); }
    void OnMinusButtonClick() { Add(-1); }

private:
    void Add(int moves) {
        if (CanAct()) {
            match3::SessionAssistant::SetMovesCount(match3::SessionAssistant::MovesCount() + moves);
        }
    }
};

FIELDS(AddMovesButton)
METHODS(AddMovesButton, OnPlusButtonClick, OnMinusButtonClick)

}  // namespace tools
