#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"
#include "events/chests/ChestEventItem.h"
#include "events/windows/UISpecialEventPopup.h"
#include "ui/toolkit/IfThere.h"

namespace events {

// Beside the windows around a level: how full the chest is that it fills. A LevelPanelsPart puts it
// there.
class UIConditionalChestMatch3Popup : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

    engine::Ref<engine::Label> _progressInfo;
    engine::Ref<engine::SceneObject> _tooltipAnchor;

    void OpenWindow() override {
        auto* event = dynamic_cast<ChestEventItem*>(Item());
        _chestPart = event && event->IsAvailable() ? event->GetPlayedChestPart() : nullptr;
        if (!_chestPart) {
            return;
        }
        UISpecialEventPopup::OpenWindow();
        shown = _chestPart->CurrentProgress();
        Show();
        // A level that was just won counts in a moment.
        constexpr float UntilSeen = 0.6f;
        core::InvokeHelper::Invoke(engine::IfAlive(this, &UIConditionalChestMatch3Popup::Show),
                                   UntilSeen);
    }

    void ShowTooltip() {
        if (_chestPart) {
            _chestPart->ShowTooltip(*_tooltipAnchor);
        }
    }

    // For an event without an icon: its own window, over those around the level.
    void ShowEvent() {
        if (UIEventWindow* window = Item() ? Item()->GetSpecialEventPopup() : nullptr) {
            window->OpenWindow();
        }
    }

private:
    void Show() {
        const int progress = _chestPart->CurrentProgress();
        const int step = _chestPart->match3Data.step;
        progressBar->MoveTo(step, progress, shown);
        shown = progress;
        ui::SetTextIfThere(_progressInfo, ChestPart::ProgressText(progress, step));
    }

    engine::Ref<ChestPart> _chestPart;
    int shown = 0;
};

FIELDS(UIConditionalChestMatch3Popup, _progressInfo, _tooltipAnchor)
METHODS(UIConditionalChestMatch3Popup, ShowTooltip, ShowEvent)

}  // namespace events
