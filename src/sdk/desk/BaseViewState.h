#pragma once

#include "sdk/desk/BaseSupportHeaderWindow.h"
#include "sdk/desk/SupportOverlayState.h"
#include "sdk/kit/ViewNames.h"

namespace sdk {

// A screen of the desk with a header, by which one goes back.
class BaseViewState : public SupportOverlayState {
public:
    using SupportOverlayState::SupportOverlayState;

    void OnEnterState(SupportOverlayController& controller) override;
    void OnExitState() override;

protected:
    virtual const char* HeaderName() const = 0;
    virtual std::string Title() const = 0;

    // Asks the server; nothing else can be pressed meanwhile. What fails is shown, and the screen
    // stays as it is.
    //
    //     Ask(Server().GetMessages(_ticket.id), &TicketsListState::OnMessages);
    template <class T, class Self>
    void Ask(const ServerRequestPtr<T>& request, void (Self::*answered)(const T&)) {
        ShowLoadingScreen();
        request->Send().Done(WhileOpen(std::function<void(const ServerResponse<T>&)>(
            [this, answered](const ServerResponse<T>& response) {
                HideLoadingScreen();
                if (Controller().IsResponseValid(response)) {
                    (static_cast<Self&>(*this).*answered)(response.data);
                }
            })));
    }
    bool IsAsking() const { return _loadingScreen && _loadingScreen->IsOpen(); }
    void ShowLoadingScreen();
    void HideLoadingScreen();

    // To the player's letters, as they are now, and from there back to `previous`.
    void TicketsListTransition(Previous previous);
    // ... in any case: without a connection, as they were.
    void ReturnToTicketsList(Previous previous);

private:
    void OnTickets(const std::vector<Ticket>& tickets);
    void OnTicketsAgain(const ServerResponse<std::vector<Ticket>>& response);
    void ShowKnownTickets();

    engine::Ref<BaseSupportHeaderWindow> _header;
    engine::Ref<Window> _loadingScreen;
    Previous _state;  // to which the letters will lead back
};

// ... and with a window of its own, W, that is made once and filled anew each time. The next screen
// comes when it has gone.
template <class W, class State = BaseViewState>
class ViewState : public State {
public:
    using State::State;

    void OnEnterState(SupportOverlayController& controller) override {
        State::OnEnterState(controller);
        _window = &controller.GetWindow<W>(ViewName());
        _window->Open();
        OnWindowOpen();
    }
    void OnExitState() override {
        if (_window) {
            _window->Close();
        }
        State::OnExitState();
    }
    IPromise GetExitPromise() override {
        return _window ? _window->GetDisablePromise() : State::GetExitPromise();
    }

protected:
    virtual const char* ViewName() const = 0;
    virtual void OnWindowOpen() = 0;

    engine::Ref<W> _window;
};

}  // namespace sdk
