#include "sdk/core/FunnelEvent.h"

namespace sdk {

CustomParams FunnelEvent::ToCustomParams() const {
    CustomParams params;
    params.PutString("Place", place);
    params.PutString("Action", action);
    params.PutString("TriggerId", triggerId);
    if (!triggerSource.empty()) {
        params.PutString("TriggerSource", triggerSource);
    }
    if (result) {
        params.PutBool("Result", *result);
    }
    params.PutBool("CurrentStatusKRID", isRegistered);
    return params;
}

}  // namespace sdk
