/*
 * Holds windows back until the park has been quiet for a moment. Add puts them in line; EachStep
 * notes when something was last in the way and opens the first in line, one a step, once
 * AreWelcome agrees. Count tells it how many popups have opened and when.
 */
#include "ui/windows/UnaskedWindows.h"

#include <utility>

#include "core/util/Whereabouts.h"
#include "engine/base/Clock.h"
#include "engine/scene/Time.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIPopupWindow.h"

namespace ui {

FIELDS(UnaskedWindows)

void UnaskedWindows::Init() {
    UIMainController::OnWindowOpened.Add(this, &UnaskedWindows::Count);
}

void UnaskedWindows::Add(std::function<void()> open) {
    HasInstance() ? Instance()->waiting.push_back(std::move(open)) : open();
}

bool UnaskedWindows::AreWelcome() {
    constexpr int Enough = 2;
    constexpr int Hour = 3600;
    constexpr double Pause = 1.5;
    const UnaskedWindows* all = Instance();
    // After the second popup the next waits until Hour has passed since the last; leaving the park
    // sets the count back to 0.
    return all && (all->opened < Enough || engine::Clock::Now() > all->lastOpened + Hour) &&
           engine::Time::Now() > all->busyUntil + Pause;
}

void UnaskedWindows::Count(UIBaseWindow& window) {
    if (!window.PreventQueue() && dynamic_cast<UIPopupWindow*>(&window)) {
        ++opened;
        lastOpened = engine::Clock::Now();
    }
}

void UnaskedWindows::EachStep() {
    const bool isInPark = core::Whereabouts::IsInPark();
    if (!isInPark) {
        opened = 0;
    }
    if (!isInPark || UIMainController::isSceneOn() ||
        UIMainController::Instance()->ActiveWindowsCount() != 1) {
        busyUntil = engine::Time::Now();
    }
    if (!waiting.empty() && AreWelcome()) {
        // Taken out before the call, since open() may add another.
        const std::function<void()> open = std::move(waiting.front());
        waiting.pop_front();
        open();
    }
}

}  // namespace ui
