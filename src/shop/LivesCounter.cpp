#include "shop/LivesCounter.h"

#include <string>

#include "core/util/DateTimeUtils.h"

namespace shop {

using game::Lives;

void LivesCounter::Show(const Lives& lives, bool infiniteLives) const {
    infinite->SetActive(infiniteLives);
    count->Object().SetActive(!infiniteLives);
    if (infiniteLives) {
        full->Object().SetActive(false);
        time->Object().SetActive(true);
        ShowTime(&Lives::GetInfinityLivesTimeLeft);
    } else {
        ShowHearts(lives);
    }
}

void LivesCounter::ShowHearts(const Lives& lives) const {
    count->SetText(std::to_string(lives.GetHearts()));
    bool isFull = lives.IsHeartsLimitReached();
    full->Object().SetActive(isFull);
    time->Object().SetActive(!isFull);
    if (isFull) {
        updater->StopUpdater();
    } else {
        ShowTime(&Lives::GetHeartRecoveryTimeLeft);
    }
}

void LivesCounter::ShowTime(std::int64_t (Lives::*left)() const) const {
    constexpr float Period = 1;
    updater->StartUpdater(
        [text = time, left] {
            Lives* lives = Lives::Instance();
            if (text && lives) {
                text->SetText(core::DateTimeUtils::GetClockText((lives->*left)()));
            }
        },
        Period);
}

}  // namespace shop
