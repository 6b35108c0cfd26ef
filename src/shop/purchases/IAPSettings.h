#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/Json.h"
#include "game/products/ProductSource.h"
#include "game/products/ProductsPack.h"
#include "game/products/RewardData.h"
#include "story/graph/QuestObject.h"

namespace shop {

// How the game sells for money, and what the server may name in what it gives.
class IAPSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:IAPSettings";

    // A scene of the story that is sold.
    struct CutsceneReward {
        REFLECTED()
        std::string name;
        int id = 0;
        engine::Ref<story::QuestObject> cutsceneObject;

        // `callback` is called when the scene is over; it may be null.
        void StartCutscene(std::function<void()> callback = nullptr) const;
    };

    int sleepTimeForUpdate = 600;   // after so many seconds away the offers are loaded again
    int maxNotificationsCount = 2;  // of offers, on the main screen
    int hoursBetweenOffers = 0;     // that come by themselves
    std::vector<CutsceneReward> cutsceneRewards;
    engine::Refs<game::ProductSource> productSources;

    using Rewards = std::vector<game::RewardData>;
    std::unique_ptr<game::ProductsPack> GetProductsPack(const Rewards& rewards) const;
    static Rewards GetRewards(game::ProductsPack& pack);    // and back
    const CutsceneReward* GetCutsceneReward(int id) const;  // null when there is none

    // A list of the server: [{"id": "Coins", "amount": 300}].
    static Rewards ReadRewards(const engine::Json& list);

private:
    game::ProductSource* FindSource(const std::string& type) const;
};

}  // namespace shop
