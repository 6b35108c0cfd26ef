/*
 * Feeds a countdown and a stepped progress display. The timer view asks this component for the
 * time left, which is worked out anew from one stored end, so nothing has to tick here.
 */
#include "core/util/DateTimeUtils.h"
#include "ui/spare/UITimerView.h"
#include "ui/widgets/UIProgress.h"

namespace tools {

// Seven steps, and some minutes for them from the moment it opens.
class ExampleSeason : public engine::Component, public ui::ITimeDataProvider {
    REFLECTED(engine::Component)
    engine::Ref<ui::UIProgress> steps;
    engine::Ref<ui::UITimerView> timer;
    int minutes = 60;

    // Goes from 0 to 7 and then starts again: the ninth call shows the same as the first.
    void ShowNext() { steps->ShowAt(8, step++ % 8); }

    void WhenStarted() override {
        // Set before the timer gets its provider: with end still 0, Left() would be negative and
        // the timer would count as off.
        end = core::DateTimeUtils::GetCurrentTime() + minutes * 60;
        timer->SetDataProvider(this);
        ShowNext();
    }

    void EndTime() override {}
    bool IsTimerOff() const override { return Left() <= 0; }
    std::string GetFormatTime() const override {
        return core::DateTimeUtils::GetFormattedString("{0:D2}:{1:D2}:{2:D2}", Left());
    }

private:
    std::int64_t Left() const { return end - core::DateTimeUtils::GetCurrentTime(); }

    std::int64_t end = 0;
    int step = 0;
};

FIELDS(ExampleSeason, steps, timer, minutes)
METHODS(ExampleSeason, ShowNext)

}  // namespace tools
