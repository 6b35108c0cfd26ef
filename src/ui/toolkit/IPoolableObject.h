#pragma once

namespace ui {

// An element that its pool prepares once and empties each time it comes back.
class IPoolableObject {
public:
    virtual ~IPoolableObject() = default;
    virtual void Reset() = 0;
    virtual void InitPool() = 0;
};

}  // namespace ui
