#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace ui {

class UIBaseWindow;

// Sees to it that a window whose animation has ended is open or closed.
class UIWindowAnimationController : public engine::Component {
    REFLECTED(engine::Component)

    void PlayOpenAnimation(UIBaseWindow& window);
    void PlayCloseAnimation(UIBaseWindow& window);
    void HideImmediately(UIBaseWindow& window);
    void ShowImmediately(UIBaseWindow& window);
    void RemoveWindowAnimation(UIBaseWindow& window);

    void EachStep() override;

private:
    void Watch(UIBaseWindow& window);
    void CheckAnimation(UIBaseWindow& window);

    std::vector<engine::Ref<UIBaseWindow>> _animatedWindows;
};

}  // namespace ui
