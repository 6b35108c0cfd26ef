#pragma once

#include <string>

#include "engine/base/Event.h"

namespace ui {

// Knows until when something lasts. Whoever has it is a component or another engine::Referable.
class ITimeDataProvider {
public:
    virtual ~ITimeDataProvider() = default;

    engine::Event<> OnUpdateEvent;  // it begins, ends or lasts longer

    virtual void EndTime() = 0;  // nobody shows the time any more
    virtual bool IsTimerOff() const = 0;
    virtual std::string GetFormatTime() const = 0;
};

}  // namespace ui
