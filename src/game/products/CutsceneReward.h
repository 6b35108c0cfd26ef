#pragma once

#include <functional>
#include <optional>

#include "game/products/BaseReward.h"

namespace game {

// A scene of the story. The amount is its number among those that are sold; one that isn't there
// gives nothing.
class CutsceneReward : public BaseReward {
public:
    struct Scene {
        std::string name;  // also of its view and of the product
        std::function<void(std::function<void()> callback)> start;
    };
    // Whoever sells scenes knows them.
    static inline std::optional<Scene> (*Find)(int id) = nullptr;

    explicit CutsceneReward(int id) : BaseReward(id), reward(Find ? Find(id) : std::nullopt) {}

    void ReceiveReward() override { ReceiveReward(nullptr); }
    void ReceiveReward(std::function<void()> callback) {
        if (reward) {
            reward->start(std::move(callback));
        }
    }
    std::string GetUIPrefabName() const override { return reward ? reward->name : ""; }
    std::pair<int, std::string> GetProduct() const override { return {-1, GetUIPrefabName()}; }
    std::pair<int, int> GetProductBalance() const override { return {-1, -1}; }

private:
    std::optional<Scene> reward;
};

}  // namespace game
