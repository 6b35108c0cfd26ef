#include "server/town/TownBlankets.h"

#include <algorithm>

#include "engine/base/Clock.h"
#include "server/town/Fate.h"
#include "social/teams/ChatMessageTypes.h"

namespace server {

using engine::Clock::Now;
using Types = social::ChatMessageTypes;

constexpr int Minute = 60;

void TownBlankets::MakeTables() {
    book.Make(
        "CREATE TABLE IF NOT EXISTS town_days (team INTEGER PRIMARY KEY, planned INTEGER);"
        "CREATE TABLE IF NOT EXISTS town_builds (build INTEGER PRIMARY KEY, seen INTEGER);"
        "CREATE TABLE IF NOT EXISTS town_said (team INTEGER, text TEXT, times INTEGER,"
        "    PRIMARY KEY (team, text));");
}

static engine::Random ChanceOf(std::int64_t team, std::int64_t moment) {
    return FateOf(static_cast<std::uint64_t>(team * 1'000'003 + moment));
}

static std::vector<const Town::Neighbour*> AwakeOn(std::int64_t blanket, std::int64_t moment) {
    std::vector<const Town::Neighbour*> people = Town::Get().OnBlanket(blanket);
    std::erase_if(people, [there = Town::OnPlayersClock(moment)](const Town::Neighbour* one) {
        return !Town::Get().IsAwake(*one, there);
    });
    return people;
}

// --- words

int TownBlankets::Said(const Team& team, const std::string& text, int more) {
    book.Run(
        "INSERT INTO town_said VALUES (?1, ?2, ?3)"
        " ON CONFLICT (team, text) DO UPDATE SET times = times + ?3",
        {team.id, text, std::int64_t{more}});
    return static_cast<int>(book.First("SELECT times FROM town_said WHERE team = ? AND text = ?",
                                       {team.id, text})["times"]
                                .Whole());
}

// What the blanket has heard least of all that belongs there, some time between the two. Who is
// asleep then says nothing.
std::optional<TownBlankets::Line> TownBlankets::Choose(const Team& team,
                                                       const std::string& occasion,
                                                       const People& people, std::int64_t from,
                                                       std::int64_t to) {
    engine::Random chance = ChanceOf(team.id, from);
    std::vector<Line> lines;
    for (const Town::Neighbour* one : people) {
        const std::int64_t time = from + chance.Range(0, static_cast<int>(to - from));
        if (!Town::Get().IsAwake(*one, Town::OnPlayersClock(time))) {
            continue;
        }
        for (const std::string& text : Town::Get().LinesOf(*one, occasion)) {
            lines.push_back({one, text, time});
        }
    }
    chance.Shuffle(lines);
    const auto next = std::ranges::min_element(
        lines, {}, [&](const Line& line) { return Said(team, line.text, 0); });
    if (next == lines.end()) {
        return std::nullopt;
    }
    Said(team, next->text, 1);
    return *next;
}

void TownBlankets::Say(const Team& team, const Line& line) {
    chat.Write({.team = team.id,
                .sender = line.who->id,
                .subject = Types::TEXT_MESSAGE_TYPE,
                .text = line.text,
                .time = line.time});
}

void TownBlankets::Say(const Team& team, const std::string& occasion, const People& people,
                       std::int64_t from, std::int64_t to) {
    if (const std::optional<Line> line = Choose(team, occasion, people, from, to)) {
        Say(team, *line);
    }
}

void TownBlankets::Welcome(const Team& team) {
    if (team.IsTowns()) {
        Say(team, "joined", Town::Get().OnBlanket(team.Blanket()), Now() + Minute,
            Now() + 5 * Minute);
    }
}

std::int64_t TownBlankets::Decides(const Team& team) const {
    const std::int64_t now = Now();
    return team.IsTowns() ? now + ChanceOf(team.id, now).Range(30, 4 * Minute) : 0;
}

// --- lives

static std::vector<const Town::Neighbour*> AwakeElsewhere(std::int64_t blanket,
                                                          std::int64_t moment) {
    std::vector<const Town::Neighbour*> people;
    for (const Town::Neighbour& one : Town::Get().people) {
        if (one.blanket != blanket && Town::Get().IsAwake(one, Town::OnPlayersClock(moment))) {
            people.push_back(&one);
        }
    }
    return people;
}

// The first helps within minutes, the others within the hour. Where too few are awake, others of
// the town do it: at night, the night shift.
void TownBlankets::Give(const Team& team, const TeamChat::Message& request) {
    constexpr int WordsEvery = 3;
    if (!team.IsTowns()) {
        return;
    }
    engine::Random chance = ChanceOf(team.id, request.id);
    People helpers = AwakeOn(team.Blanket(), Now());
    chance.Shuffle(helpers);
    if (helpers.size() < TeamChat::HelpersForALife) {
        People others = AwakeElsewhere(team.Blanket(), Now());
        chance.Shuffle(others);
        std::ranges::copy(others, std::back_inserter(helpers));
    }
    helpers.resize(std::min<std::size_t>(helpers.size(), TeamChat::HelpersForALife));
    std::int64_t when = Now() + chance.Range(Minute, 4 * Minute);
    bool speaks = Said(team, "(asked)", 1) % WordsEvery == 1;
    for (const Town::Neighbour* one : helpers) {
        chat.Help(request, one->id, when);
        if (speaks && !one->voice.empty()) {
            Say(team, "asked", {one}, when, when + Minute);
            speaks = false;
        }
        when += chance.Range(2 * Minute, 13 * Minute);
    }
}

void TownBlankets::Thank(const Team& team, const TeamChat::Message& request) {
    const Town::Neighbour* asker = Town::Get().WithId(request.sender);
    if (asker && chat.HelpersOf(request).size() == TeamChat::HelpersForALife) {
        Say(team, "thanks", {asker}, Now() + Minute, Now() + 3 * Minute);
    }
}

// Four of the others help. The fifth may be a player.
void TownBlankets::PlanRequest(const Team& team, std::int64_t day, int number) {
    engine::Random chance = ChanceOf(team.id, day + number);
    const std::int64_t time = day + chance.Range(0, Town::Day);
    People people = AwakeOn(team.Blanket(), time);
    if (time < Now() || people.size() < TeamChat::HelpersForALife) {
        return;
    }
    const std::optional<Line> plea = Choose(team, "asks", people, time, time + 1);
    if (!plea) {
        return;
    }
    Say(team, *plea);
    TeamChat::Message request{.team = team.id,
                              .sender = plea->who->id,
                              .subject = Types::REQUEST_LIVES_TYPE,
                              .text = "{}",
                              .time = time};
    request.id = chat.Write(request);
    std::erase(people, plea->who);
    chance.Shuffle(people);
    people.resize(TeamChat::HelpersForALife - 1);
    for (const Town::Neighbour* helper : people) {
        chat.Help(request, helper->id, time + chance.Range(2 * Minute, RequestLasts));
    }
}

// --- the day

// One of the two words belongs to the hour: a morning and an evening a week, and one on the
// weekend, on other days for each blanket. The other comes in the afternoon.
void TownBlankets::PlanWords(const Team& team, std::int64_t day) {
    const std::int64_t number = Town::OnPlayersClock(day) / Town::Day;
    const std::int64_t weekday = (number + 3) % 7;  // 0: Monday
    const std::int64_t week = (number + 3) / 7;
    const People people = Town::Get().OnBlanket(team.Blanket());
    auto isDay = [&](std::int64_t first) { return weekday == (team.Blanket() + week + first) % 5; };
    if (weekday == 5 + week % 2) {
        Say(team, "weekend", people, day + 8 * Town::Hour, day + 12 * Town::Hour);
    } else if (isDay(0)) {
        Say(team, "morning", people, day + 6 * Town::Hour, day + 9 * Town::Hour);
    } else if (isDay(2)) {
        Say(team, "evening", people, day + 21 * Town::Hour, day + 23 * Town::Hour);
    }
    const engine::Json written = book.First(
        "SELECT 1 FROM team_messages WHERE team = ? AND time BETWEEN ? AND ? AND sender < ?",
        {team.id, day - Town::Day, day + Town::Day, Town::FirstId});
    const char* const afternoon = IsGameNew(day)     ? "update"
                                  : written.IsNull() ? "nothing"
                                  : number % 3 == 0  ? "lost"
                                                     : "won";
    Say(team, afternoon, people, day + 15 * Town::Hour, day + 18 * Town::Hour);
}

void TownBlankets::SeeBuild(std::int64_t build) {
    if (build > 0) {
        book.Run("INSERT OR IGNORE INTO town_builds VALUES (?, ?)", {build, Now()});
    }
}

// The first of all isn't news to anybody.
bool TownBlankets::IsGameNew(std::int64_t day) {
    return !book.First(
                    "SELECT 1 FROM town_builds WHERE seen >= ?"
                    " AND build > (SELECT min(build) FROM town_builds)",
                    {day - Town::Day})
                .IsNull();
}

void TownBlankets::PlanToday(const Team& team) {
    const std::int64_t there = Town::OnPlayersClock(Now());
    const std::int64_t day = Now() - there % Town::Day;
    const engine::Json planned =
        book.First("SELECT planned FROM town_days WHERE team = ?", {team.id});
    // One that lies further ahead was planned before somebody put the clock back.
    const std::int64_t ahead = planned["planned"].Whole() - day;
    if (!team.IsTowns() || (ahead >= 0 && ahead <= Town::Day)) {
        return;
    }
    book.Run("INSERT OR REPLACE INTO town_days VALUES (?, ?)", {team.id, day});
    PlanWords(team, day);
    PlanRequest(team, day, 1);
    PlanRequest(team, day, 2);
}

}  // namespace server
