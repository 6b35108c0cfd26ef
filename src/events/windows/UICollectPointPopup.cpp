#include "events/windows/UICollectPointPopup.h"

#include "core/localization/Language.h"
#include "events/kinds/CollectEventItem.h"
#include "events/parts/RewardPart.h"
#include "ui/toolkit/IfThere.h"
#include "ui/windows/UIMainController.h"

namespace events {

FIELDS(UICollectPointPopup, scoreText, progressText, remainingProgressText)

void UICollectPointPopup::Ask(const std::string& window, int score, CompositeEventItem& event,
                              std::function<void()> leave) {
    auto* popup = ui::UIMainController::FindWindow<UICollectPointPopup>(window);
    if (!popup) {
        return leave();
    }
    const std::string key =
        core::Language::CurrentPf().GetPluralizedKey("Leaving", std::to_string(score));
    popup->scoreText->SetText(engine::Format(core::Language::Get(key, "Events"), score));
    popup->Init(event);
    popup->OpenPopup([leave](const core::PopupCallbackParameters& answer) {
        if (answer.CallbackType == core::PopupCallbackType::Accepted) {
            leave();
        }
    });
}

void UICollectPointPopup::OpenWindow() {
    UIEventWindow::OpenWindow();
    const auto* event = dynamic_cast<const CollectEventItem*>(Item());
    const auto* gifts = event ? event->GetPart<RewardPart>() : nullptr;
    const int next = gifts ? gifts->FindNext() : -1;
    if (next < 0) {
        return;
    }
    ui::SetTextIfThere(progressText, std::to_string(event->Progress()));
    ui::SetTextIfThere(remainingProgressText,
                       engine::Format(core::Language::Get("FirstAttempt.Losing", "Events"),
                                      event->Progress(), gifts->rewards[next].level));
}

}  // namespace events
