#pragma once

#include <cstdint>
#include <filesystem>
#include <map>
#include <string>
#include <vector>

#include "engine/data/Fields.h"

namespace server {

// The two hundred people of the town, who take the seats that players leave free. Nothing runs for
// them: their names, their place in the list and the clock tell what each of them does and has
// done. All times are on the player's clock, in seconds since 1970.
class Town {
public:
    // When somebody of that kind plays, and how much is won.
    struct Hours {
        REFLECTED()
        std::string id;
        int from = 0;
        int to = 0;
        int wakes = 0;
        int sleeps = 0;
        int wins = 0;     // levels in a day
        int weekend = 0;  // on a Saturday or Sunday
    };
    struct Neighbour {
        REFLECTED()
        std::string name;
        std::string who;    // what they do
        std::string plays;  // the id of their hours
        std::string face;   // an avatar
        std::string voice;
        bool isFriend = false;  // of everybody
        int blanket = 0;

        std::int64_t id = 0;  // as a player has one
    };

    struct Saying {
        REFLECTED()
        std::string occasion;  // "gives", "asks": with a life; on a blanket "joined" and others
        std::string voice;     // whose it is; or nobody's
        std::string text;
    };

    // Where twenty-five may sit: a team of the town.
    struct Blanket {
        REFLECTED()
        std::string name;
        int badge = 0;
        bool isClosed = false;
        int level = 0;  // the least of its members
        std::string description;
    };

    static constexpr int Hour = 3600;
    static constexpr int Day = 24 * Hour;
    static constexpr std::int64_t FirstId = 2'000'000'000;  // players are counted from 1

    REFLECTED()
    std::vector<Hours> hours;
    std::vector<Saying> lines;
    std::vector<Blanket> blankets;  // people name them by their place, from 1 on
    std::vector<Neighbour> people;

    explicit Town(const std::filesystem::path& folder);
    static const Town& Get();

    const Neighbour* WithId(std::int64_t id) const;  // null: no neighbour
    std::vector<const Neighbour*> Friends() const;
    std::vector<const Neighbour*> OnBlanket(std::int64_t number) const;  // the founder first

    static std::int64_t OnPlayersClock(std::int64_t moment);
    bool IsAwake(const Neighbour& one, std::int64_t now) const;
    std::int64_t LastAwake(const Neighbour& one, std::int64_t now) const;  // to the hour
    // When levels were won, from `from` up to before `to`, in order.
    std::vector<std::int64_t> Wins(const Neighbour& one, std::int64_t from, std::int64_t to) const;
    int Level(const Neighbour& one, std::int64_t now) const;  // it rises until all are won

    // What somebody may say; empty: nothing.
    std::vector<std::string> LinesOf(const Neighbour& one, const std::string& occasion) const;

    // Names and sentences, in "DE" or another language. Without a translation they stay as they
    // are.
    std::string Say(const std::string& text, const std::string& language) const;

private:
    const Hours& HoursOf(const Neighbour& one) const;
    void AddWinsOfDay(const Neighbour& one, std::int64_t day,
                      std::vector<std::int64_t>& wins) const;

    std::map<std::string, std::map<std::string, std::string>> translations;  // by the language
    int endOfLevels = 0;
};

}  // namespace server
