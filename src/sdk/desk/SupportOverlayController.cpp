/*
 * Opens and closes the support desk and holds the topics and letters that its states show. Both
 * ways in end in Open, which starts a routine that turns the screen, clears the old letters and
 * creates the navigation with its first state. While _navigation is set, the desk is open; without
 * it, Transition and Close do nothing. The topics stay when the desk closes.
 */
#include "sdk/desk/SupportOverlayController.h"

#include <algorithm>

#include "sdk/desk/FaqLoadingScreenState.h"
#include "sdk/desk/NotificationWindow.h"
#include "sdk/desk/TicketFormLoadingScreenState.h"
#include "sdk/kit/ViewNames.h"
#include "sdk/requests/KorvaneIdComponent.h"
#include "sdk/support/SupportService.h"

namespace sdk {

SupportOverlayController::SupportOverlayController(SupportService& service,
                                                   std::unique_ptr<ISupportOverlayFactory> factory)
    : supportService(service), _overlayFactory(std::move(factory)) {}

const ISupportServer& SupportOverlayController::Server() const {
    return *supportService.Server();
}

// --- opening and closing

void SupportOverlayController::ShowFaq() {
    Open(std::make_shared<FaqLoadingScreenState>());
}

void SupportOverlayController::ShowCreateTicket() {
    Open(std::make_shared<TicketFormLoadingScreenState>());
}

void SupportOverlayController::Open(Navigation::State first) {
    // _navigation is set only at the end of the routine, so _isBusy covers the wait before it. A
    // request during either is dropped.
    if (!_navigation && !_isBusy) {
        OpenOverlayWithState(engine::Ref(this), std::move(first))
            .StartOn(KorvaneIdComponent::Instance());
    }
}

engine::Routine SupportOverlayController::OpenOverlayWithState(
    engine::Ref<SupportOverlayController> self, Navigation::State first) {
    // The wait gives the screen time to turn. If it didn't turn, the desk opens at once.
    if (self->_orientationLocker.LockePortraitMode(true)) {
        self->_isBusy = true;
        co_await engine::Seconds(0.5);
        // The controller may be gone after the wait, so this check must come before any use of its
        // members.
        if (!self) {
            co_return;
        }
        self->_isBusy = false;
        OrientationLocker::RepeatPortrait();  // some phones forget the first time
    }
    self->SetTickets({});  // somebody else may play by now
    // Must follow SetTickets, which has just set the count to 0: that would mean no letters, not
    // that nobody has asked yet.
    self->TicketsCount = Unknown;
    self->_currentOverlay = &self->_overlayFactory->GetCurrentOverlay();
    self->_navigation = std::make_unique<Navigation>(*self);
    self->_navigation->Open(*self->_currentOverlay, std::move(first));
}

void SupportOverlayController::Transition(Navigation::State next) {
    if (_navigation) {
        _navigation->Transition(std::move(next));
    }
}

void SupportOverlayController::Close() {
    if (_navigation) {
        Navigation::Close(std::move(_navigation), CurrentOverlay());
        // Gives back the orientation that the opening routine took.
        _orientationLocker.LockePortraitMode(false);
    }
}

// --- the questions

// What the player thinks of an answer is known for as long as the game runs.
void SupportOverlayController::SetTopics(std::vector<Topic> topics) {
    SupportRows rows;
    for (Topic& topic : topics) {
        // The id is the topic's place in the list, so the first is "0", and it may name another
        // topic after the next call.
        topic.Id = std::to_string(&topic - topics.data());
        for (Question& question : topic.questions) {
            question.TopicTitle = topic.title;
            // This searches the old topics, which is why _topics may be replaced only after the
            // loop.
            if (const Question* known = FindQuestion(question.id)) {
                question.IsHelpful = known->IsHelpful;
            }
            rows.push_back(SupportRow::Of(question));
        }
    }
    _topics = std::move(topics);
    _questionIds = std::move(rows);
}

// Gives the first match, or null if there is none. The pointer holds only until SetTopics replaces
// the topics.
Question* SupportOverlayController::FindQuestion(const std::string& id) {
    for (Topic& topic : _topics) {
        const auto found = std::ranges::find(topic.questions, id, &Question::id);
        if (found != topic.questions.end()) {
            return &*found;
        }
    }
    return nullptr;
}

// --- the letters

void SupportOverlayController::SetTickets(std::vector<Ticket> all) {
    // The two counts below are derived from this list, so a new list has to come through here:
    // unread numbers of 2, 0 and 1 make 3.
    tickets = std::move(all);
    TicketsCount = static_cast<int>(tickets.size());
    MessagesUnread = 0;
    for (const Ticket& ticket : tickets) {
        MessagesUnread += ticket.unread;
    }
}

// --- failures

void SupportOverlayController::ShowNotification(const ServerOutcome& failure) {
    auto& window = GetWindow<NotificationWindow>(ViewNames::NOTIFICATION_WINDOW);
    window.SetData(failure);
    window.Open();
    // The window may close after the controller is gone, so the handler holds a reference that it
    // can check, not a bare pointer.
    window.GetDisablePromise().Done([self = engine::Ref(this)] {
        if (self) {
            self->onNotificationWindowCloseEvent();
        }
    });
}

}  // namespace sdk
