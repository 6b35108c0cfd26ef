#pragma once

#include <string>

namespace flow {

// What the loading screen says while the player waits for something, and how far it is.
class BaseLoadingMode {
public:
    virtual ~BaseLoadingMode() = default;
    virtual std::string GetLoadingStartAnimationText() const = 0;
    virtual std::string GetLoadingEndAnimationText() const = 0;
    virtual float GetProgressValue() const = 0;  // 0 to 1
    virtual std::string GetProgressText() const;
};

// A scene
class DefaultLoadingMode : public BaseLoadingMode {
public:
    std::string GetLoadingStartAnimationText() const override;
    std::string GetLoadingEndAnimationText() const override;
    float GetProgressValue() const override;
    std::string GetProgressText() const override { return ""; }
};

// Bundles
class ResourcesLoadingMode : public BaseLoadingMode {
public:
    std::string GetLoadingStartAnimationText() const override;
    std::string GetLoadingEndAnimationText() const override;
    float GetProgressValue() const override;
};

// The park's pictures
class LocationsLoadingMode : public BaseLoadingMode {
public:
    std::string GetLoadingStartAnimationText() const override;
    std::string GetLoadingEndAnimationText() const override;
    float GetProgressValue() const override;
};

}  // namespace flow
