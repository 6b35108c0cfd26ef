#pragma once

#include "game/products/Product.h"
#include "game/products/ShownSource.h"

namespace game {

// A thing that a player has once, as a stall or an avatar. To whoever has it already a present
// brings something of the same worth in its place:
//
//     AvatarSource
//       m_Id avatar_cat, instead 60 products/Coins
class SingleSource : public ShownSource {
    REFLECTED(ShownSource)

    virtual bool IsOwned() const = 0;
    const Product& Instead() const { return instead; }

    int GetProductBalance() const override { return 1; }

private:
    Product instead;
};

}  // namespace game
