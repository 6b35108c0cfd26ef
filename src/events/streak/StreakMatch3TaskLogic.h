#pragma once

#include "events/parts/CoreTaskLogicEventPart.h"
#include "match3/events/LeftBehind.h"
#include "ui/windows/WindowName.h"

namespace events {

class StreakEventItem;

// Brings into each level what a StreakEventItem has for it, and begins afresh after a lost one.
class StreakMatch3TaskLogic : public CoreTaskLogicEventPart,
                              public match3::ITryAgainHandler,
                              public match3::ILeftBehindHandler,
                              public match3::ILooseLevelEventHandler {
    REFLECTED(CoreTaskLogicEventPart)

    float delayBeforeReward = 0;  // seconds after its window is there
    float delayBeforeClose = 1;
    ui::WindowName streakPointPopup = "Point3Popup";         // warns whoever leaves the level
    ui::WindowName streakMatch3Popup = "StreakMatch3Popup";  // shows what comes into the level

    StreakMatch3TaskLogic();

    void OnInit() override;
    bool IsLogicAvailable() const override;
    void StartLevel() override;
    engine::Routine SetExtraBoosters() override { return BringReward(this); }
    void SendRewardsBeforeConvert(std::vector<settings::LevelReward>& rewards) override;

    bool CanShow() const override;
    void Exit(std::function<void()> tryAgain, std::function<void()> leave) override;
    void TellLeftBehind(std::vector<match3::LeftBehind>& all) const override;
    void LooseLevel() override;

    void UseReward();

protected:
    virtual int StepAfterLoss(int /*step*/) const { return 0; }

private:
    static engine::Routine BringReward(engine::Ref<StreakMatch3TaskLogic> self);

    engine::Ref<StreakEventItem> streak;
};

}  // namespace events
