#pragma once

#include <string>

#include "core/localization/Language.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "social/RequestInfo.h"
#include "ui/toolkit/UIObject.h"

namespace social {

// A line of the inbox, with a button that takes what it shows. It goes when that is gone.
class UIRequestItem : public ui::UIObject<RequestInfo>, public core::ILocalize {
    REFLECTED(ui::UIObject<RequestInfo>)

    engine::Ref<engine::Image> iconImage;
    engine::Ref<engine::Label> NameTextElement;       // who has sent it, or what it is
    engine::Ref<engine::Label> OperationTextElement;  // and what of it
    engine::Ref<engine::Label> aboutText;  // what the friends' network says of the sender

    virtual void OnButtonClick() = 0;

protected:
    static std::string NameOf(const game::Product& product);  // "2 lives"
    void ShowSender(const GiftsResponseData& gift);
};

}  // namespace social
