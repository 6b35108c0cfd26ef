#pragma once

#include "engine/canvas/ScrollView.h"
#include "engine/canvas/TextField.h"
#include "sdk/emoji/EmojiService.h"
#include "social/teams/chat/UIChatMessageItem.h"
#include "social/teams/windows/TeamBadge.h"
#include "ui/toolkit/ITab.h"
#include "ui/windows/UIUpdater.h"

namespace social {

// The page on which the team talks.
class UIChatTab : public engine::Component, public ui::ITab {
    REFLECTED(engine::Component)

    sdk::EmojiService emoji;  // for the messages

    engine::Ref<TeamBadge> teamBadge;
    engine::Ref<engine::Label> teamNameText;
    engine::Ref<engine::Label> onlineText;  // how many of the team are there: "7 / 23"
    engine::Ref<engine::TextField> userMessageInput;
    engine::Ref<engine::SceneObject> askLivesButton;
    engine::Ref<engine::SceneObject> notReadyAskLivesButton;  // the player has asked not long ago
    engine::Ref<engine::Label> notReadyAskLivesText;
    engine::Ref<ui::UIUpdater> notReadyUpdater;
    engine::Ref<engine::ScrollView> uiMessagesScroll;
    engine::Ref<engine::RectTransform> uiMessagesRoot;
    engine::Ref<engine::SceneObject> waitBlock;
    engine::Ref<engine::SceneObject> silence;  // there until somebody says something

    void InitTab() override;
    void OpenTab() override;
    void CloseTab() override;
    void EachLateStep() override;

    void OnSendChatMessageButtonClick();
    void OnAskLivesButtonClick();
    void OnNotReadyLivesButtonClick();

private:
    void ReadIfSeen();
    void ShowTeam();
    void OnChatMessagesReady(const std::vector<ChatMessageItem>& messages);
    void Drop(const std::vector<ChatMessageItem>& stay);
    bool IsRepeated(const ChatMessageItem& message) const;
    void AddView(const ChatMessageItem& message);
    void PutOpenRequestsLast();
    void ClearRemoveStates();
    void UpdateRequestLivesCooldown();
    void ScrollToBottom() { stepsToScroll = 2; }

    std::vector<engine::Ref<UIChatMessageItem>> uiMessages;
    bool isFirstOpenSort = true;
    int stepsToScroll = 0;               // until the new rows have found their places; 0: it stays
    bool IsForceScrollToBottom = false;  // the player has said something
};

}  // namespace social
