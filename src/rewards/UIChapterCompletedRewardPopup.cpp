#include "rewards/UIChapterCompletedRewardPopup.h"

#include <utility>

#include "analytics/AnalyticsConstants.h"
#include "engine/base/Format.h"
#include "game/GameController.h"
#include "game/products/ProductsConstants.h"
#include "game/products/ProductsPackStorage.h"
#include "rewards/UIChapterRewardProduct.h"

namespace rewards {

FIELDS(UIChapterCompletedRewardPopup, cost, contentImage, title, text)

std::string UIChapterCompletedRewardPopup::PackName() const {
    return engine::Format(game::ProductsConstants::PACK_CHAPTER_N_COMPLETE, chapter);
}

game::ProductsPack* UIChapterCompletedRewardPopup::GiftsPack() const {
    game::ProductsPackStorage* packs = game::GameController::ProductPackStorage();
    return packs ? packs->GetPack<game::ProductsPack>(PackName()) : nullptr;
}

void UIChapterCompletedRewardPopup::OpenWindow() {
    if (IsWindowVisible()) {
        return;
    }
    game::ProductsPack* pack = GiftsPack();
    if (pack && !pack->Products().empty()) {
        game::Product& first = pack->Products().front();
        Show(first);
        gift = game::PendingGrant::Add(
            first, analytics::AnalyticsConstants::GS_PRODUCT_ACTION_RECEIVED_AS_REWARD);
    }
    SetShareButton("Location", chapter);
    UISharedRewardPopup::OpenWindow();
}

static void Say(assets::TMPLocalize& label, const std::string& key) {
    label.SetTextKey(key, "");
    label.UpdateLocalizedText();
}

void UIChapterCompletedRewardPopup::Show(game::Product& gift) const {
    auto* view = dynamic_cast<UIChapterRewardProduct*>(gift.Source()->GetUI());
    const engine::Picture* picture = view ? view->ChapterImage() : nullptr;
    contentImage->picture = picture ? picture->name : "";
    cost->SetText(std::to_string(gift.Count()));
    Say(*title, engine::Format("ChapterCompleted.{0}.Title", chapter));
    Say(*text, engine::Format("ChapterCompleted.{0}.Text", chapter));
}

void UIChapterCompletedRewardPopup::GiveReward() {
    if (auto given = std::exchange(gift, nullptr)) {
        given->Settle();
    }
}

}  // namespace rewards
