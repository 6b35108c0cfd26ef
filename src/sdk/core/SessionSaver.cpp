#include "sdk/core/SessionSaver.h"

#include <algorithm>

#include "sdk/account/KorvaneId.h"
#include "sdk/account/KorvaneIdServer.h"
#include "sdk/core/EventNames.h"

namespace sdk {

using Answer = ServerResponse<SaveSessionResponseData>;

// The server said something, be it no.
static bool IsSettled(const ServerOutcome& outcome) {
    return !outcome.IsError() || outcome.HasServerRecord();
}

void SessionSaver::OnEventDeleted(const EventData& event) {
    if (event.eventJson.eventName == EventNames::SESSION_FINISHED) {
        OnSessionFinished(event);
    } else {
        SendSessions();
    }
}

void SessionSaver::OnSessionFinished(const EventData& event) {
    const std::int64_t duration = event.eventJson.eventData["intParams"]["duration"].Whole();
    if (event.currentToken.empty() || duration <= 0) {
        return;
    }
    const SaveSessionRequestData session{event.currentToken, static_cast<std::uint32_t>(duration),
                                         1};
    KorvaneIdService& service = KorvaneId::Service();
    if (!service.IsInitialized()) {
        AddSession(session);
        return;
    }
    service.Server().SaveSession(session)->Send().Done(
        [self = engine::Ref(this), session](const Answer& answer) {
            if (!answer.IsError()) {
                KorvaneId::Service().UpdateAverageSessionTime(answer.data);
            } else if (self && !IsSettled(answer)) {
                self->AddSession(session);
            }
        });
}

void SessionSaver::AddSession(const SaveSessionRequestData& session) {
    _isChanged = true;
    auto known = std::ranges::find(_sessions, session.token, &SaveSessionRequestData::token);
    if (known == _sessions.end()) {
        _sessions.push_back(session);
    } else {
        known->time += session.time;
        known->count += session.count;
    }
}

void SessionSaver::SendSessions() {
    KorvaneIdService& service = KorvaneId::Service();
    if (_operations > 0 || _sessions.empty() || !service.IsInitialized()) {
        return;
    }
    _isChanged = false;
    _operations = static_cast<int>(_sessions.size());
    for (const SaveSessionRequestData& session : std::vector(_sessions)) {
        service.Server().SaveSession(session)->Send().Done(
            [self = engine::Ref(this), session](const Answer& answer) {
                if (!self) {
                    return;
                }
                if (IsSettled(answer)) {
                    self->RemoveSession(session);
                }
                if (--self->_operations == 0 && self->_isChanged) {
                    self->SendSessions();
                }
            });
    }
}

// What has come on top since it was sent stays.
void SessionSaver::RemoveSession(const SaveSessionRequestData& sent) {
    auto known = std::ranges::find(_sessions, sent.token, &SaveSessionRequestData::token);
    if (known == _sessions.end()) {
        return;
    }
    if (known->time > sent.time && known->count > sent.count) {
        known->time -= sent.time;
        known->count -= sent.count;
    } else {
        _sessions.erase(known);
    }
}

}  // namespace sdk
