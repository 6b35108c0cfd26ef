#pragma once

#include "events/windows/UICollectEventWindowBase.h"
#include "events/windows/UIGift.h"

namespace events {

// Beside the goals of a level: the way to an event's last gift, and the chests that still stand
// along it, each where it is due. A LevelPanelsPart puts it there.
class UITasksForLevelPartWithGifts : public UICollectEventWindowBase {
    REFLECTED(UICollectEventWindowBase)

    std::vector<UIGift> goals;  // in the order of the event's gifts
    engine::Ref<ui::UIProgress> progress;

    void ShowTooltip(int index) override;
    void OpenWindow() override;

private:
    void PlaceGifts() const;
};

}  // namespace events
