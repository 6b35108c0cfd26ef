#pragma once

#include "sdk/core/INativeInteractor.h"

namespace sdk {

// Remembers what it is told and forgets all events. What a machine of its own needs besides stands
// in the deriving class.
class EditorNativeInteractor : public INativeInteractor {
public:
    void InitSDK(std::int16_t appId, bool isAutoSessionManagementEnable,
                 const std::string& pluginVersion, const std::string& clientVersion,
                 const std::string& gpu) override;

    void SetCurrentToken(const std::string& token) override { _currentToken = token; }
    std::string GetCurrentToken() const override { return _currentToken; }
    void SetPreviousToken(const std::string& token) override { _previousToken = token; }
    std::string GetPreviousToken() const override { return _previousToken; }

    void SetGameUserId(const std::string& gameUserId) override { _gameUserId = gameUserId; }
    std::string GetGameUserId() const override { return _gameUserId; }
    void SetLanguage(const std::string& lang) override { _language = lang; }
    std::string GetLanguage() const override { return _language; }

    int GetAppId() const override { return _appId; }
    std::string GetPluginVersion() const override { return _pluginVersion; }
    std::string GetClientVersion() const override { return _clientVersion; }
    std::string GetDeviceId() const override;

protected:
    bool IsAutoSessionManagementEnabled() const { return _isAutoSessionManagementEnable; }

private:
    std::int16_t _appId = 0;
    bool _isAutoSessionManagementEnable = false;
    std::string _language;
    std::string _pluginVersion;
    std::string _clientVersion;
    std::string _currentToken;
    std::string _previousToken;
    std::string _gameUserId;
};

}  // namespace sdk
