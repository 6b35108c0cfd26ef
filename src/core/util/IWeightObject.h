#pragma once

namespace core {

// Something that is drawn the more often the heavier it is.
class IWeightObject {
public:
    virtual ~IWeightObject() = default;
    virtual float Weight() const = 0;
};

}  // namespace core
