#pragma once

#include <functional>

#include "startup/scenes/PreLevelLoaderView.h"
#include "startup/scenes/UIPreLevelLoaderSO.h"

namespace startup {

// A hint on which a piece of the board is seen.
class IMatch3Tooltip {
public:
    virtual ~IMatch3Tooltip() = default;
    virtual void SetGem(const std::string& picture) = 0;
};

// Shows another view each time that a level is loaded, with another hint on it.
class UIPreLevelLoaderController : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::SceneObject> _root;  // of the view

    void OpenLoader();
    void CloseLoader(std::function<void()> onFinish) { _onCloseAction = std::move(onFinish); }

private:
    void AddTooltip(PreLevelLoaderView& view, const UIPreLevelLoaderSO& loader);
    void DestroyLoader();

    std::function<void()> _onCloseAction;
};

}  // namespace startup
