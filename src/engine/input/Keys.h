#pragma once

#include <string>

namespace engine {

// What a component can take from a keyboard while it has the focus: after a click on it.
class TakesKeys {
public:
    virtual bool WantsKeys() const { return true; }
    virtual void WhenFocusGained() {}
    virtual void WhenFocusLost() {}
    virtual void WhenTyped(const std::string& /*text*/) {}
    // "Return", "Left", "A"; again and again while it is held.
    virtual void WhenKeyPressed(const std::string& /*key*/) {}

protected:
    ~TakesKeys() = default;
};

// Who wants the back key of the device, or Escape.
class TakesBackKey {
public:
    // False leaves it to the one who asked before.
    virtual bool WhenBackKeyPressed() = 0;

protected:
    ~TakesBackKey() = default;
};

}  // namespace engine
