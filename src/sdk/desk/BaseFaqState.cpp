#include "sdk/desk/BaseFaqState.h"

#include "engine/base/Format.h"
#include "sdk/core/KorvaneDebug.h"
#include "sdk/desk/ArticleImages.h"
#include "sdk/desk/QuestionState.h"
#include "sdk/desk/TicketConfirmState.h"
#include "sdk/desk/TicketFormState.h"
#include "sdk/support/SupportConstants.h"

namespace sdk {

void BaseFaqState::OnEnterState(SupportOverlayController& controller) {
    BaseViewState::OnEnterState(controller);
    _header = &controller.GetWindow<FaqHeaderWindow>(HeaderName());
    _header->SetMessagesUnread(controller.MessagesUnread);
    Listen(_header->TicketsClickEvent(), &BaseFaqState::TransitionToListWithConfirm);
}

void BaseFaqState::OnBackButtonClick() {
    if (_header->IsSearching()) {
        _header->ClearSearch();
    } else {
        BaseViewState::OnBackButtonClick();
    }
}

// --- the questions

void BaseFaqState::BindSearch(BaseFaqListWindow& window) {
    window.SetQuestionIds(Controller().emojiService, Controller().QuestionIds());
    _searched = &window;
    Listen(_header->SearcherTextChangeEvent, &BaseFaqState::OnSearcherTextChange);
    Listen(window.ScrollChangeStateEvent, &BaseFaqState::OnScrollChangeState);
    Listen(window.SearchElementSelectEvent(), &BaseFaqState::OnQuestionSelected);
    Listen(window.AskQuestionEvent(), &BaseFaqState::TransitionToFormWithConfirm);
}

void BaseFaqState::OnSearcherTextChange(std::string text) {
    _searched->SearchText(text);
}

void BaseFaqState::OnScrollChangeState(bool isScrolled) {
    _header->SwitchAnimationState(isScrolled);
}

void BaseFaqState::OnQuestionSelected(std::string id) {
    const Question* question = Controller().FindQuestion(id);
    if (!question || question->article.empty()) {
        KorvaneDebug::LogError(SupportConstants::LOG_TYPE,
                               question ? "The question does not contain articles!"
                                        : engine::Format("Didn`t find question with id: {0}", id));
        return;
    }
    ShowLoadingScreen();
    ArticleImages::Load(*question, Server())
        .Done(WhileOpen(std::function<void(const QuestionWindow::Images&)>(
            [this, id](const QuestionWindow::Images& images) {
                GoTo<QuestionState>(This(), id, images);
            })));
}

// --- letters to the team

void BaseFaqState::TransitionToForm() {
    GoTo<TicketFormState>(This(), FaqId());
}

void BaseFaqState::TransitionToFormWithConfirm() {
    if (Controller().TicketsCount != 0) {
        TransitionToForm();
    } else {
        GoTo<TicketConfirmState>(This(), FaqId());
    }
}

void BaseFaqState::TransitionToListWithConfirm() {
    if (Controller().TicketsCount != 0) {
        TicketsListTransition(This());
    } else {
        GoTo<TicketConfirmState>(This(), "");
    }
}

}  // namespace sdk
