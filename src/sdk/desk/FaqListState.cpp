#include "sdk/desk/FaqListState.h"

#include <algorithm>

#include "sdk/desk/DeskText.h"
#include "sdk/desk/TopicState.h"

namespace sdk {

std::string FaqListState::Title() const {
    return DeskText("Support.Help");
}

void FaqListState::OnWindowOpen() {
    _window->SetTopics(Controller().emojiService, Controller().Topics());
    BindSearch(*_window);
    Listen(_window->ElementSelectEvent(), &FaqListState::OnTopicSelected);
}

void FaqListState::OnTopicSelected(std::string id) {
    const std::vector<Topic>& topics = Controller().Topics();
    const auto topic = std::ranges::find(topics, id, &Topic::Id);
    if (topic != topics.end()) {
        GoTo<TopicState>(This(), *topic);
    }
}

}  // namespace sdk
