/*
 * Turns a failed request into one text, which it logs and shows. The form that takes an outcome
 * chooses a code and a message and hands them to the other form. That one gets the words from
 * TextFor, so both kinds of failure read alike.
 */
#include "sdk/desk/NotificationWindow.h"

#include "engine/base/Format.h"
#include "sdk/core/KorvaneDebug.h"
#include "sdk/desk/DeskText.h"
#include "sdk/support/SupportConstants.h"

namespace sdk {

FIELDS(NotificationWindow, FIELD_AS(_text, "text"))

// What the server itself says counts more than its status.
void NotificationWindow::SetData(const ServerOutcome& failure) {
    if (failure.HasServerRecord()) {
        SetData(failure.internalClientError.code, failure.internalClientError.msg);
    } else {
        SetData(failure.httpStatusCode, failure.errorText);
    }
}

static std::string TextFor(std::int64_t code, const std::string& message) {
    using Window = NotificationWindow;
    // With code 0 the message alone tells a timeout from a missing connection.
    if (code == 0) {
        return DeskText(message.find(Window::REQUEST_TIMEOUT_TEXT) == message.npos
                            ? Window::NO_INTERNET_KEY
                            : Window::REQUEST_TIMEOUT_KEY);
    }
    // The message is dropped here: 404 gives "[404] " and the 4xx text, 503 gives "[503] " and the
    // 5xx text.
    if (code >= 400 && code < 600) {
        return engine::Format(
            "[{0}] {1}", code,
            DeskText(code < 500 ? Window::SERVER_ERROR_4XX : Window::SERVER_ERROR_5XX));
    }
    return message.empty() ? DeskText(Window::SERVER_ERROR_5XX) : message;
}

void NotificationWindow::SetData(std::int64_t code, const std::string& message) {
    const std::string text = TextFor(code, message);
    KorvaneDebug::LogError(SupportConstants::LOG_TYPE, engine::Format("{0}: {1}", code, text));
    _text->SetText(text);
}

}  // namespace sdk
