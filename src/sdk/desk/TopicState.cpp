#include "sdk/desk/TopicState.h"

namespace sdk {

void TopicState::OnWindowOpen() {
    _window->SetTopic(Controller().emojiService, _topic);
    BindSearch(*_window);
    Listen(_window->ElementSelectEvent(), &TopicState::OnQuestionSelected);
}

}  // namespace sdk
