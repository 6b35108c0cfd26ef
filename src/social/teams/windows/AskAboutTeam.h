#pragma once

#include <functional>
#include <string>

namespace social {

// Asks before something is done that can't be undone: "Teams.AskKickMember" has two more texts for
// the buttons, "Teams.AskKickMemberAccept" and "Teams.AskKickMemberDeny".
void AskAboutTeam(const std::string& question, const std::function<void()>& accepted);

}  // namespace social
