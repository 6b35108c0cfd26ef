#include "sdk/desk/FaqHeaderWindow.h"

#include <string>

#include "sdk/desk/ScrollPose.h"

namespace sdk {

FIELDS(FaqHeaderWindow, FIELD_AS(_ticketsButton, "letters"), FIELD_AS(_messagesUnread, "badge"),
       FIELD_AS(_messagesUnreadCount, "count"), FIELD_AS(_searcher, "search"),
       FIELD_AS(_clear, "clear"))

void FaqHeaderWindow::WhenCreated() {
    _searcher->changed.Add(this, &FaqHeaderWindow::OnSearcherTextChange);
    _clear->clicked.Add(this, &FaqHeaderWindow::SearchAnew);
}

void FaqHeaderWindow::Open() {
    ScrollPose(*this).Reset();
    BaseSupportHeaderWindow::Open();
    ClearSearch();
}

void FaqHeaderWindow::SwitchAnimationState(bool isScrolled) {
    ScrollPose(*this).Play(isScrolled);
}

void FaqHeaderWindow::SearchAnew() {
    ClearSearch();
    _searcher->SetFocused(true);
}

void FaqHeaderWindow::SetMessagesUnread(int count) {
    _messagesUnread->SetActive(count > 0);
    _messagesUnreadCount->SetText(std::to_string(count));
}

void FaqHeaderWindow::OnSearcherTextChange(std::string text) {
    _clear->Object().SetActive(!text.empty());
    SearcherTextChangeEvent(text);
}

}  // namespace sdk
