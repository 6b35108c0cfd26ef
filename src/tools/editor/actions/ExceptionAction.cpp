#include <stdexcept>

#include "tools/editor/actions/BaseAction.h"

namespace tools {

// Refuses what the designer wants, and says why.
class ExceptionAction : public BaseAction {
    REFLECTED(BaseAction)

    std::string message;

    void DoAction() override { throw std::runtime_error(message); }
};
FIELDS(ExceptionAction, message)

}  // namespace tools
