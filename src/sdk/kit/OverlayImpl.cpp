#include "sdk/kit/OverlayImpl.h"

#include "engine/base/Format.h"
#include "engine/scene/World.h"
#include "sdk/core/KorvaneDebug.h"
#include "sdk/kit/ViewNames.h"

namespace sdk {

using engine::Template;

// It lies over all windows of the game, and is as large as they are.
Promise<ICanvasWindow*> OverlayImpl::LoadCanvas() {
    if (_canvasPromise && _canvas) {
        return *_canvasPromise;
    }
    _windowPromises.clear();
    _canvasPromise.emplace();
    _resourceLoader.LoadAsync(ViewNames::CANVAS).Done([this](Template* const& file) {
        engine::World& world = engine::World::Current();
        engine::SceneObject* root = world.FindByTag("MainCanvas");
        engine::SceneObject& made = file->Make(root);
        if (!root) {
            world.KeepAcrossScenes(made);
        }
        made.SetActive(false);
        _canvas = made.Get<CanvasWindow>();
        _canvasPromise->Resolve(_canvas.Get());
    });
    return *_canvasPromise;
}

Promise<IWindow*> OverlayImpl::LoadWindow(const std::string& viewName) {
    const auto [there, isNew] = _windowPromises.try_emplace(viewName);
    const Promise<IWindow*> window = there->second;
    if (isNew) {
        _resourceLoader.LoadAsync(viewName).Done([this, viewName, window](Template* const& file) {
            if (file) {
                window.Resolve(&_canvas->AddChildWindow(*file));
            } else {
                KorvaneDebug::LogError("ID",
                                       engine::Format("Window didn`t loaded! Name: {0}", viewName));
            }
        });
    }
    return window;
}

}  // namespace sdk
