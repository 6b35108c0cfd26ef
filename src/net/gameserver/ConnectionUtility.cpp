/*
 * Tells the player in a hint, in the game's language, that there is no internet.
 */
#include "net/gameserver/ConnectionUtility.h"

#include "core/localization/Language.h"
#include "ui/windows/UIHintPopup.h"

namespace net {

void ConnectionUtility::TellOffline() {
    ui::UIHintPopup::Say(core::Language::Get("Teams.NoInternet", "Journal"));
}

}  // namespace net
