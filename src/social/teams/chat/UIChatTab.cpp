#include "social/teams/chat/UIChatTab.h"

#include <algorithm>

#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "engine/base/FindIn.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "sdk/emoji/InputFieldManager.h"
#include "social/teams/TeamsController.h"
#include "social/teams/chat/UIChatMessageContainer.h"

namespace social {

using Types = ChatMessageTypes;

FIELDS(UIChatTab, id, teamBadge, teamNameText, onlineText, userMessageInput, askLivesButton,
       notReadyAskLivesButton, notReadyAskLivesText, notReadyUpdater, uiMessagesScroll,
       uiMessagesRoot, waitBlock, silence)
METHODS(UIChatTab, OnSendChatMessageButtonClick, OnAskLivesButtonClick, OnNotReadyLivesButtonClick)

static TeamsController& Teams() {
    return TeamsController::Instance();
}

void UIChatTab::InitTab() {
    Teams().OnTeamMembersReady.Add(this, [this](const TeamItem&, const auto&) { ShowTeam(); });
    Teams().OnUpdateTeam.Add(this, &UIChatTab::ShowTeam);
    Teams().OnChatMessagesReady.Add(this, &UIChatTab::OnChatMessagesReady);
    Teams().OnSendChatMessage.Add(this, [this](bool isSent) {
        if (isSent) {
            IsForceScrollToBottom = true;
            Teams().GetChatMessages();
        }
    });
    Teams().OnCheckNewChatMessages.Add(this, [this](bool areThereNew) {
        if (areThereNew) {
            ReadIfSeen();
        }
    });
    // Whoever leads by now sees who would like to sit down.
    Teams().OnMyTeamReady.Add(this, [this](const MyTeamItem&) { ReadIfSeen(); });
    Teams().OnDeleteChatMessage.Add(this, [](int) { Teams().GetChatMessages(); });
    Teams().OnLeaveTeam.Add(this, [this] { Drop({}); });
    constexpr int MostLetters = 200;
    userMessageInput->limit = MostLetters;
    userMessageInput->Object().Need<sdk::InputFieldManager>().SetData(emoji);
    userMessageInput->entered.Add(this, &UIChatTab::OnSendChatMessageButtonClick);
}

// While the window is closed nobody reads it: the icon in the park says that there is something.
void UIChatTab::ReadIfSeen() {
    if (Object().IsActive()) {
        Teams().GetChatMessages();
    }
}

void UIChatTab::ShowTeam() {
    if (const MyTeamItem* team = Teams().CurrentTeam()) {
        teamBadge->ShowMine();
        teamNameText->SetText(team->name);
        const auto there = std::ranges::count_if(team->memberItems, &TeamMemberItem::online);
        onlineText->SetText(engine::Format("{0} / {1}", there, team->memberItems.size()));
    }
}

void UIChatTab::OpenTab() {
    Object().SetActive(true);
    ShowTeam();
    waitBlock->SetActive(uiMessages.empty());
    silence->SetActive(false);
    Teams().GetChatMessages();
    notReadyUpdater->StartUpdater([this] { UpdateRequestLivesCooldown(); }, 1);
    UpdateRequestLivesCooldown();
    ClearRemoveStates();
    ScrollToBottom();
}

void UIChatTab::CloseTab() {
    notReadyUpdater->StopUpdater();
    Object().SetActive(false);
}

void UIChatTab::EachLateStep() {
    if (stepsToScroll > 0 && --stepsToScroll == 0) {
        uiMessagesScroll->SetPosition(engine::Axis::Vertical, 0);
    }
}

// --- what was said

void UIChatTab::OnChatMessagesReady(const std::vector<ChatMessageItem>& messages) {
    waitBlock->SetActive(false);
    Drop(messages);
    const bool wasAtBottom = uiMessagesScroll->Position().y <= 0;
    bool isNew = false;
    for (const ChatMessageItem& message : messages) {
        const auto there = std::ranges::find_if(
            uiMessages, [&](UIChatMessageItem* view) { return view->Message().id == message.id; });
        if (there != uiMessages.end()) {
            (*there)->Show(message);
        } else if (!IsRepeated(message)) {
            AddView(message);
            isNew = true;
        }
    }
    silence->SetActive(uiMessages.empty());
    if (isFirstOpenSort && !uiMessages.empty()) {
        isFirstOpenSort = false;
        PutOpenRequestsLast();
    }
    if (isNew && Object().IsOn() && (wasAtBottom || IsForceScrollToBottom)) {
        IsForceScrollToBottom = false;
        ScrollToBottom();
    }
    UpdateRequestLivesCooldown();
}

void UIChatTab::Drop(const std::vector<ChatMessageItem>& stay) {
    std::erase_if(uiMessages, [&stay](UIChatMessageItem* view) {
        const bool isGone = !engine::FindIn(stay, view->Message().id, &ChatMessageItem::id);
        if (isGone) {
            view->Object().Destroy();
        }
        return isGone;
    });
}

// Who asks for a seat twice is shown once, and so is each cake.
bool UIChatTab::IsRepeated(const ChatMessageItem& message) const {
    const bool isOnce = message.subject == Types::JOINED_WANTS_TYPE ||
                        message.subject == Types::PURCHASE_GOLD_KEY_TYPE;
    return isOnce && std::ranges::any_of(uiMessages, [&message](UIChatMessageItem* view) {
               return view->Message().subject == message.subject &&
                      view->Message().userId == message.userId;
           });
}

void UIChatTab::AddView(const ChatMessageItem& message) {
    const auto* look = engine::FindIn(core::Settings::Get<UIChatMessageContainer>().items,
                                      message.subject, &UIChatMessageData::subject);
    const bool isMine = std::to_string(message.userId) == Teams().ServerId();
    const engine::Template* prefab =
        !look ? nullptr : (isMine ? look->ownPrefab : look->otherPrefab).Get();
    if (!prefab) {
        return;
    }
    auto& view = prefab->Make(&uiMessagesRoot->Object()).Need<UIChatMessageItem>();
    view.OnChosen.Add(this, &UIChatTab::ClearRemoveStates);
    view.Show(message);
    uiMessages.emplace_back(&view);
}

// When the chat is seen first, what waits for the player stands at its end.
void UIChatTab::PutOpenRequestsLast() {
    for (const bool isAboutSeats : {false, true}) {
        for (UIChatMessageItem* view : uiMessages) {
            const bool isWaiting = isAboutSeats
                                       ? view->Message().subject == Types::JOINED_WANTS_TYPE
                                       : Teams().CanHelp(view->Message());
            if (isWaiting) {
                view->Object().SetSiblingIndex(static_cast<int>(uiMessages.size()));
            }
        }
    }
}

void UIChatTab::ClearRemoveStates() {
    for (UIChatMessageItem* view : uiMessages) {
        if (view->removeState) {
            view->removeState->SetActive(false);
        }
    }
}

// --- what the player says

// What didn't get through stays in the field.
void UIChatTab::OnSendChatMessageButtonClick() {
    const std::string text = engine::Trim(userMessageInput->Text());
    if (text.empty()) {
        TeamsController::ShowHint("Teams.Chat.EmptyMessage");
    } else if (TeamsController::IsInternetConnection()) {
        userMessageInput->SetText("");
        Teams().SendChatMessage(
            Types::TEXT_MESSAGE_TYPE, text, 0,
            [self = engine::Ref(this), text](const net::BaseServerResponse& response) {
                if (self && response.Status() != net::GameServerResponseStatus::Ok &&
                    self->userMessageInput->Text().empty()) {
                    self->userMessageInput->SetText(text);
                }
            });
    }
}

void UIChatTab::OnAskLivesButtonClick() {
    Teams().AskLives();
    UpdateRequestLivesCooldown();
}

void UIChatTab::OnNotReadyLivesButtonClick() {
    TeamsController::ShowHint("Teams.Chat.NotReadyAskLife");
}

void UIChatTab::UpdateRequestLivesCooldown() {
    const int left = Teams().TimeToRequestLives();
    askLivesButton->SetActive(left < 0);
    notReadyAskLivesButton->SetActive(left >= 0);
    notReadyAskLivesText->SetText(core::DateTimeUtils::GetClockText(left));
}

}  // namespace social
