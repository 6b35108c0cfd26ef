#include "social/UIRequestItem.h"

#include "account/FacebookActions.h"
#include "assets/text/LocalizationUtils.h"
#include "engine/base/Format.h"
#include "social/profile/ShowFace.h"
#include "ui/toolkit/IfThere.h"

namespace social {

FIELDS(UIRequestItem, iconImage, NameTextElement, OperationTextElement, aboutText)
METHODS(UIRequestItem, OnButtonClick)

std::string UIRequestItem::NameOf(const game::Product& product) {
    return engine::Format(assets::LocalizationUtils::GetPluralized("Gift." + product.Source()->Id(),
                                                                   "Match3", product.Count()),
                          product.Count());
}

void UIRequestItem::ShowSender(const GiftsResponseData& gift) {
    NameTextElement->SetText(NameOrSomebody(gift.name));
    ShowFace(*iconImage, gift.aid, gift.fbid);
    const auto* known = account::FacebookActions::GetUserDataById(gift.fbid);
    ui::SetTextIfThere(aboutText, known ? known->About : "");
    ui::SetActiveIfThere(aboutText ? &aboutText->Object() : nullptr,
                         known && !known->About.empty());
}

}  // namespace social
