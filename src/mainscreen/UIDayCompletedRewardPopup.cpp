#include "mainscreen/UIDayCompletedRewardPopup.h"

#include "engine/base/Format.h"
#include "game/products/ProductsConstants.h"

namespace mainscreen {

FIELDS(UIDayCompletedRewardPopup)

std::string UIDayCompletedRewardPopup::PackName(const story::Day& day) {
    return engine::Format(game::ProductsConstants::PACK_DAY_N_COMPLETE, day.ParentChapter->Id,
                          day.Number);
}

}  // namespace mainscreen
