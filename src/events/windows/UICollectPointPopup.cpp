#include "events/windows/UICollectPointPopup.h"

#include "assets/text/LocalizationUtils.h"
#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "events/kinds/CollectEventItem.h"
#include "events/parts/RewardPart.h"
#include "match3/events/EventManager.h"
#include "ui/windows/UIMainController.h"

namespace events {

using core::Language;
using match3::LeftBehind;

FIELDS(UICollectPointPopup::Row, gameObject, picture, text)
FIELDS(UICollectPointPopup, rows)

void UICollectPointPopup::Ask(const std::string& window, CompositeEventItem& event,
                              std::function<void()> leave) {
    auto* popup = ui::UIMainController::FindWindow<UICollectPointPopup>(window);
    if (!popup) {
        return leave();
    }
    popup->Init(event);
    popup->OpenPopup([leave](const core::PopupCallbackParameters& answer) {
        if (answer.CallbackType == core::PopupCallbackType::Accepted) {
            leave();
        }
    });
}

LeftBehind UICollectPointPopup::Tell(const CompositeEventItem& event, int count) {
    std::string text =
        engine::Format(assets::LocalizationUtils::GetPluralized("Leaving", "Events", count), count);
    const auto* collects = dynamic_cast<const CollectEventItem*>(&event);
    const auto* gifts = collects ? collects->GetPart<RewardPart>() : nullptr;
    if (const int next = gifts ? gifts->FindNext() : -1; next >= 0) {
        text += "\n" + engine::Format(Language::Get("FirstAttempt.Losing", "Events"),
                                      collects->Progress(), gifts->rewards[next].level);
    }
    return {event.Picture(), text};
}

void UICollectPointPopup::OpenWindow() {
    UIEventWindow::OpenWindow();
    std::vector<LeftBehind> all;
    match3::EventManager::Notify<match3::ILeftBehindHandler>(
        [&all](const match3::ILeftBehindHandler& handler) { handler.TellLeftBehind(all); });
    for (std::size_t i = 0; i < rows.size(); ++i) {
        const bool isThere = i < all.size();
        rows[i].gameObject->SetActive(isThere);
        if (isThere) {
            rows[i].picture->picture = all[i].picture;
            rows[i].text->SetText(all[i].text);
        }
    }
}

}  // namespace events
