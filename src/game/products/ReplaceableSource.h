#pragma once

#include "game/products/Product.h"
#include "game/products/ShownSource.h"

namespace game {

// Something that may be of no use to a player, as an avatar that they have already. To them a
// present brings something of the same worth in its place:
//
//     AvatarSource
//       m_Id avatar_cat, instead 60 products/Coins
class ReplaceableSource : public ShownSource {
    REFLECTED(ShownSource)

    virtual bool IsOfUse() const = 0;
    const Product& Instead() const { return instead; }

private:
    Product instead;
};

}  // namespace game
