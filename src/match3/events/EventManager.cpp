#include "match3/events/EventManager.h"

#include <algorithm>
#include <stdexcept>
#include <typeinfo>

#include "engine/base/Format.h"

namespace match3 {

void EventManager::Add(engine::Referable* handler) {
    engine::Ref<engine::Referable> held = handler;
    if (!held) {
        throw std::invalid_argument("a handler must be alive and Referable");
    }
    std::erase_if(_handleList, [](const auto& entry) { return !IsThere(*entry); });
    for (const std::shared_ptr<Entry>& entry : _handleList) {
        if (entry->handler == held) {
            throw std::logic_error(
                engine::Format("Handler {0} already exist!", typeid(*handler).name()));
        }
    }
    _handleList.push_back(std::make_shared<Entry>(held, ++lastNumber, 0));
}

void EventManager::Remove(engine::Referable* handler) {
    for (const std::shared_ptr<Entry>& entry : _handleList) {
        if (entry->handler.Get() == handler && entry->removed == 0) {
            entry->removed = ++moment;
        }
    }
}

}  // namespace match3
