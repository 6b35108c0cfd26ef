#include "events/streak/StreakMatch3TaskLogic.h"

#include <algorithm>

#include "analytics/AnalyticsConstants.h"
#include "core/localization/Language.h"
#include "core/util/InvokeHelper.h"
#include "events/streak/StreakEventItem.h"
#include "events/windows/UICollectPointPopup.h"
#include "levelscreen/tasks/StandardTaskLogic.h"
#include "match3/levels/statistics/Match3AnalyiticsController.h"
#include "ui/windows/UIMainController.h"

namespace events {

FIELDS(StreakMatch3TaskLogic, delayBeforeReward, delayBeforeClose, streakPointPopup,
       streakMatch3Popup)

StreakMatch3TaskLogic::StreakMatch3TaskLogic() {
    constexpr int AboveDice = 40;
    SetPrior(levelscreen::StandardTaskLogic::MAX_PRIOR + AboveDice);
}

void StreakMatch3TaskLogic::OnInit() {
    streak = dynamic_cast<StreakEventItem*>(EventItem.Get());
}

bool StreakMatch3TaskLogic::IsLogicAvailable() const {
    return streak && streak->IsActive();
}

void StreakMatch3TaskLogic::StartLevel() {
    CoreTaskLogicEventPart::StartLevel();
    if (auto* statistics = match3::Match3AnalyiticsController::Instance()) {
        statistics->trackData.streakStep = streak->CurrentLevel();
    }
}

// --- what it brings

// The level goes on while the window still passes.
engine::Routine StreakMatch3TaskLogic::BringReward(engine::Ref<StreakMatch3TaskLogic> self) {
    if (self->streak->CurrentLevel() == 0) {
        co_return;
    }
    engine::Ref<UIEventWindow> window =
        ui::UIMainController::FindWindow<UIEventWindow>(self->streakMatch3Popup);
    if (window) {
        window->Init(*self->streak);
        window->OpenWindow();
        co_await engine::While(
            [window] { return window && window->CurrentState == ui::WindowState::OpenAnimation; });
    }
    co_await engine::Seconds(self->delayBeforeReward);
    if (!self) {
        co_return;
    }
    self->UseReward();
    core::InvokeHelper::Invoke(
        [window] {
            if (window) {
                window->CloseWindow();
            }
        },
        self->delayBeforeClose);
}

void StreakMatch3TaskLogic::UseReward() {
    if (game::ProductsPackWithLevel* pack = streak->GetReward()) {
        pack->Use();
        pack->Track(analytics::AnalyticsConstants::GS_PRODUCT_ACTION_RECEIVED_AS_REWARD);
    }
}

// --- how the level ends

void StreakMatch3TaskLogic::SendRewardsBeforeConvert(std::vector<settings::LevelReward>& rewards) {
    CoreTaskLogicEventPart::SendRewardsBeforeConvert(rewards);
    streak->StepUp();
}

bool StreakMatch3TaskLogic::CanShow() const {
    return streak->CurrentLevel() > 0;
}

void StreakMatch3TaskLogic::Exit(std::function<void()> tryAgain, std::function<void()> /*leave*/) {
    UICollectPointPopup::Ask(streakPointPopup, *streak, std::move(tryAgain));
}

void StreakMatch3TaskLogic::TellLeftBehind(std::vector<match3::LeftBehind>& all) const {
    if (CanShow()) {
        all.push_back({streak->PictureOf(streak->CurrentLevel()),
                       core::Language::Get(streak->id + ".Leave", "Events")});
    }
}

void StreakMatch3TaskLogic::LooseLevel() {
    streak->SetCurrentLevel(StepAfterLoss(streak->CurrentLevel()));
}

// It throws the player back by one step alone.
class PinataPartyMatch3TaskLogic : public StreakMatch3TaskLogic {
    REFLECTED(StreakMatch3TaskLogic)

protected:
    int StepAfterLoss(int step) const override { return std::max(step - 1, 0); }
};

FIELDS(PinataPartyMatch3TaskLogic)

}  // namespace events
