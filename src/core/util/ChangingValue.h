#pragma once

#include <functional>
#include <memory>

#include "engine/base/Event.h"

namespace core {

// A value that tells its listeners when it becomes another: the old one and the new one. Copies
// share the listeners.
template <class T>
class ChangingValue {
public:
    ChangingValue(T value = {}) : m_value(value) {}
    // A listener that lasts as long as the value.
    ChangingValue(T value, std::function<void(T, T)> listener) : m_value(value) {
        m_OnValueChanged->AddLasting(std::move(listener));
    }

    const T& Value() const { return m_value; }
    void SetValue(T value) {
        if (value != m_value) {
            T old = std::exchange(m_value, value);
            auto event = m_OnValueChanged;  // a listener may destroy the whole value
            (*event)(old, value);
        }
    }

    engine::Event<T, T>& OnValueChanged() const { return *m_OnValueChanged; }

private:
    T m_value;
    std::shared_ptr<engine::Event<T, T>> m_OnValueChanged = std::make_shared<engine::Event<T, T>>();
};

}  // namespace core
