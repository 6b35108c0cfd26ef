/*
 * Describes the state in which one answer is open. It keeps the question's id and the pictures
 * that came for it, but not the question itself. Title, window and rating all go through a fresh
 * lookup in the controller.
 */
#pragma once

#include "sdk/desk/BaseFaqState.h"
#include "sdk/desk/QuestionWindow.h"

namespace sdk {

class QuestionState : public ViewState<QuestionWindow, BaseFaqState> {
public:
    QuestionState(Previous previousState, std::string question, QuestionWindow::Images images)
        : ViewState(std::move(previousState)),
          _question(std::move(question)),
          _images(std::move(images)) {}

    void OnEnterState(SupportOverlayController& controller) override;

protected:
    const char* HeaderName() const override { return ViewNames::QUESTION_HEADER; }
    const char* ViewName() const override { return ViewNames::QUESTION_WINDOW; }
    std::string Title() const override { return TheQuestion().TopicTitle; }
    std::string FaqId() const override { return _question; }
    void OnWindowOpen() override;

private:
    // The id must belong to a question in the controller's topics, since the pointer is used
    // without a check. Don't keep the reference: SetTopics replaces what it refers to.
    Question& TheQuestion() const { return *Controller().FindQuestion(_question); }
    void OnEvaluateQuestion(bool isHelpful);
    void OnImageClick(Pictures images);

    std::string _question;  // its id
    QuestionWindow::Images _images;
};

}  // namespace sdk
