#include "sdk/core/EventData.h"

namespace sdk {

using engine::Json;

std::string EventJson::Write(std::int64_t currentTimeStamp) const {
    return Json::Object({{"eventName", eventName},
                         {"currentTimeStamp", currentTimeStamp},
                         {"eventTimeStamp", eventTimeStamp},
                         {"systemData", systemData},
                         {"coreData", coreData},
                         {"eventData", eventData}})
        .Write();
}

EventData EventData::Read(const std::string& text) {
    const Json json = Json::Parse(text).value_or(Json());
    const Json& event = json["eventJson"];
    return {json["currentToken"].Text(), static_cast<int>(json["order"].Whole()),
            EventJson{event["eventName"].Text(), event["eventTimeStamp"].Whole(),
                      event["systemData"], event["coreData"], event["eventData"]}};
}

}  // namespace sdk
