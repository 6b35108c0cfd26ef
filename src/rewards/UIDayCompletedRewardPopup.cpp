#include "rewards/UIDayCompletedRewardPopup.h"

#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "game/products/ProductsConstants.h"

namespace rewards {

FIELDS(UIDayCompletedRewardPopup, line)

std::string UIDayCompletedRewardPopup::PackName(const story::Day& day) {
    return engine::Format(game::ProductsConstants::PACK_DAY_N_COMPLETE, day.ParentChapter->Id,
                          day.Number);
}

void UIDayCompletedRewardPopup::TellOf(const story::Day& day) {
    const std::string own =
        engine::Format("DayCompleted.{0}Day{1}.Text", day.ParentChapter->Id, day.Number);
    line->SetTextKey(core::Language::Has(own) ? own : "DayCompleted.Text", "");
    line->UpdateLocalizedText();
}

}  // namespace rewards
