#include "account/ConnectionUtility.h"

#include "core/localization/Language.h"
#include "ui/windows/UIHintPopup.h"

namespace account {

void ConnectionUtility::TellOffline() {
    ui::UIHintPopup::Say(core::Language::Get("Teams.NoInternet", "Journal"));
}

}  // namespace account
