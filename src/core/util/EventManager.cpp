#include "core/util/EventManager.h"

#include <algorithm>
#include <stdexcept>

namespace core {

void EventManager::AddHandler(IEventHandler* handler) {
    engine::Ref<IEventHandler> held = handler;
    if (!held) {
        throw std::invalid_argument("a handler must be alive and Referable");
    }
    for (Entry& entry : m_HandleList) {
        if (entry.handler == held) {
            entry.removed =
                false;  // it left during this round: in its old place it isn't called again
            return;
        }
    }
    m_HandleList.push_back({held});
}

void EventManager::RemoveHandler(IEventHandler* handler) {
    for (Entry& entry : m_HandleList) {
        if (entry.handler == handler) {
            entry.removed = true;
        }
    }
    Sweep();
}

void EventManager::Sweep() {
    if (rounds == 0) {
        std::erase_if(m_HandleList,
                      [](const Entry& entry) { return entry.removed || !entry.handler; });
    }
}

}  // namespace core
