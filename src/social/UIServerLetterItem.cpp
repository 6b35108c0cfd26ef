#include "social/UIRequestItem.h"

namespace social {

// A letter. Once it was read it is gone; where the server doesn't hear of that it comes again.
class UIServerLetterItem : public UIRequestItem {
    REFLECTED(UIRequestItem)

    void OnOriginSet() override { OnLanguageSwitch(); }
    void OnLanguageSwitch() override;
    void OnButtonClick() override;
};

FIELDS(UIServerLetterItem)

void UIServerLetterItem::OnLanguageSwitch() {
    if (Origin()) {
        const auto& letter = dynamic_cast<ServerLetterInfo&>(*Origin());
        ShowSender(letter.gift);
        OperationTextElement->SetText(letter.Text());
    }
}

void UIServerLetterItem::OnButtonClick() {
    auto& letter = dynamic_cast<ServerLetterInfo&>(*Origin());
    letter.Accept([](bool) {});
    letter.Remove();
}

}  // namespace social
