#include "server/town/Town.h"

#include <algorithm>
#include <limits>

#include "engine/base/Clock.h"
#include "engine/base/Files.h"
#include "engine/base/FindIn.h"
#include "engine/data/Outline.h"
#include "engine/data/Xml.h"
#include "server/ReadFile.h"
#include "server/Settings.h"
#include "server/town/Fate.h"

namespace server {

FIELDS(Town::Hours, id, from, to, wakes, sleeps, wins, weekend)
FIELDS(Town::Neighbour, name, who, plays, face, voice, isFriend, blanket)
FIELDS(Town::Saying, occasion, voice, text)
FIELDS(Town::Blanket, name, badge, isClosed, level, description)
FIELDS(Town, hours, lines, blankets, people)

// What chance decides for somebody, the same whenever it is asked.
static engine::Random Fate(const Town::Neighbour& one, std::int64_t day) {
    return FateOf(static_cast<std::uint64_t>(one.id) * 1'000'003 + static_cast<std::uint64_t>(day));
}

static std::map<std::string, std::string> ReadTranslations(const std::filesystem::path& file) {
    std::map<std::string, std::string> texts;
    const std::string text = engine::Files::Read(file).value_or("");
    for (const engine::OutlineLine& line : engine::ParseOutline(text, file.native()).lines) {
        if (!line.Empty() && line.clauses[0].words.size() == 2) {
            texts[line.clauses[0].words[0].text] = line.clauses[0].words[1].text;
        }
    }
    return texts;
}

// Of the main line, which stands first in the list: the first that isn't there.
static int EndOfLevels(const std::filesystem::path& content) {
    const auto list = engine::Files::Read(content / "settings_levels/Levels/Match3Levels.xml");
    std::string fault;
    const std::optional<engine::Xml> all = engine::Xml::Parse(list.value_or(""), fault);
    const engine::Xml* part = all ? &*all : nullptr;
    for (const char* name : {"LevelGroupData", "LevelGroup", "LevelData"}) {
        part = part ? part->FindChild(name) : nullptr;
    }
    return part ? static_cast<int>(part->children.size()) + 1 : std::numeric_limits<int>::max();
}

Town::Town(const std::filesystem::path& folder)
    : endOfLevels(EndOfLevels(folder.parent_path().parent_path())) {
    ReadFile(folder / "Neighbours.txt", StaticType(), this);
    for (std::size_t i = 0; i < people.size(); ++i) {
        people[i].id = FirstId + static_cast<std::int64_t>(i);
    }
    for (const char* language : {"DE", "RU", "ZH_CN"}) {
        translations[language] = ReadTranslations(folder / (std::string(language) + ".txt"));
    }
}

const Town& Town::Get() {
    static const Town town(Settings::Get().content / "tools/town");
    return town;
}

const Town::Neighbour* Town::WithId(std::int64_t id) const {
    return engine::FindIn(people, id, &Neighbour::id);
}

template <class Choice>
static std::vector<const Town::Neighbour*> Those(const std::vector<Town::Neighbour>& people,
                                                 const Choice& isMeant) {
    std::vector<const Town::Neighbour*> chosen;
    for (const Town::Neighbour& one : people) {
        if (isMeant(one)) {
            chosen.push_back(&one);
        }
    }
    return chosen;
}

std::vector<const Town::Neighbour*> Town::Friends() const {
    return Those(people, [](const Neighbour& one) { return one.isFriend; });
}

std::vector<const Town::Neighbour*> Town::OnBlanket(std::int64_t number) const {
    return Those(people, [number](const Neighbour& one) { return one.blanket == number; });
}

const Town::Hours& Town::HoursOf(const Neighbour& one) const {
    static const Hours never;
    const Hours* found = engine::FindIn(hours, one.plays, &Hours::id);
    return found ? *found : never;
}

// Some are awake beyond midnight.
static bool IsBetween(std::int64_t hour, int from, int to) {
    return from <= to ? hour >= from && hour < to : hour >= from || hour < to;
}

bool Town::IsAwake(const Neighbour& one, std::int64_t now) const {
    return IsBetween(now % Day / Hour, HoursOf(one).wakes, HoursOf(one).sleeps);
}

std::int64_t Town::OnPlayersClock(std::int64_t moment) {
    return moment + engine::Clock::ZoneOffset(moment);
}

std::int64_t Town::LastAwake(const Neighbour& one, std::int64_t now) const {
    std::int64_t time = now;
    while (!IsAwake(one, time) && time > now - Day) {
        time -= Hour;
    }
    return time;
}

// Those of a night belong to the day on which it began.
void Town::AddWinsOfDay(const Neighbour& one, std::int64_t day,
                        std::vector<std::int64_t>& wins) const {
    const Hours& plays = HoursOf(one);
    const bool isWeekend = (day + 4) % 7 == 0 || (day + 4) % 7 == 6;  // 1970 began on a Thursday
    const int usual = isWeekend ? plays.weekend : plays.wins;
    const int length = (plays.to - plays.from + 24) % 24;
    engine::Random fate = Fate(one, day);
    const int won = usual == 0 ? 0 : fate.Range(usual - usual / 2, usual + usual / 2 + 1);
    for (int i = 0; i < won; ++i) {
        wins.push_back(day * Day + plays.from * Hour + fate.Range(0, length * Hour));
    }
}

std::vector<std::int64_t> Town::Wins(const Neighbour& one, std::int64_t from,
                                     std::int64_t to) const {
    std::vector<std::int64_t> wins;
    for (std::int64_t day = from / Day - 1; day <= to / Day; ++day) {
        AddWinsOfDay(one, day, wins);
    }
    std::erase_if(wins, [=](std::int64_t time) { return time < from || time >= to; });
    std::ranges::sort(wins);
    return wins;
}

int Town::Level(const Neighbour& one, std::int64_t now) const {
    constexpr std::int64_t Founded = 1'767'225'600;  // the first of January 2026
    constexpr std::int64_t WinsForALevel = 60;
    const Hours& plays = HoursOf(one);
    const std::int64_t wins = (plays.wins * 5 + plays.weekend * 2) * (now - Founded) / (7 * Day);
    engine::Random fate = Fate(one, 0);
    const int level =
        fate.Range(12, 90) + static_cast<int>(std::max<std::int64_t>(wins / WinsForALevel, 0));
    return std::min(level, endOfLevels);
}

std::vector<std::string> Town::LinesOf(const Neighbour& one, const std::string& occasion) const {
    std::vector<std::string> texts;
    for (const Saying& line : lines) {
        if (line.occasion == occasion && line.voice == one.voice) {
            texts.push_back(line.text);
        }
    }
    return texts;
}

std::string Town::Say(const std::string& text, const std::string& language) const {
    const auto texts = translations.find(language);
    if (texts == translations.end()) {
        return text;
    }
    const auto found = texts->second.find(text);
    return found == texts->second.end() ? text : found->second;
}

}  // namespace server
