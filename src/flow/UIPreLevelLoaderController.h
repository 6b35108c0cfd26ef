#pragma once

#include <functional>

#include "flow/PreLevelLoaderView.h"
#include "flow/UIPreLevelLoaderSO.h"

namespace flow {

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

}  // namespace flow
