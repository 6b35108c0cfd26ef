#include <algorithm>

#include "analytics/AnalyticsWords.h"
#include "game/GameController.h"
#include "game/LevelLines.h"
#include "game/save/ProgressData.h"
#include "mainscreen/UIRateUsPopup.h"
#include "mainscreen/tooltips/TooltipData.h"
#include "story/quests/QuestSystem.h"
#include "ui/windows/UIMainController.h"

namespace mainscreen {

using game::GameController;

// Asks for a rating: whoever is beyond its level, has just done well, and wasn't asked lately.
class TooltipRateApp : public TooltipData {
    REFLECTED(TooltipData)

    int _sessionAttemptsBeforeShowTooltip = 10;  // at each tenth level since the start
    int _questCountToShowTooltip = 5;            // and at each fifth quest
    int _hoursToShow = 24;
    int _daysToShowAfterDislike = 5;

    bool IsReady() const override {
        const game::ProgressData& player = GameController::GetProgress();
        return IsWanted() && player.Match3Level > levelInfo.match3Level &&
               (IsTurnOfQuests() || IsTurnOfLevels(player));
    }
    bool IsWanted() const override {
        const game::ProgressData& player = GameController::GetProgress();
        return !player.AppIsRated && IsTime(player);
    }

    void Show() override {
        if (auto* popup = ui::Window<UIRateUsPopup>()) {
            popup->SetScreenSource(analytics::AnalyticsWords::RATE_US_SCREEN_SOURCE, true,
                                   _daysToShowAfterDislike);
            popup->OpenWindowInQueue();
        }
    }

private:
    // Once somebody has said no, that date alone counts.
    bool IsTime(const game::ProgressData& player) const {
        const std::int64_t last = player.LastRateAppShowDate;
        const std::int64_t next = player.NextRateAppShowDate;
        return UIRateUsPopup::Now() > (next ? next : last + _hoursToShow * UIRateUsPopup::Hour);
    }

    static bool IsTurn(std::int64_t count, int each) {
        return count > 0 && each > 0 && count % each == 0;
    }

    bool IsTurnOfQuests() const {
        auto* story = story::QuestSystem::Instance();
        return story && IsTurn(std::ranges::count_if(story->AllQuests(), &story::Quest::IsComplete),
                               _questCountToShowTooltip);
    }

    bool IsTurnOfLevels(const game::ProgressData& player) const {
        return player.LosingStreak == 0 && IsTurn(game::LevelLines::Instance()->sessionAttempts,
                                                  _sessionAttemptsBeforeShowTooltip);
    }
};

FIELDS(TooltipRateApp, _sessionAttemptsBeforeShowTooltip, _questCountToShowTooltip, _hoursToShow,
       _daysToShowAfterDislike)

}  // namespace mainscreen
