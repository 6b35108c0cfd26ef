#include "net/gameserver/ConnectionUtility.h"

#include "core/localization/Language.h"
#include "ui/windows/UIHintPopup.h"

namespace net {

void ConnectionUtility::TellOffline() {
    constexpr float SecondsShown = 2;
    if (auto* hint = ui::Window<ui::UIHintPopup>()) {
        hint->OpenPopup({}, core::Language::Get("Teams.NoInternet", "Journal"), SecondsShown);
    }
}

}  // namespace net
