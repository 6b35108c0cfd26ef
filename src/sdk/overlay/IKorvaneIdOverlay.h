#pragma once

#include <functional>
#include <string>

#include "sdk/overlay/IWindow.h"
#include "sdk/requests/ServerResponse.h"

namespace sdk {

// A set of windows, upright or across.
class IOverlay {
public:
    virtual ~IOverlay() = default;
    virtual ICanvasWindow* Canvas() = 0;  // null before it was loaded
    virtual Promise<ICanvasWindow*> LoadCanvas() = 0;

    // Made when somebody first asks for it. One that has no file never comes.
    virtual Promise<IWindow*> LoadWindow(const std::string& /*viewName*/) { return {}; }
    template <class T>  // null when it is no T
    Promise<T*> LoadWindow(const std::string& viewName) {
        Promise<T*> result;
        LoadWindow(viewName).Done(
            [result](IWindow* const& window) { result.Resolve(dynamic_cast<T*>(window)); });
        return result;
    }
};

// Those of the account.
class IKorvaneIdOverlay : public virtual IOverlay {
public:
    // Signing in by e-mail and by a service each need a screen of their own.
    virtual bool ShouldLoginScreenBeSplitted(int authButtonsCount) = 0;

    virtual void OpenErrorWindow(const ErrorData& error, std::function<void()> closed) = 0;
    // Without `cancel` the player can only try again.
    virtual void OpenNoConnectionWindow(std::function<void()> retry,
                                        std::function<void()> cancel) = 0;
};

class IKorvaneIdOverlayFactory {
public:
    virtual ~IKorvaneIdOverlayFactory() = default;
    virtual IKorvaneIdOverlay& GetCurrentOverlay() = 0;  // the one that fits the screen
};

}  // namespace sdk
