#pragma once

#include <functional>

namespace sdk {

// For what players can do without: a connection that is there by name alone takes much longer to
// say so than anybody likes to wait.
void CallWhenPatienceEnds(std::function<void()> call);

}  // namespace sdk
