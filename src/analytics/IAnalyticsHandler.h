#pragma once

namespace analytics {

// What every interface in Handlers.h extends. Who implements one is also a component or another
// Referable.
class IAnalyticsHandler {
public:
    virtual ~IAnalyticsHandler() = default;
};

}  // namespace analytics
