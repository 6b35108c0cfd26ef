#pragma once

#include <functional>
#include <string>

#include "engine/base/Json.h"
#include "engine/net/Http.h"
#include "engine/scene/Component.h"
#include "engine/scene/Routine.h"

namespace statistics {

// Which social network the player comes from, and with what. The service knows them by these
// numbers.
struct AnalyticsEnums {
    enum class SNTypeEnum { UNDEFINED = -1, MOBILE_ANDROID = 1, MOBILE_IPHONE, FACEBOOK, VK };
    enum class ClientType { UNDEFINED = -1, WEB = 1, IPHONE, ANDROID };
};

// An account of its own for each player, under which a web service collects events. What happens
// before the player has logged in there waits among the preferences.
class AnalyticsWeb : public engine::Component {
    REFLECTED(engine::Component)
    static inline std::string URL;  // of the service, with a slash at its end

    // The one there is, else a new one that outlives its scene.
    static AnalyticsWeb& Init(AnalyticsEnums::SNTypeEnum snType,
                              AnalyticsEnums::ClientType clientType, int clientVersion, int gameId);

    bool IsLogin() const { return !_internalToken.empty(); }
    void Login(const std::string& userUid, std::function<void(bool isIn)> callBack = nullptr);

    // `eventParams` is an object.
    void TrackEvent(const std::string& eventName,
                    const engine::Json& eventParams = engine::Json::Object());

private:
    using Answer = std::function<void(const std::string& response, const std::string& error)>;
    engine::Routine Request(std::string path, engine::Json body, Answer callBack);
    void OnLogin(const std::string& response, const std::function<void(bool)>& callBack);
    static void CacheEventToLocalStorage(const std::string& eventName,
                                         const engine::Json& eventParams);
    void CheckEventsInCache();

    AnalyticsEnums::SNTypeEnum _snType{};
    AnalyticsEnums::ClientType _clientType{};
    int _clientVersion = 0;
    int _gameId = 0;
    std::string _internalToken;  // empty: the player hasn't logged in
    std::int64_t _userId = -1;
};

}  // namespace statistics
