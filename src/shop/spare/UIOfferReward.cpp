#include "core/localization/Language.h"
#include "core/localization/TextKey.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "shop/offers/popups/UICombinedSpecialOfferPopup.h"

namespace shop {

// One of the things that come on top of all packs of an offer, in words: "120 minutes".
class UIOfferReward : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> _rewardTime;
    std::string _rewardType;  // the product's name
    int koeff = 1;            // so many of it make one
    core::TextKey _textKey;
    core::SheetName _textSheetTitle;

    void WhenCreated() override {
        if (auto* popup = Object().FindAbove<UICombinedSpecialOfferPopup>()) {
            popup->progressEvent.Add(this, &UIOfferReward::GetRewardInfo);
        }
    }

    void GetRewardInfo(CombinedSpecialOffer& offer) {
        for (const game::Product& product : offer.ProductsPack().Products()) {
            if (engine::Lower(product.Source()->ProductName()) == engine::Lower(_rewardType)) {
                _rewardTime->SetText(engine::Format(core::Language::Get(_textKey, _textSheetTitle),
                                                    product.Count() / koeff));
                return;
            }
        }
    }
};

FIELDS(UIOfferReward, _rewardTime, _rewardType, koeff, _textKey, _textSheetTitle)

}  // namespace shop
