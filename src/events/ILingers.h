#pragma once

namespace events {

// An event that may still owe the player something when it is over. The next time that it runs
// doesn't take its place before that has begun.
class ILingers {
public:
    virtual ~ILingers() = default;
    virtual bool Lingers() const = 0;
};

}  // namespace events
