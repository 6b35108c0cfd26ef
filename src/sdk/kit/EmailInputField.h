#pragma once

#include "sdk/kit/InputFieldAnimation.h"

namespace sdk {

// For an address. Whether it can be one is said when nobody writes any more.
class EmailInputField : public InputFieldAnimation {
    REFLECTED(InputFieldAnimation)

    bool IsTextValid() const;

    void WhenEnabled() override;

protected:
    void UpdateAnimators() override;
};

}  // namespace sdk
