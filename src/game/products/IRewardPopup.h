#pragma once

#include <string>
#include <vector>

#include "core/types/PopupCallbackParameters.h"
#include "game/products/Product.h"

namespace game {

// A window that shows the player what they get, and then gives it. Found by its name:
// UIMainController::FindWindow<IRewardPopup>(rewardPopupName).
class IRewardPopup {
public:
    virtual ~IRewardPopup() = default;

    // As soon as no other window is open. From this call on the player has it with the next save.
    virtual void Reward(std::vector<Product> products, const std::string& said,
                        core::PopupCallback closed) = 0;
};

}  // namespace game
