#include "sdk/desk/BaseFaqListWindow.h"

#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "sdk/desk/DeskText.h"
#include "sdk/desk/ScrollPose.h"

namespace sdk {

FIELDS(BaseFaqListWindow, FIELD_AS(_content, "content"), FIELD_AS(_resultPanel, "results"),
       FIELD_AS(_resultText, "count"), FIELD_AS(_searchList, "found"),
       FIELD_AS(_askQuestionPanel, "nothing"), FIELD_AS(_askQuestionButton, "ask"),
       FIELD_AS(_maximalZone, "makesRoomAt"), FIELD_AS(_minimalZone, "comesBackAt"))

void BaseFaqListWindow::WhenCreated() {
    _searchList->Scroll().changed.Add(this, &BaseFaqListWindow::OnScroll);
}

void BaseFaqListWindow::Open() {
    _isMinimizeState = false;
    ScrollPose(*this).Reset();
    BaseSupportListWindow::Open();
    SearchText("");
}

void BaseFaqListWindow::SetQuestionIds(EmojiService& emoji, const SupportRows& questions) {
    _searchList->CreateList(emoji, questions);
}

void BaseFaqListWindow::SearchText(std::string text) {
    const std::string searched = engine::Trim(text);
    const int found = _searchList->Search(searched);
    _content->SetActive(searched.empty());
    _resultPanel->SetActive(!searched.empty());
    _askQuestionPanel->SetActive(found == 0);
    _resultText->SetText(engine::Format("{0} {1}", found, DeskText("Support.Coincidences")));
}

void BaseFaqListWindow::OnScroll(engine::Vec2) {
    const float moved = _searchList->Scroll().content->AnchoredPosition().y;
    const bool isPassed = _isMinimizeState ? moved < _minimalZone : moved > _maximalZone;
    if (isPassed && ScrollPose(*this).Play(!_isMinimizeState)) {
        _isMinimizeState = !_isMinimizeState;
        ScrollChangeStateEvent(_isMinimizeState);
    }
}

}  // namespace sdk
