#pragma once

#include <map>
#include <memory>
#include <optional>

#include "sdk/kit/CanvasWindow.h"
#include "sdk/kit/ResourceLoader.h"
#include "sdk/overlay/IKorvaneIdOverlay.h"

namespace sdk {

// The windows of one shape of the screen. Each is made when somebody first asks for it, and stays.
class OverlayImpl : public virtual IOverlay {
public:
    explicit OverlayImpl(std::unique_ptr<IResourceMapper> files)
        : _resourceLoader(std::move(files)) {}

    ICanvasWindow* Canvas() override { return _canvas; }
    Promise<ICanvasWindow*> LoadCanvas() override;

    using IOverlay::LoadWindow;
    Promise<IWindow*> LoadWindow(const std::string& viewName) override;

protected:
    bool IsShown() const { return _canvas && _canvas->IsOpen(); }

private:
    ResourceLoader _resourceLoader;
    engine::Ref<CanvasWindow> _canvas;
    std::optional<Promise<ICanvasWindow*>> _canvasPromise;
    std::map<std::string, Promise<IWindow*>> _windowPromises;
};

}  // namespace sdk
