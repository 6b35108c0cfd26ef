#pragma once

namespace social {

// The kinds of messages in a team's chat.
struct ChatMessageTypes {
    static constexpr const char* TEXT_MESSAGE_TYPE = "message";  // the text as it was typed
    // Their text is a ChatUserData.
    static constexpr const char* JOINED_GROUP_TYPE = "joined_group";
    static constexpr const char* LEFT_GROUP_TYPE = "left_group";
    static constexpr const char* KICKED_GROUP_TYPE = "kicked_group";
    static constexpr const char* PURCHASE_GOLD_KEY_TYPE = "gold_key";
    // ... and a kind of its own.
    static constexpr const char* JOINED_WANTS_TYPE = "joined_wants";
    static constexpr const char* REQUEST_LIVES_TYPE = "request_lives";
};

}  // namespace social
