/*
 * Compares the current location index with one read from XML. With locationindex 3, the condition
 * holds at 3 and beyond, but not at 2.
 */
#include "flow/spare/UnlockConditionLocationUnlocked.h"

#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "flow/location/LocationBundlesController.h"

namespace flow {

bool UnlockConditionLocationUnlocked::IsFullfilled() const {
    return LocationBundlesController::GetCurrentLocationIndex() >= _locationIndex;
}

bool UnlockConditionLocationUnlocked::ReadXml(const engine::Xml& subtree) {
    // A missing attribute counts as 0, while unreadable text is refused and leaves the index
    // unchanged.
    std::string text = subtree.Attribute("locationindex", "0");
    std::optional<int> index = engine::ParseNumber<int>(text);
    if (!index) {
        engine::Log::Error("{0}: locationindex is a whole number, not \"{1}\"", subtree.line, text);
        return false;
    }
    _locationIndex = *index;
    return true;
}

}  // namespace flow
