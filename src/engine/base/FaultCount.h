#pragma once

namespace engine {

// Exceptions that have ended a call since the game began.
int CountFaults();
void CountFault();  // for whoever reports one

}  // namespace engine
