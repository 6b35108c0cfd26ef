#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/data/Fields.h"

namespace game {

// The type of a saved record: "EventData+SEvent". The namespace is left out, so that classes may
// move.
struct TypeSerializationInfo {
    REFLECTED()
    std::string fullName;
    bool IsValid() const { return !fullName.empty(); }
};

// A record of any type, as saves keep it.
struct JSONSerializedElement {
    REFLECTED()
    TypeSerializationInfo typeInfo;
    std::string JSONnodeData;
};

// Lets a save part keep a list of records of several types. T is their base and needs a virtual
// GetType(). Single records throw std::invalid_argument for what can't be written or read; lists
// leave it out and say so in the log.
class SerializationHelper {
public:
    template <class T>
    static JSONSerializedElement Serialize(T* item) {
        return item ? Write(item->GetType(), item) : Write(engine::TypeOf<T>(), nullptr);
    }

    // Null for a record of a type that is no T.
    template <class T>
    static std::unique_ptr<T> Deserialize(const JSONSerializedElement& element) {
        return std::unique_ptr<T>(static_cast<T*>(Read(element, engine::TypeOf<T>())));
    }

    template <class T>
    static std::vector<JSONSerializedElement> Serialize(
        const std::vector<std::unique_ptr<T>>& list) {
        std::vector<JSONSerializedElement> elements;
        for (const std::unique_ptr<T>& item : list) {
            Try([&] { elements.push_back(Serialize(item.get())); });
        }
        return elements;
    }

    template <class T>
    static std::vector<std::unique_ptr<T>> Deserialize(
        const std::vector<JSONSerializedElement>& elements) {
        std::vector<std::unique_ptr<T>> list;
        for (const JSONSerializedElement& element : elements) {
            Try([&] { list.push_back(Deserialize<T>(element)); }, element.JSONnodeData);
        }
        return list;
    }

    static TypeSerializationInfo GetTypeSerializableAsString(const engine::Type& type);
    // Null when there is none. Of several it is the one that derives from `base`.
    static const engine::Type* GetTypeFromSerializedString(const TypeSerializationInfo& info,
                                                           const engine::Type& base);

private:
    static JSONSerializedElement Write(const engine::Type& type, void* item);
    static void* Read(const JSONSerializedElement& element, const engine::Type& base);
    static void Try(const std::function<void()>& call, const std::string& data = "");
};

}  // namespace game
