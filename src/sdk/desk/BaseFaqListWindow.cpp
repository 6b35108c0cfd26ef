#include "sdk/desk/BaseFaqListWindow.h"

#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "sdk/desk/DeskText.h"

namespace sdk {

FIELDS(BaseFaqListWindow, FIELD_AS(_content, "content"), FIELD_AS(_resultPanel, "results"),
       FIELD_AS(_resultText, "count"), FIELD_AS(_searchList, "found"),
       FIELD_AS(_askQuestionPanel, "nothing"), FIELD_AS(_askQuestionButton, "ask"))

void BaseFaqListWindow::Open() {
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

}  // namespace sdk
