#pragma once

#include "sdk/desk/BaseFaqListWindow.h"

namespace sdk {

// What questions are about.
class FaqListWindow : public BaseFaqListWindow {
    REFLECTED(BaseFaqListWindow)
    void SetTopics(EmojiService& emoji, const std::vector<Topic>& topics);
};

// The questions about one thing.
class TopicWindow : public BaseFaqListWindow {
    REFLECTED(BaseFaqListWindow)
    void SetTopic(EmojiService& emoji, const Topic& topic);
};

}  // namespace sdk
