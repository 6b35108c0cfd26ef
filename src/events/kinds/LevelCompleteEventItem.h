#pragma once

#include "events/kinds/CollectEventItem.h"
#include "events/parts/CoreTaskLogicEventPart.h"
#include "levelscreen/tasks/StandardTaskLogic.h"

namespace events {

// Won levels bring its gifts, and with the last one it is over.
class LevelCompleteEventItem : public CollectEventItem {
    REFLECTED(CollectEventItem)

    bool IsEventEnd() const override { return HasAllGifts() || CollectEventItem::IsEventEnd(); }
};

// Each won level is one more for a CollectEventItem.
class LevelCompleteMatch3TaskLogic : public CoreTaskLogicEventPart {
    REFLECTED(CoreTaskLogicEventPart)

    LevelCompleteMatch3TaskLogic() { SetPrior(levelscreen::StandardTaskLogic::MAX_PRIOR + 1); }

    void OnInit() override { collects = dynamic_cast<CollectEventItem*>(EventItem.Get()); }
    bool IsLogicAvailable() const override { return collects && collects->IsActive(); }
    void SendRewardsBeforeConvert(std::vector<settings::LevelReward>& rewards) override;

protected:
    virtual void Advance() { collects->AddProgress(1); }

    engine::Ref<CollectEventItem> collects;
};

}  // namespace events
