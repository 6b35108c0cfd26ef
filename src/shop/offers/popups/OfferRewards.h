#pragma once

#include "shop/offers/SpecialOfferSO.h"
#include "ui/toolkit/UIElementPlacement.h"

namespace shop {

// Shows what an offer gives. The template says which views: for "Offer{0}" coins look like
// RewardPrefabs/OfferCoins, and like everywhere else when there is no such file.
struct OfferRewards {
    // Each at a place of its own, the first product at the first one.
    static void Place(game::ProductsPack& pack, const SpecialOfferSO& look,
                      ui::UIElementPlacement& places);

    // Side by side in place of all that lies there. Coins are left out: they have a number of
    // their own.
    enum class Between { Nothing, Plus };
    static void Line(game::ProductsPack& pack, const SpecialOfferSO& look,
                     engine::SceneObject& line, Between between);
};

}  // namespace shop
