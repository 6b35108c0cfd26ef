#include "events/parts/LevelEventPart.h"

namespace events {

// Its event's window only opens for levels that were won.
class PrizeRushLevelEventPart : public LevelEventPart {
    REFLECTED(LevelEventPart)

    void StartEvent() override {
        LevelEventPart::StartEvent();
        _lastLevelPopupSeen = 0;
    }
    void UpdateFromLevel(bool win) override {
        if (GetCurrentLevel() > _lastLevelPopupSeen) {
            _lastLevelPopupSeen = GetCurrentLevel();
            LevelEventPart::UpdateFromLevel(win);
        }
    }

private:
    int _lastLevelPopupSeen = 0;
};

FIELDS(PrizeRushLevelEventPart)

}  // namespace events
