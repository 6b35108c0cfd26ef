/*
 * Reads the back office's answer to a pack and logs what it objects to. An object speaks for the
 * whole pack, a list for single events, and WhatIsWrong turns each entry into a text that is empty
 * when there is no complaint.
 */
#include "statistics/backoffice/BackofficeAnswer.h"

#include "engine/base/Json.h"
#include "engine/base/Log.h"

namespace statistics {

using engine::Json;
using engine::Log;

// "LOGIN timezone os_version ", and what else it has to say.
static std::string WhatIsWrong(const Json& event) {
    std::string fault;
    const Json::Items& fields = event["InvalidFields"].GetItems();
    if (!fields.empty()) {
        fault = event["event_name"].Text() + " ";
        for (const Json& field : fields) {
            fault += field.Text() + " ";
        }
    }
    // A message can come without invalid fields; the text then starts with the line break.
    const std::string message = event["ErrorMessage"].Text();
    return message.empty() ? fault : fault + "\n" + message + "\n";
}

void ReportBackofficeAnswer(BackofficeSender::Status status, const std::string& answer) {
    if (status != BackofficeSender::Status::OK) {
        return;
    }
    // An answer that cannot be parsed is replaced by a default Json instead of stopping here.
    const Json said = Json::Parse(answer).value_or(Json());
    if (said.IsObject()) {
        Log::Error("Wrong events:  Success: {0} Message: {1}", said["success"].Bool(),
                   said["message"].Text());
    }
    for (const Json& event : said.GetItems()) {
        if (const std::string fault = WhatIsWrong(event); !fault.empty()) {
            Log::Error("{0}", fault);
            return;  // the others are likely to have the same
        }
    }
}

}  // namespace statistics
