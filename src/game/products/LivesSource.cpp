#include "game/products/LivesSource.h"

#include <algorithm>

#include "core/util/UIConstants.h"
#include "game/Lives.h"
#include "ui/windows/UIMainController.h"

namespace game {

FIELDS(LivesSource)

bool LivesSource::CanBeDone() const {
    return !Lives::Instance()->IsHeartsLimitReached();
}

void LivesSource::TellWhyNot() const {
    if (auto* popup = ui::UIMainController::FindWindow(core::UIConstants::POPUP_LIVES_FULL)) {
        popup->OpenWindow();
    }
}

void LivesSource::DoAction(int count) {
    Lives& lives = *Lives::Instance();
    const int room = std::max(lives.MaxHearts() - lives.GetHearts(), 0);
    lives.AddHearts(count);
    if (count > room) {
        OnLeftOver(count - room);
    }
}

int LivesSource::GetProductBalance() const {
    return Lives::Instance()->GetHearts();
}

}  // namespace game
