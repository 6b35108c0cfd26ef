/*
 * Opens the windows for errors and lost connections and calls back whoever waits for their
 * buttons. Show opens the window and hands its callbacks to AnswerBy, which gathers them by
 * button. A press takes all of them out, closes the window and runs those of the pressed button.
 * Callbacks still waiting when the window is disabled are dropped uncalled.
 */
#include "sdk/kit/ServiceWindows.h"

#include <utility>

#include "engine/base/Format.h"
#include "engine/input/Input.h"
#include "sdk/kit/LocalizationManager.h"

namespace sdk {

FIELDS(ServiceWindow, FIELD_AS(_closeButton, "close"))
FIELDS(ErrorWindow, FIELD_AS(_errorCodeTextElement, "title"),
       FIELD_AS(_errorCodeDescriptionTextElement, "text"))
FIELDS(NoConnectionWindow, FIELD_AS(_retryButton, "retry"))

void ServiceWindow::WhenEnabled() {
    engine::Input::WantBackKey(*this);
}

void ServiceWindow::WhenDisabled() {
    engine::Input::LeaveBackKey(*this);
    _answers.clear();
    Window::WhenDisabled();
}

bool ServiceWindow::WhenBackKeyPressed() {
    if (_closeButton->Object().IsOn()) {
        _closeButton->Click();
    }
    return true;
}

// Two who wait for the same window are both answered. Who was answered by one button doesn't wait
// for the other any more.
void ServiceWindow::AnswerBy(engine::Button& button, Answer answer) {
    _answers[&button].push_back(std::move(answer));
    // Removing first leaves one handler for each button, however many wait for it; a second one
    // would find the map already emptied.
    button.clicked.RemoveAll(this);
    button.clicked.Add(this, [this, pressed = &button] {
        // Taken out before Close, because closing can disable the window, and WhenDisabled clears
        // the map. An answer that shows the window again also adds to a new map and not to the one
        // being walked.
        auto answers = std::exchange(_answers, {});
        Close();
        for (const Answer& one : answers[pressed]) {
            one();
        }
    });
}

// --- the server has refused

void ErrorWindow::Show(const ErrorData& error, std::function<void()> closed) {
    Open();
    UpdateText(error.code, error.msg);
    AnswerBy(*_closeButton, std::move(closed));
}

void ErrorWindow::UpdateText(int errorCode, const std::string& message) {
    const LocalizationManager& texts = LocalizationManager::Instance();
    auto find = [&](const char* format, const char* unknown) {
        // Code 17 looks for "ErrorWindow.Title.ErrorCode17"; if there is no such key, the unknown
        // text is used, with 17 put into it.
        const std::string key = engine::Format(format, errorCode);
        return texts.HasKey(key) ? texts.GetText(key)
                                 : engine::Format(texts.GetText(unknown), errorCode);
    };
    _errorCodeTextElement->SetText(
        find(LOCALIZATION_KEY_TITLE_FMT, LOCALIZATION_KEY_UNKNOWN_TITLE));
    // For code 0 the message itself is the description; for other codes it isn't shown.
    _errorCodeDescriptionTextElement->SetText(
        errorCode == 0
            ? message
            : find(LOCALIZATION_KEY_DESCRIPTION_FMT, LOCALIZATION_KEY_UNKNOWN_DESCRIPTION));
}

// --- nobody answers

void NoConnectionWindow::Show(std::function<void()> retry, std::function<void()> cancel) {
    Open();
    // Set both ways, since an earlier Show without cancel may have left the button off.
    _closeButton->Object().SetActive(cancel != nullptr);
    AnswerBy(*_retryButton, std::move(retry));
    if (cancel) {
        AnswerBy(*_closeButton, std::move(cancel));
    }
}

}  // namespace sdk
