#pragma once

namespace core {

// What every interface extends whose calls the EventManager hands on. Who implements one is also a
// component or another Referable.
class IEventHandler {
public:
    virtual ~IEventHandler() = default;
};

}  // namespace core
