#pragma once

#include "sdk/desk/BaseFaqState.h"
#include "sdk/desk/FaqListWindow.h"

namespace sdk {

class TopicState : public ViewState<TopicWindow, BaseFaqState> {
public:
    TopicState(Previous previousState, Topic topic)
        : ViewState(std::move(previousState)), _topic(std::move(topic)) {}

protected:
    const char* HeaderName() const override { return ViewNames::QUESTION_HEADER; }
    const char* ViewName() const override { return ViewNames::TOPIC_WINDOW; }
    std::string Title() const override { return _topic.title; }
    void OnWindowOpen() override;

private:
    Topic _topic;
};

}  // namespace sdk
