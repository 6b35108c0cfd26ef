#pragma once

#include <optional>
#include <string>
#include <vector>

#include "server/teams/TeamChat.h"

namespace server {

// What people of the town do in their ten teams: they welcome whoever sits down, give lives, ask
// for some, and say two things a day at most. Nothing runs for them: whoever looks into the chat
// finds the day planned, each word at its moment. All calls are harmless for other teams.
class TownBlankets {
public:
    explicit TownBlankets(engine::Database& book) : book(book), chat(book) { MakeTables(); }

    void Welcome(const Team& team);
    // When somebody will look up and let in who has asked; 0: that is up to a player.
    std::int64_t Decides(const Team& team) const;

    // A player asks for a life.
    void Give(const Team& team, const TeamChat::Message& request);
    // ... or has helped one of them.
    void Thank(const Team& team, const TeamChat::Message& request);

    void PlanToday(const Team& team);
    void SeeBuild(std::int64_t build);  // somebody plays that one: the town talks of new ones

    // Whoever got no life has one by then.
    static constexpr int RequestLasts = 1800;

private:
    using People = std::vector<const Town::Neighbour*>;
    struct Line {
        const Town::Neighbour* who = nullptr;
        std::string text;
        std::int64_t time = 0;
    };

    void MakeTables();
    int Said(const Team& team, const std::string& text, int more);
    std::optional<Line> Choose(const Team& team, const std::string& occasion, const People& people,
                               std::int64_t from, std::int64_t to);
    void Say(const Team& team, const Line& line);
    void Say(const Team& team, const std::string& occasion, const People& people, std::int64_t from,
             std::int64_t to);
    bool IsGameNew(std::int64_t day);
    void PlanWords(const Team& team, std::int64_t day);
    void PlanRequest(const Team& team, std::int64_t day, int number);

    engine::Database& book;
    TeamChat chat;
};

}  // namespace server
