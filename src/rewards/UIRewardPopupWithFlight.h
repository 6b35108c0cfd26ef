#pragma once

#include <optional>

#include "rewards/UIRewardPopupNew.h"

namespace rewards {

// Shows a reward for a moment and lets it fly by itself: for small ones, in the middle of something
// else. It is asked like the other.
class UIRewardPopupWithFlight : public UIRewardPopupNew {
    REFLECTED(UIRewardPopupNew)
    static constexpr const char* File = "RewardPopupWithFlight";

    float delay = 0;                            // seconds, in which it is only seen
    std::optional<engine::Vec3> startPosition;  // from where the next one flies

    static void Claim(game::ProductsPack* pack, core::PopupCallback closed = nullptr,
                      Queue queue = Queue::No);

    void SwitchState(ui::WindowState state) override;

protected:
    void SendElements() override;

private:
    void CloseInTime(int change);

    int changes = 0;  // of its state
};

}  // namespace rewards
