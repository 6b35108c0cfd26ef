#include "shop/LivesCounter.h"

#include <string>

#include "core/util/DateTimeUtils.h"

namespace shop {

using game::GameController;

void LivesCounter::Show(const GameController& game, bool infiniteLives) const {
    infinite->SetActive(infiniteLives);
    count->Object().SetActive(!infiniteLives);
    if (infiniteLives) {
        full->Object().SetActive(false);
        time->Object().SetActive(true);
        ShowTime(&GameController::GetInfinityLivesTimeLeft);
    } else {
        ShowHearts(game);
    }
}

void LivesCounter::ShowHearts(const GameController& game) const {
    count->SetText(std::to_string(game.GetHearts()));
    bool isFull = game.IsHeartsLimitReached();
    full->Object().SetActive(isFull);
    time->Object().SetActive(!isFull);
    if (isFull) {
        updater->StopUpdater();
    } else {
        ShowTime(&GameController::GetHeartRecoveryTimeLeft);
    }
}

void LivesCounter::ShowTime(std::int64_t (GameController::*left)() const) const {
    constexpr float Period = 1;
    updater->StartUpdater(
        [text = time, left] {
            GameController* game = GameController::Instance();
            if (text && game) {
                text->SetText(core::DateTimeUtils::GetClockText((game->*left)()));
            }
        },
        Period);
}

}  // namespace shop
