#include "net/gameserver/JSONUtilityData.h"

#include "engine/data/RecordJson.h"

namespace net {

std::string JSONUtilityData::ToString() const {
    auto* record = const_cast<void*>(dynamic_cast<const void*>(this));  // writing only reads it
    return engine::WriteRecord(GetType(), record);
}

}  // namespace net
