#include "engine/scene/Routine.h"
#include "ui/widgets/UIProgress.h"

namespace tools {

// Shows how a bar, a ring or a row of stars fills up.
class UIProgressDebug : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<ui::UIProgress> progress;
    int maxValue = 10;
    int needValue = 5;
    int oldValue = 0;
    bool needAnimation = true;

    void SetData() { Show().Start(); }

private:
    engine::Routine Show() {
        co_await engine::NextStep();
        progress->SetData(maxValue, needValue, oldValue, needAnimation, false);
    }
};

FIELDS(UIProgressDebug, progress, maxValue, needValue, oldValue, needAnimation)
METHODS(UIProgressDebug, SetData)

}  // namespace tools
