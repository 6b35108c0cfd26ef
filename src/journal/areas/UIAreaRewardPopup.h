#pragma once

#include <string>

#include "assets/text/TMPLocalize.h"
#include "core/types/SoftCurrencyType.h"
#include "rewards/UISharedRewardPopup.h"
#include "shop/UICurrencyItem.h"

namespace journal {

// Animals have got their place back: its picture, and what the player gets for it.
class UIAreaRewardPopup : public rewards::UISharedRewardPopup {
    REFLECTED(rewards::UISharedRewardPopup)
    static constexpr const char* File = "AreaRewardPopup";

    engine::Ref<engine::Image> areaImage;
    engine::Ref<assets::TMPLocalize> titleTextElement;
    engine::Ref<shop::UICurrencyItem> currencyItem;

    // Before it is opened.
    void SetData(const std::string& areaID, int value, core::SoftCurrencyType type);

protected:
    void GiveReward() override;

private:
    int rewardValue = 0;
    core::SoftCurrencyType currencyType = core::SoftCurrencyType::Coins;
};

}  // namespace journal
