#include "sdk/desk/FaqListWindow.h"

namespace sdk {

FIELDS(FaqListWindow)
FIELDS(TopicWindow)

void FaqListWindow::SetTopics(EmojiService& emoji, const std::vector<Topic>& topics) {
    SupportRows rows;
    for (const Topic& topic : topics) {
        rows.push_back(SupportRow::Of(topic));
    }
    _list->CreateList(emoji, rows);
}

void TopicWindow::SetTopic(EmojiService& emoji, const Topic& topic) {
    SupportRows rows;
    for (const Question& question : topic.questions) {
        rows.push_back(SupportRow::Of(question));
    }
    _list->CreateList(emoji, rows);
}

}  // namespace sdk
