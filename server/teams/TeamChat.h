#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "server/game/Gifts.h"
#include "server/teams/Teams.h"

namespace server {

// What is said in teams, and the lives that members have for each other. People of the town write
// ahead: what has a later moment isn't there yet. Moments are seconds since 1970.
class TeamChat {
public:
    // As the game's settings have them
    static constexpr int HelpersForALife = 5;
    static constexpr int LivesForHelp = 1;  // when so many have helped
    static constexpr int RequestLasts = 14400;

    struct Message {
        std::int64_t id = 0;
        std::int64_t team = 0;
        std::int64_t sender = 0;
        std::string subject;  // as social::ChatMessageTypes has them
        std::string text;
        std::int64_t time = 0;
    };

    explicit TeamChat(engine::Database& book);

    std::int64_t Write(const Message& message);  // gives its id
    std::optional<Message> Find(std::int64_t id);
    bool HasJustSaid(const Message& message);  // something of that kind, in the last hour
    // The last sixty, the oldest first, and before them what somebody asks for and waits.
    std::vector<Message> Read(const Team& team);
    void Change(const Message& message);
    void Delete(const Message& message);
    void DeleteOf(const Team& team, std::int64_t sender, const std::string& subject);
    void ForgetKnocks(const Player& player);  // they have a seat: no founder needs to decide

    // Another number whenever there is something else to be read.
    std::int64_t Mark(const Team& team);

    // --- lives

    // Everybody counts once. With the fifth a life is on its way to whoever asks, and no second one
    // for the same request.
    void Help(const Message& request, std::int64_t helper, std::int64_t when);
    std::vector<std::int64_t> HelpersOf(const Message& request);  // until now
    std::int64_t HelpsOf(const Town::Neighbour& one);             // lives given until now

    // A guest has signed in: what they have asked for is on its way to this player.
    void Inherit(const Player& guest, const Player& heir);

private:
    void SendLife(const Message& request);

    engine::Database& book;
    Gifts gifts;
};

}  // namespace server
