#pragma once

#include <string>

#include "engine/data/DataAsset.h"

namespace settings {

class AnalyticsSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "AnalyticsSettings";

    // Where the publisher's back office is, and how its events are kept until they are there.
    // Players' builds always keep them scrambled and never log them, whatever stands here; one that
    // the server has put into test mode follows it.
    struct OstrelBackofficeSettings {
        REFLECTED()
        float updateTime = 0;  // seconds from one round of storing and sending to the next
        bool logEnable = false;
        std::string urlTest;
        std::string urlProd;
        std::string authorizationTokenTest;
        std::string authorizationTokenProd;
        bool encryptData = false;

        float UpdateTime() const { return updateTime; }
        const std::string& url() const;
        const std::string& AuthorizationToken() const;
        bool EncryptData() const;
        bool LogEnable() const;
    };

    bool disable = false;
    OstrelBackofficeSettings ostrelSettings;

    bool Disable() const;  // never in production
};

}  // namespace settings
