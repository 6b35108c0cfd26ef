#pragma once

#include "sdk/kit/ServiceWindows.h"

namespace sdk {

// Says that the desk's server can't be reached, or has refused.
class NotificationWindow : public ServiceWindow {
    REFLECTED(ServiceWindow)
    static constexpr const char* NO_INTERNET_KEY = "Support.TicketForm.NoInternet";
    static constexpr const char* REQUEST_TIMEOUT_KEY = "Support.TicketForm.RequestTimeout";
    static constexpr const char* SERVER_ERROR_4XX = "Support.TicketForm.4xx";
    static constexpr const char* SERVER_ERROR_5XX = "Support.TicketForm.5xx";
    static constexpr const char* REQUEST_TIMEOUT_TEXT = "Request timeout";  // in why it failed

    engine::Ref<engine::Label> _text;

    void SetData(const ServerOutcome& failure);
    void SetData(std::int64_t code, const std::string& message);
};

}  // namespace sdk
