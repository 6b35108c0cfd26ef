#pragma once

#include <cstdint>
#include <string>

#include "ui/windows/UIPopupWindow.h"

namespace mainscreen {

// Asks the player to rate the game. Whoever says no is left alone for some days, whoever says yes
// for good.
class UIRateUsPopup : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)
    static constexpr const char* File = "RateUsPopup";

    // Before it is opened: who asks, as statistics call it, and for how long a no counts.
    void SetScreenSource(std::string source, bool byItself, double daysAfterDislike);

    void OpenWindow() override;
    void RateUsAction();
    void CancelRatePopup();
    using UIPopupWindow::CloseWindow;
    void CloseWindow() override;

    // The save has its dates by the device's own clock, in tenths of a microsecond since the
    // year 1.
    static constexpr std::int64_t Hour = 36'000'000'000;
    static std::int64_t Now();

private:
    enum class Answer { Declined, Rated, Closed };  // statistics have the numbers
    void SendAnalyticsData() const;

    std::string screenSource;
    bool isAuto = false;
    double _waitingDaysAfterUserDislike = 5;
    Answer answer = Answer::Closed;
};

}  // namespace mainscreen
