#pragma once

#include <type_traits>

#include "core/util/HandlerList.h"
#include "core/util/IEventHandler.h"

namespace core {

// Carries news between parts of the game that don't know each other:
//
//     class ShopButton : public engine::Component, public IPaymentHandler { ...
//     EventManager::AddHandler(this);
//
//     EventManager::Notify(&IPaymentHandler::SendTransaction, product);
class EventManager {
public:
    static void AddHandler(IEventHandler* handler) { m_HandleList.Add(handler); }
    static void RemoveHandler(IEventHandler* handler) { m_HandleList.Remove(handler); }

    template <class Handlers>
    static void AddHandlers(const Handlers& handlers) {
        for (auto& handler : handlers) {
            AddHandler(handler);
        }
    }
    template <class Handlers>
    static void RemoveHandlers(const Handlers& handlers) {
        for (auto& handler : handlers) {
            RemoveHandler(handler);
        }
    }

    template <class T, class Action>
    static void Notify(Action action) {
        m_HandleList.Call<T>(action);
    }
    template <class T, class... Takes>
    static void Notify(void (T::*operation)(Takes...), std::type_identity_t<Takes>... values) {
        Notify<T>([&](T& handler) { (handler.*operation)(values...); });
    }

private:
    static inline HandlerList<IEventHandler> m_HandleList;
};

}  // namespace core
