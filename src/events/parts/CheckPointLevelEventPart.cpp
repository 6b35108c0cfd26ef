#include <ranges>

#include "core/localization/Language.h"
#include "engine/base/Log.h"
#include "events/CompositeEventItem.h"
#include "events/parts/CoreTaskLogicEventPart.h"
#include "events/parts/LevelEventPart.h"
#include "events/parts/Match3EventData.h"
#include "events/windows/UICollectPointPopup.h"
#include "game/LevelLines.h"
#include "game/Place.h"
#include "levelscreen/tasks/StandardTaskLogic.h"
#include "match3/events/LeftBehind.h"
#include "ui/windows/WindowName.h"

namespace events {

// Whoever loses a level of this line goes back to the last check point before it.
class CheckPointLevelEventPart : public LevelEventPart {
    REFLECTED(LevelEventPart)

    std::vector<int> checkPoints;  // levels, in their order

    // No: that is where the player stands, or he is before the first of them.
    bool TryReturnToCheckPoint() {
        const int to = CheckPoint();
        const bool falls = to < Level();
        Level() = to;
        return falls;
    }
    bool WouldFall() const { return CheckPoint() < Level(); }

    // The game may have been closed in the middle of a level.
    void Load(const EventData::SEvent& record) override {
        LevelEventPart::Load(record);
        if (Match3EventData::CountInterruptedLevel({{match3Data.type, match3Data.key}})) {
            TryReturnToCheckPoint();
        }
    }

private:
    int& Level() const {
        return game::LevelLines::Instance()->GetMatch3Data(match3Data.key, match3Data.type).level;
    }
    int CheckPoint() const {
        const int level = Level();
        for (int point : checkPoints | std::views::reverse) {
            if (point <= level) {
                return point;
            }
        }
        return level;
    }
};

// Has levels lost for it, and warns whoever is about to give one up.
class CheckPointMatch3Logic : public CoreTaskLogicEventPart,
                              public match3::ITryAgainHandler,
                              public match3::ILeftBehindHandler,
                              public match3::ILooseLevelEventHandler {
    REFLECTED(CoreTaskLogicEventPart)

    ui::WindowName POPUP_CHECKPOINT = "Point3Popup";

    CheckPointMatch3Logic() {
        constexpr int AboveStreaks = 50;
        SetPrior(levelscreen::StandardTaskLogic::MAX_PRIOR + AboveStreaks);
    }

    void OnInit() override {
        levels = EventItem->GetPart<CheckPointLevelEventPart>();
        if (!levels) {
            engine::Log::Error("Need LevelEventPart");
        }
    }
    bool IsLogicAvailable() const override {
        return levels && Match3EventData::HavePlayedLevel(
                             {{levels->match3Data.type, levels->match3Data.key}});
    }
    bool CanShow() const override { return levels->WouldFall(); }
    void Exit(std::function<void()> tryAgain, std::function<void()> /*leave*/) override {
        UICollectPointPopup::Ask(POPUP_CHECKPOINT, *EventItem, std::move(tryAgain));
    }
    void TellLeftBehind(std::vector<match3::LeftBehind>& all) const override {
        if (CanShow()) {
            all.push_back(
                {EventItem->Picture(), core::Language::Get(EventItem->id + ".Leave", "Events")});
        }
    }
    // Whoever tries again does so from there.
    void LooseLevel() override {
        if (levels->TryReturnToCheckPoint()) {
            const settings::AdditionalMatch3Data& line = levels->match3Data;
            game::Place::SetLevel(game::LevelLines::Instance()->Next(line.type, line.key));
        }
    }

private:
    engine::Ref<CheckPointLevelEventPart> levels;
};

FIELDS(CheckPointLevelEventPart, checkPoints)
FIELDS(CheckPointMatch3Logic, POPUP_CHECKPOINT)

}  // namespace events
