#pragma once

#include <functional>
#include <string>
#include <string_view>

namespace engine {

class Referable;

// One fault mustn't cost the others their turn. Runs the call; an exception ends that alone, and
// the log says whose it was. False when it failed.
bool Try(std::string_view whose, const std::function<void()>& call);

// The same where a call must be cheap: within `catch (...)`.
void ReportFault(std::string_view whose);
void ReportFaultOfListener(const Referable* listener);  // null: one that belongs to nobody

}  // namespace engine
