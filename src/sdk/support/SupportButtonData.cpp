#include "sdk/support/SupportButtonData.h"

namespace sdk {

NAMES(MessageRole, User, Suppport, Bot, System)
FIELDS(MessageRoleData, roles, isRightOrientation)

SupportRow SupportRow::Of(const Topic& topic) {
    SupportButtonData data;
    data.title = topic.title;
    data.questions = topic.questions;
    return {topic.Id, std::make_shared<SupportButtonData>(data)};
}

SupportRow SupportRow::Of(const Question& question) {
    SupportButtonData data;
    data.title = question.title;
    data.keywords = question.keywords;
    return {question.id, std::make_shared<SupportButtonData>(data)};
}

}  // namespace sdk
