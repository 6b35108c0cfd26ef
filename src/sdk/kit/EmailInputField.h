#pragma once

#include "sdk/kit/InputFieldAnimation.h"

namespace sdk {

// For an address. Whether it can be one is said when nobody writes any more.
class EmailInputField : public InputFieldAnimation {
    REFLECTED(InputFieldAnimation)

    static bool IsAddress(const std::string& text);
    bool IsTextValid() const { return IsAddress(GetText()); }

    void WhenEnabled() override;

protected:
    void UpdateAnimators() override;
};

}  // namespace sdk
