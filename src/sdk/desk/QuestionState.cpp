/*
 * Shows one answer and reacts to what the player does with it. Entering the state reports the view
 * to the server. Once the window is open, it is filled and its events are tied to the handlers
 * here, which rate the question, move on to another one or to the form, or open the pictures.
 */
#include "sdk/desk/QuestionState.h"

#include "sdk/desk/ImageWindow.h"

namespace sdk {

void QuestionState::OnEnterState(SupportOverlayController& controller) {
    ViewState::OnEnterState(controller);
    Server().ViewQuestion(_question)->Send();
}

void QuestionState::OnWindowOpen() {
    _window->SetQuestion(Controller().emojiService, TheQuestion(), _images);
    BindSearch(*_window);
    Listen(_window->EvaluateQuestionEvent, &QuestionState::OnEvaluateQuestion);
    Listen(_window->LinkClickEvent, &QuestionState::OnQuestionSelected);
    Listen(_window->OpenImageEvent, &QuestionState::OnImageClick);
    Listen(_window->CreateNewTicketEvent(), &QuestionState::TransitionToForm);
}

// Whether the server hears of it makes no difference to the player.
void QuestionState::OnEvaluateQuestion(bool isHelpful) {
    // This writes into the controller's own topics, so SetQuestion finds the rating there and
    // doesn't ask again.
    TheQuestion().IsHelpful = isHelpful;
    (isHelpful ? Server().LikeQuestion(_question) : Server().DislikeQuestion(_question))->Send();
}

void QuestionState::OnImageClick(Pictures images) {
    auto& window = Controller().GetWindow<ImageWindow>(ViewNames::OPEN_IMAGE_WINDOW);
    window.Open();
    window.SetSprites(images);
}

}  // namespace sdk
