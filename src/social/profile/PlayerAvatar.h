#pragma once

#include "social/profile/UIAvatar.h"

namespace social {

// The player's own picture. It follows what they choose, wherever it is shown.
class PlayerAvatar : public UIAvatar {
    REFLECTED(UIAvatar)

    static int ChosenId();
    static void Show(int id, UIAvatar& view);

    void WhenCreated() override;
    void WhenEnabled() override { ShowChosen(); }

private:
    void ShowChosen() { Show(ChosenId(), *this); }
};

}  // namespace social
