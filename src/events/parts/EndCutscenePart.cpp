#include "events/parts/CutscenePart.h"

namespace events {

// Tells in a scene that the event is over, if it had begun.
class EndCutscenePart : public CutscenePart {
    REFLECTED(CutscenePart)

    void EndEvent() override { PlayInPark(); }
    void Load(const EventData::SEvent& record) override { SetViewed(record.viewedFinishCutscene); }
    void Save(EventData::SEvent& record) const override { record.viewedFinishCutscene = Viewed(); }
};

FIELDS(EndCutscenePart)

}  // namespace events
