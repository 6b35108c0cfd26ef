#pragma once

#include <functional>
#include <string>
#include <vector>

#include "core/localization/TextKey.h"
#include "core/util/Settings.h"
#include "engine/data/DataAsset.h"
#include "game/products/NestedProductsPackWithLevel.h"
#include "sdk/modules/CoreServer.h"

namespace events {

// Friends who have come because the player invited them, and the gifts for the levels that they
// win. The gifts of each friend are taken in their order.
class ReferralsController : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:ReferralsController";
    static ReferralsController& Instance() { return core::Settings::Get<ReferralsController>(); }

    game::NestedProductsPackWithLevel productPack;  // by the levels that a friend has won
    std::string imageLink;                          // of the link that is shared
    core::TextKey titleKey;
    core::TextKey descriptionKey;
    core::TextKey bodyKey;
    core::SheetName shareSheetTitle = {"Events"};

    bool IsNewRewardAvalable = false;
    engine::Event<bool> OnReferralsNotificationReceived;  // whether one waits, after each list

    void Init();  // also when somebody else plays from now on
    void ShareLink(const std::function<void(bool)>& callback);

    // Null: the server doesn't answer.
    using Friends = std::vector<sdk::User>;
    void LoadReferralsRequest(const std::function<void(const Friends*)>& callback);

    bool IsRewardReceived(const sdk::User& user, int packIndex);
    bool IsAvalableGetReward(const sdk::User& user, int packIndex);
    // Marks it as received. The server hears of it with the next list.
    void TakeReward(sdk::User& user, int packIndex);
    game::ProductsPackWithLevel& Reward(int packIndex) {
        return productPack.ChildPacks().at(packIndex);
    }
    int LastLevel() { return productPack.ChildPacks().back().Level(); }

private:
    void ReferrerReceiver(const std::string& referrerId);
    Friends ReadFriends(const engine::Json& list);
    void TellTaken(const sdk::User& user);
    void UpdateReferralNotification(const Friends& friends);
};

}  // namespace events
