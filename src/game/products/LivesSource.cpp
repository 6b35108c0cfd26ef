#include "game/products/LivesSource.h"

#include "core/util/UIConstants.h"
#include "game/GameController.h"
#include "ui/windows/UIMainController.h"

namespace game {

FIELDS(LivesSource)

bool LivesSource::CanBeDone() const {
    bool full = GameController::Instance()->IsHeartsLimitReached();
    ui::UIMainController* windows = full ? ui::UIMainController::Instance() : nullptr;
    if (auto* popup = windows ? windows->GetWindow(core::UIConstants::POPUP_LIVES_FULL) : nullptr) {
        popup->OpenWindow();
    }
    return !full;
}

void LivesSource::DoAction(int count) {
    GameController::Instance()->AddHearts(count);
}

int LivesSource::GetProductBalance() const {
    return GameController::Instance()->GetHearts();
}

}  // namespace game
