#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/scene/Routine.h"
#include "sdk/desk/OrientationLocker.h"
#include "sdk/desk/SupportOverlay.h"
#include "sdk/emoji/EmojiService.h"
#include "sdk/overlay/OverlayNavigation.h"
#include "sdk/support/ISupportServer.h"
#include "sdk/support/SupportButtonData.h"

namespace sdk {

class SupportService;

// The support desk while it is open, and what its screens share. Each of them is a
// SupportOverlayState that goes on to the next one.
class SupportOverlayController : public engine::Referable {
public:
    using Navigation = OverlayNavigation<SupportOverlayController>;

    SupportOverlayController(SupportService& service,
                             std::unique_ptr<ISupportOverlayFactory> factory);

    SupportService& supportService;
    EmojiService emojiService;
    const ISupportServer& Server() const;  // always that of whoever plays now

    // --- opening and closing. A desk that is open already stays. It holds the screen upright for
    // as long, where that turns: half a second goes by then until it opens.

    void ShowFaq();
    void ShowCreateTicket();
    void Transition(Navigation::State next);
    void Close();
    bool IsShown() const { return _navigation != nullptr; }
    const Navigation::State& CurrentState() const { return _navigation->Current(); }
    IOverlay& CurrentOverlay() const { return *_currentOverlay; }
    // A window of the desk, which is made when somebody first asks for it.
    template <class W>
    W& GetWindow(const char* viewName) const {
        return *_currentOverlay->LoadWindow<W>(viewName).Result();
    }

    // --- the questions. They stay as they are while the desk is open.

    const std::vector<Topic>& Topics() const { return _topics; }
    void SetTopics(std::vector<Topic> topics);
    Question* FindQuestion(const std::string& id);                   // null: there is none
    const SupportRows& QuestionIds() const { return _questionIds; }  // all of them, for a search

    // --- the player's letters

    std::vector<Ticket> tickets;        // of the last time that the server was asked
    static constexpr int Unknown = -1;  // without a connection
    int TicketsCount = Unknown;
    int MessagesUnread = 0;
    void SetTickets(std::vector<Ticket> all);

    // --- what fails is shown, and the desk stays open

    template <class T>
    bool IsResponseValid(const ServerResponse<T>& response) {
        if (response.IsError()) {
            ShowNotification(response);
        }
        return !response.IsError();
    }
    engine::Event<> onNotificationWindowCloseEvent;  // the player has read it

private:
    void Open(Navigation::State first);
    static engine::Routine OpenOverlayWithState(engine::Ref<SupportOverlayController> self,
                                                Navigation::State first);
    void ShowNotification(const ServerOutcome& failure);

    std::unique_ptr<ISupportOverlayFactory> _overlayFactory;
    IOverlay* _currentOverlay = nullptr;
    OrientationLocker _orientationLocker;
    bool _isBusy = false;                     // it is about to open
    std::unique_ptr<Navigation> _navigation;  // only while it is open
    std::vector<Topic> _topics;
    SupportRows _questionIds;
};

}  // namespace sdk
