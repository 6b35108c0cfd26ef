#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "core/types/OthersText.h"
#include "engine/data/RecordJson.h"
#include "social/teams/ChatMessageTypes.h"

namespace social {

struct ChatMessageItem {
    REFLECTED()
    int id = 0;  // by which it is known again
    int userId = 0;
    std::string subject;    // one of ChatMessageTypes
    std::string text;       // typed, or JSON
    std::int64_t time = 0;  // milliseconds since 1970

    // Who has written it, also when they don't sit there any more.
    core::OthersName name;
    std::string fb;  // in the friends' network, or empty
    int aid = 0;     // the avatar

    template <class Data>
    Data Read() const;  // the JSON in the text; what it lacks is empty
};

// Whom a message is about.
struct ChatUserData {
    REFLECTED()
    core::OthersName n;  // the name
    std::string fb;      // who it is in the friends' network, or empty
    int lvl = 0;
    int aid = 0;  // the avatar
};

struct JoinedWantsChatUserData : ChatUserData {
    REFLECTED(ChatUserData)
    int d = 0;      // 1: has paid for something
    std::string t;  // what has led them here, a DTOJoinTeam::triggeredBy
};

// Somebody asks for lives. With enough helpers there is one in their inbox.
struct ChatRequestLivesData {
    REFLECTED()
    core::OthersName n;
    std::string fb;
    int aid = 0;
    int th = 0;         // so many have helped
    bool used = false;  // the lives were taken
    std::vector<std::string> helps;

    void Help(const std::string& userId);  // everybody counts once
    bool CanHelp(const std::string& userId, int maxTeamHelpCount) const;
};

template <class Data>
Data ChatMessageItem::Read() const {
    Data data;
    engine::ReadRecord(data, engine::Json::Parse(text).value_or(engine::Json()));
    return data;
}

}  // namespace social
