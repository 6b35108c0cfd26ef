/*
 * Gives each window's string a constant, so that code which asks for a window needn't spell it
 * out. The value is what counts in a lookup, and several values differ from their constant's name,
 * so neither can be derived from the other.
 */
#pragma once

namespace sdk {

// The windows, as screens ask for them. Their files lie in windows/account.
struct ViewNames {
    // As static constexpr members these are implicitly inline, so the header can be included in
    // many places without a separate definition. They are plain pointers: compare them as strings,
    // not with == between two pointers.
    static constexpr const char* CANVAS = "Canvas";
    static constexpr const char* HEADER = "Header";
    static constexpr const char* LOADING_SCREEN = "LoadingScreen";
    static constexpr const char* NO_CONNECTION = "NoConnection";
    static constexpr const char* ERROR_WINDOW = "ErrorWindow";
    static constexpr const char* CODE_ENTERING = "CodeEntering";
    static constexpr const char* CONNECTED_ACCOUNT = "ConnectedAccount";
    // The value has "Of" where the constant has OR.
    static constexpr const char* EMAIL_OR_FB_CONNECTION = "EmailOfFbConnection";
    static constexpr const char* SETTINGS = "Settings";
    static constexpr const char* LOGIN_WITH_EMAIL = "LoginWithEmail";
    static constexpr const char* MAIN_WINDOW = "MainWindow";
    static constexpr const char* SIGN_OUT = "SignOut";
    static constexpr const char* SUCCESSFUL_CONNECTION = "SuccessfulConnection";
    // The value shares only "Account" with the constant; search for both when looking for its
    // uses.
    static constexpr const char* SYNC_ACCOUNT = "ApproveAccount";

    // Those of the support desk lie in windows/support.
    static constexpr const char* START_LOADING_SCREEN = "FaqStartLoadingScreen";
    static constexpr const char* FAQ_HEADER = "FaqHeader";
    static constexpr const char* FAQ_LIST = "FaqList";
    static constexpr const char* TOPIC_WINDOW = "Topic";
    static constexpr const char* QUESTION_HEADER = "QuestionHeader";
    static constexpr const char* QUESTION_WINDOW = "Question";
    static constexpr const char* OPEN_IMAGE_WINDOW = "OpenImage";
    // This value and the next two are written "Tiket", the two after them "Ticket".
    static constexpr const char* TICKETS_LIST_WINDOW = "TiketsList";
    static constexpr const char* TICKET_HEADER = "TiketHeader";
    static constexpr const char* TICKET_WINDOW = "Tiket";
    static constexpr const char* TICKET_CONFIRM_WINDOW = "TicketDialogueWindow";
    static constexpr const char* TICKET_FORM_WINDOW = "TicketFormWindow";
    static constexpr const char* NOTIFICATION_WINDOW = "Notification";
};

}  // namespace sdk
