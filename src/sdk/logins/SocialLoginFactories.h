/*
 * Declares one factory for each platform; on Android and iOS the list depends on settings and
 * supplied kits, while the editor offers only Facebook.
 */
#pragma once

#include "sdk/logins/ISocialLoginFactory.h"

namespace sdk {

class AndroidSocialLoginService : public ISocialLoginFactory {
public:
    Controllers CreateLoginControllers(OverlayController& overlay) override;
};

class IosSocialLoginService : public ISocialLoginFactory {
public:
    Controllers CreateLoginControllers(OverlayController& overlay) override;
};

class EditorSocialLoginService : public ISocialLoginFactory {
public:
    Controllers CreateLoginControllers(OverlayController& overlay) override;
};

}  // namespace sdk
