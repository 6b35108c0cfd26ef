#pragma once

#include <functional>

namespace flow {

// Asks whether the player wants to go to another scene of the park. False when there is no window
// for it: then no answer comes.
bool AskToChangeScene(std::function<void(bool goes)> answer);

}  // namespace flow
