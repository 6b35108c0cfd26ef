#include "game/save/SerializationHelper.h"

#include <stdexcept>

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/data/RecordJson.h"

namespace game {

using engine::Format;
using engine::Type;

FIELDS(TypeSerializationInfo, fullName)
FIELDS(JSONSerializedElement, typeInfo, JSONnodeData)

TypeSerializationInfo SerializationHelper::GetTypeSerializableAsString(const Type& type) {
    std::string name = type.name.substr(type.name.find("::") + 2);
    for (std::size_t at; (at = name.find("::")) != std::string::npos;) {
        name.replace(at, 2, "+");
    }
    return {name};
}

const Type* SerializationHelper::GetTypeFromSerializedString(const TypeSerializationInfo& info,
                                                             const Type& base) {
    const Type* found = nullptr;
    for (const Type* type : Type::All()) {
        if (info.fullName.ends_with(type->shortName) && (!found || type->Is(base)) &&
            GetTypeSerializableAsString(*type).fullName == info.fullName) {
            found = type;
        }
    }
    return found;
}

JSONSerializedElement SerializationHelper::Write(const Type& type, void* item) {
    if (!item) {
        throw std::invalid_argument("Can not serialize null element");
    }
    return {GetTypeSerializableAsString(type), engine::WriteRecord(type, item)};
}

void* SerializationHelper::Read(const JSONSerializedElement& element, const Type& base) {
    const std::string& name = element.typeInfo.fullName;
    if (!element.typeInfo.IsValid() || element.JSONnodeData.empty()) {
        throw std::invalid_argument(Format("Can not deserialize {0}, it is invalid", name));
    }
    const Type* type = GetTypeFromSerializedString(element.typeInfo, base);
    if (!type) {
        throw std::invalid_argument(Format("Can not deserialize ({0}), type is invalid", name));
    }
    if (!type->Is(base)) {
        return nullptr;
    }
    if (!type->make) {
        throw std::invalid_argument(Format("Could not construct instance of: {0}", name));
    }
    std::string error;
    auto json = engine::Json::Parse(element.JSONnodeData, error);
    if (!json) {
        throw std::invalid_argument(Format("Can not deserialize {0}: {1}", name, error));
    }
    void* record = type->make();
    engine::ReadRecord(*type, record, *json);
    return record;
}

void SerializationHelper::Try(const std::function<void()>& call, const std::string& data) {
    try {
        call();
    } catch (const std::exception& error) {
        engine::Log::Error("{0}", error.what());
        if (!data.empty()) {
            engine::Log::Error("{0}", data);
        }
    }
}

}  // namespace game
