#pragma once

#include <any>
#include <functional>

namespace core {

enum class PopupCallbackType { None, Accepted, Denied, Skip };

// How a popup was answered.
struct PopupCallbackParameters {
    PopupCallbackType CallbackType = PopupCallbackType::None;
    std::any CustomData;  // the popup's own result: the item that was chosen, say
};

using PopupCallback = std::function<void(const PopupCallbackParameters& answer)>;

}  // namespace core
