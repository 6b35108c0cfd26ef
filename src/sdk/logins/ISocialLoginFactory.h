#pragma once

#include <memory>
#include <vector>

#include "sdk/logins/ILoginServiceController.h"

namespace sdk {

class OverlayController;

// Which services a platform has, in the order of their buttons.
class ISocialLoginFactory {
public:
    using Controllers = std::vector<std::unique_ptr<ILoginServiceController>>;

    virtual ~ISocialLoginFactory() = default;
    virtual Controllers CreateLoginControllers(OverlayController& overlay) = 0;
};

}  // namespace sdk
