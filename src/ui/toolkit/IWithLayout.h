#pragma once

namespace ui {

// Something whose elements can be placed anew from outside.
class IWithLayout {
public:
    virtual ~IWithLayout() = default;
    virtual void CalculateLayout() = 0;
};

}  // namespace ui
