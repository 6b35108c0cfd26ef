#pragma once

#include "engine/canvas/TextField.h"
#include "engine/motion/ClipPlayer.h"
#include "sdk/desk/BaseSupportHeaderWindow.h"

namespace sdk {

// Above questions and answers: the search, and the way to the player's letters.
class FaqHeaderWindow : public BaseSupportHeaderWindow {
    REFLECTED(BaseSupportHeaderWindow)
    engine::Ref<engine::Button> _ticketsButton;
    engine::Ref<engine::SceneObject> _messagesUnread;  // a badge, while there are any
    engine::Ref<engine::Label> _messagesUnreadCount;
    engine::Ref<engine::TextField> _searcher;
    engine::Ref<engine::Button> _clear;  // empties the search, once something stands there

    engine::Event<>& TicketsClickEvent() { return _ticketsButton->clicked; }
    engine::Event<std::string> SearcherTextChangeEvent;

    void SetMessagesUnread(int count);
    bool IsSearching() const { return !_searcher->Text().empty(); }
    void ClearSearch() { _searcher->SetText(""); }

    void SwitchAnimationState(bool isScrolled);  // makes room for what is found

    void WhenCreated() override;
    void Open() override;

private:
    void SearchAnew();
    void OnSearcherTextChange(std::string text);
};

}  // namespace sdk
