#pragma once

#include "rewards/UIRewardPopupNew.h"

namespace events {

// The stamps that are left go, and become something else.
class DiceChangeTicketsPopup : public rewards::UIRewardPopupNew {
    REFLECTED(rewards::UIRewardPopupNew)
    static constexpr const char* File = "DiceChangeTicketsPopup";

    engine::Ref<engine::Label> _ticketsText;
    int tickets = 0;  // before it is opened

    void OpenWindow() override;
};

}  // namespace events
