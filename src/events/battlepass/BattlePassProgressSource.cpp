#include "events/CompositeEventItem.h"
#include "events/EventController.h"
#include "events/battlepass/BattlePassPart.h"
#include "game/products/ShownSource.h"

namespace events {

// A season's currency as a present. It counts at once, as long as the season runs.
class BattlePassProgressSource : public game::ShownSource {
    REFLECTED(game::ShownSource)

    std::string eventID;

    void DoAction(int count) override {
        if (BattlePassPart* season = Season()) {
            season->AddScore(count);
        }
    }
    int GetProductBalance() const override {
        const BattlePassPart* season = Season();
        return season ? season->Progress() : 0;
    }

private:
    BattlePassPart* Season() const {
        auto* event = EventController::Find<CompositeEventItem>(eventID);
        return event ? event->GetPart<BattlePassPart>() : nullptr;
    }
};

FIELDS(BattlePassProgressSource, eventID)

}  // namespace events
