#include "events/dice/MoveLogic.h"

#include <algorithm>

#include "core/util/RandFuncs.h"

namespace events {

using Cells = std::vector<Reachable>;

static Cells Only(Cells cells, bool withGift) {
    std::erase_if(cells, [=](const Reachable& cell) { return (cell.gift != nullptr) != withGift; });
    return cells;
}

// Two gifts together are rarer, by how much depends on the stake. It is an exclusive or, no power:
// 10 for the lowest, 14 for five times as much.
static float WeightOf(CellData& gift, int bet) {
    const int rarer = std::max(bet - 1, 0) ^ 10;
    const bool isJackpot = gift.productsPack.Products().size() > 1;
    return isJackpot && rarer > 0 ? gift.weight / static_cast<float>(rarer) : gift.weight;
}

int MoveLogic::Select(const Cells& cells, int bet) const {
    engine::Random& chance = engine::Random::Rules();
    const Cells gifts = Only(cells, true);
    const Cells post = Only(cells, false);
    if (gifts.empty() ||
        (!post.empty() &&
         chance.Range(0.f, WithRewardWeight + WithoutRewardWeight) > WithRewardWeight)) {
        return chance.Pick(post).moves;
    }
    std::vector<float> weights;
    for (const Reachable& cell : gifts) {
        weights.push_back(WeightOf(*cell.gift, bet));
    }
    return gifts[core::RandFuncs::Sample(chance, weights)].moves;
}

int FUEMoveLogic::Select(const Cells& cells, int) const {
    const Cells gifts = Only(cells, true);
    return engine::Random::Rules().Pick(gifts.empty() ? cells : gifts).moves;
}

}  // namespace events
