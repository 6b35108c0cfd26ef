#include "sdk/core/EventSender.h"

#include "engine/base/Device.h"
#include "engine/net/Http.h"
#include "sdk/core/CoreConstants.h"
#include "sdk/core/KorvaneDebug.h"

namespace sdk {

void EventSender::SendAllEvents() {
    if (_isBusy || !_banTimer.IsFinished()) {
        return;
    }
    if (_requests.empty()) {
        for (const std::string& text : _getNextEventsFunc()) {
            _requests.push_back(
                std::make_shared<AnalyticsRequest>(_baseUrl, EventData::Read(text)));
        }
    }
    if (_requests.empty()) {
        return;
    }
    _isBusy = true;
    _requests.front()->Send().Done(
        [self = engine::Ref(this)](const ServerResponse<engine::Json>& response) {
            if (self) {
                self->OnAnswer(response);
            }
        });
}

// An event that the server refuses is gone as well: it would refuse it for ever.
void EventSender::OnAnswer(const ServerOutcome& outcome) {
    const bool isSettled = !outcome.IsError() || outcome.HasServerRecord();
    if (isSettled) {
        const std::shared_ptr<AnalyticsRequest> answered = _requests.front();
        _requests.pop_front();
        _deleteEventAction(answered->Event(), !outcome.IsError());
    }
    _isBusy = false;
    if (isSettled && IsReachable()) {
        _banTimer.Reset();
        SendAllEvents();
        return;
    }
    _banTimer.Increase();
    KorvaneDebug::LogError(
        CoreConstants::LOG_TYPE_CORE,
        IsReachable()
            ? "Error. Some events have not been sent! Check server and internet connection!"
            : "Error. Check internet connection!");
}

bool EventSender::IsReachable() const {
    return engine::Device::HasNetwork() || engine::Http::IsOnThisMachine(_baseUrl);
}

}  // namespace sdk
