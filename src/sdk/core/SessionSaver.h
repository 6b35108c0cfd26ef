#pragma once

#include <vector>

#include "engine/base/Ref.h"
#include "sdk/account/AccountRequests.h"
#include "sdk/core/EventData.h"

namespace sdk {

// Tells the server of accounts how long the player played. What can't be told yet is summed up, one
// sum for each token, and told when the next event has got through.
class SessionSaver : public engine::Referable {
public:
    void OnEventDeleted(const EventData& event);  // the server has accepted it

    const std::vector<SaveSessionRequestData>& Waiting() const { return _sessions; }

private:
    void OnSessionFinished(const EventData& event);
    void SendSessions();
    void AddSession(const SaveSessionRequestData& session);
    void RemoveSession(const SaveSessionRequestData& sent);

    std::vector<SaveSessionRequestData> _sessions;
    int _operations = 0;      // requests on their way
    bool _isChanged = false;  // since they left
};

}  // namespace sdk
