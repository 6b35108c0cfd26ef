#pragma once

#include "core/types/SoftCurrencyType.h"
#include "engine/scene/Template.h"
#include "events/parts/CoreTaskLogicEventPart.h"
#include "events/parts/Match3EventData.h"

namespace events {

// Won levels pay several times as much of the event's currency, until enough of it was won.
class CurrencyMultiplierMatch3Part : public CoreTaskLogicEventPart, public ISavePart {
    REFLECTED(CoreTaskLogicEventPart)

    int tokenMultiplier = 0;
    int maxProgress = 0;                      // counted without the multiplication; 0: no end
    std::vector<Match3EventData> match3Data;  // none: on all lines
    core::SoftCurrencyType currencyType = core::SoftCurrencyType::Stars;
    engine::Ref<engine::Template> additionalWindow;  // lies on that reward when a level is won

    int Progress = 0;

    void OnInit() override {}
    bool IsLogicAvailable() const override {
        return match3Data.empty() || Match3EventData::HavePlayedLevel(match3Data);
    }
    void CompleteLevel() override;
    void Load(const EventData::SEvent& record) override { Progress = record.progress; }
    void Save(EventData::SEvent& record) const override { record.progress = Progress; }

private:
    static engine::Routine ShowOnLevelComplete(engine::Ref<engine::Template> shown,
                                               std::string anchor);
};

}  // namespace events
