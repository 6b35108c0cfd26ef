#include "rewards/UIRewardPopupWithFlight.h"

#include <utility>

#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"

namespace rewards {

FIELDS(UIRewardPopupWithFlight, delay)

void UIRewardPopupWithFlight::Claim(game::ProductsPack* pack, core::PopupCallback closed,
                                    Queue queue) {
    UIRewardPopupNew::Claim(pack ? ui::Window<UIRewardPopupWithFlight>() : nullptr, pack,
                            std::move(closed), queue);
}

void UIRewardPopupWithFlight::SwitchState(ui::WindowState state) {
    const int change = ++changes;
    UIRewardPopupNew::SwitchState(state);
    if (state == ui::WindowState::Open && !UIRewards().empty()) {
        core::InvokeHelper::Invoke(engine::IfAlive(this, &UIRewardPopupWithFlight::CloseInTime),
                                   change, delay);
    }
}

// Somebody may have closed it sooner, and the next reward has its own time. No routine: that would
// end with a window that is switched off, and nobody else closes this one.
void UIRewardPopupWithFlight::CloseInTime(int change) {
    if (change == changes) {
        ClosePopupAccepted();
    }
}

void UIRewardPopupWithFlight::SendElements() {
    if (auto from = std::exchange(startPosition, std::nullopt)) {
        for (const engine::Ref<game::UIBaseProduct>& view : UIRewards()) {
            view->Object().SetWorldPosition(*from);
        }
    }
    UIRewardPopupNew::SendElements();
}

}  // namespace rewards
