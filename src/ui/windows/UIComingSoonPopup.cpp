#include "ui/windows/UIComingSoonPopup.h"

#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "engine/data/FieldText.h"
#include "ui/windows/UIMainController.h"

namespace ui {

FIELDS(UIComingSoonPopup, timeToClose, _textElement, _textSheetTitle, _boosterTextKey,
       _comingSoonTextKey, _journalTabTextKey)

UIComingSoonPopup& UIComingSoonPopup::SetData(const std::string& text) {
    _textElement->SetText(text);
    return *this;
}

UIComingSoonPopup& UIComingSoonPopup::ShowText(const std::string& key) {
    return SetData(core::Language::Get(key, _textSheetTitle));
}

UIComingSoonPopup& UIComingSoonPopup::SetData(core::BoosterType booster) {
    return ShowText(engine::Format(_boosterTextKey, engine::NameOf(booster)));
}

UIComingSoonPopup& UIComingSoonPopup::SetDataComingSoon() {
    return ShowText(_comingSoonTextKey);
}

UIComingSoonPopup& UIComingSoonPopup::SetDataJournalTab(const std::string& tabName) {
    return ShowText(engine::Format(_journalTabTextKey, tabName));
}

void UIComingSoonPopup::OpenWindow() {
    UIBaseWindow::OpenWindow();
    closing.Stop();  // that was for the note before
    closing = CloseInTime().Start();
}

engine::Routine UIComingSoonPopup::CloseInTime() {
    co_await engine::Seconds(timeToClose);
    CloseWindow();
}

}  // namespace ui
