#pragma once

#include <memory>
#include <string>
#include <utility>

#include "engine/data/Xml.h"
#include "game/products/RewardType.h"

namespace game {

// So much of one thing, given to the player directly.
class BaseReward {
public:
    explicit BaseReward(int amount = 0) : _amount(amount) {}
    virtual ~BaseReward() = default;

    // Coins for a type that has no reward of its own.
    static std::unique_ptr<BaseReward> CreateRewardByType(RewardType type, int amount);

    int GetAmount() const { return _amount; }

    virtual void ReceiveReward() = 0;

    // What shows it, and the number beside that.
    virtual std::string GetUIPrefabName() const = 0;
    virtual std::string GetUIPrefabNameSpecialOffers() const { return GetUIPrefabName(); }
    virtual std::string GetUIText() const { return _amount > 1 ? std::to_string(_amount) : ""; }

    virtual bool ReadAdditionalParamsFromXml(const engine::Xml&) { return true; }
    virtual bool IsReceivableFromDCh() const { return true; }

    // For the statistics: number and name of the product, and how much of it the player has.
    virtual std::pair<int, std::string> GetProduct() const = 0;
    virtual std::pair<int, int> GetProductBalance() const = 0;

private:
    int _amount;
};

}  // namespace game
