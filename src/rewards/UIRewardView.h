#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "game/products/ProductsPack.h"
#include "park/shop/Status.h"
#include "rewards/UITooltipProduct.h"

namespace rewards {

// A day in a calendar of gifts: what it brings, and whether the player has it.
class UIRewardView : public engine::Component {
    REFLECTED(engine::Component)

    engine::Refs<engine::Label> dayTexts;
    engine::Ref<engine::SceneObject> baseDayText;  // on all but main days
    engine::Ref<engine::SceneObject> rewardRoot;   // where a tooltip points

    engine::Ref<engine::SceneObject> lockObject;
    engine::Ref<engine::SceneObject> completedObject;
    engine::Ref<engine::SceneObject> getRewardButtonObject;

    engine::Ref<UITooltipProduct> productPrefab;  // a single gift is shown as it is
    engine::Ref<engine::SceneObject> giftObject;  // several lie in one of these pictures,
    engine::Ref<engine::Image> giftImage;         // by the day's number
    engine::Ref<engine::Image> giftPanel;
    std::vector<engine::PictureName> giftSprites;
    std::vector<engine::PictureName> giftPanelSprites;

    engine::Refs<engine::SceneObject> glowElements;        // of a main day with a single gift,
    engine::Refs<engine::SceneObject> rewardGlowElements;  // and with several

    // `taken` is called once, before the player sees what he gets.
    virtual void SetData(const std::string& dayText, game::ProductsPack& pack, park::Status status,
                         int rewardNumber, bool isMainDay, std::function<void()> taken);
    virtual void ShowTooltip();
    virtual void GetRewards();

protected:
    virtual void SetRewards(bool isMainDay);
    virtual void SetSingleReward(bool isMainDay);
    virtual void OnGetRewards();

private:
    void ShowStatus(park::Status now);
    void ShowPanel();

    engine::Ref<game::ProductsPack> rewards;
    game::Product only;  // the single gift, as it really comes
    park::Status status = park::Status::locked;
    int _rewardNumber = 0;
    std::function<void()> callback;
};

}  // namespace rewards
