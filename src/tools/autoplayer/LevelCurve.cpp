#include "tools/autoplayer/LevelCurve.h"

#include <cmath>

#include "engine/base/Format.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "tools/autoplayer/LevelNames.h"

namespace tools {

using engine::Format;

// --- how it should be

std::string LevelCurve::Band::Judge(int percent, int games) const {
    const double share = percent / 100.;
    const double chance = 200 * std::sqrt(share * (1 - share) / games);
    const bool isHard = percent + chance < least;
    const bool isEasy = percent - chance > most;
    return isHard || isEasy
               ? Format("{0} than {1} to {2} %", isHard ? "harder" : "easier", least, most)
               : "";
}

static bool IsHard(const settings::LevelBalanceGroup& line, int number) {
    return number >= 1 && number <= std::ssize(line.levels) &&
           line.levels[static_cast<std::size_t>(number - 1)].complexity > 0;
}

// It ends with its moves, and nobody wins it.
static bool IsRace(const std::string& level) {
    return LevelNames::Find(level)->type == core::Match3Type::EventWithOwnCurrency;
}

// The main line lets newcomers win. Then it goes up and down: ordinary levels, a hard one that says
// so, and a present behind it.
LevelCurve LevelCurve::Of(const game::PlayedLevel& level) {
    constexpr int LastThatAllWin = 8, LastOfNewcomers = 24;
    const settings::LevelBalanceGroup* line =
        match3::LevelLoadController::GetBalanceGroupByTypeAndKey(level.type, level.key);
    if (!line || level.type != core::Match3Type::Default) {
        return {.casual = {55, 95}, .practised = {65, 100}};
    }
    if (IsHard(*line, level.number)) {
        return {.casual = {35, 42}, .practised = {45, 55}};
    }
    if (level.number <= LastThatAllWin) {
        return {.casual = {98, 100}, .practised = {99, 100}};
    }
    if (level.number <= LastOfNewcomers) {
        return {.casual = {78, 98}, .practised = {85, 100}};
    }
    if (IsHard(*line, level.number - 1)) {
        return {.casual = {80, 88}, .practised = {86, 95}};
    }
    return {.casual = {60, 80}, .practised = {70, 90}};
}

// --- how it is

PlayedByPeople::PlayedByPeople(const AutoplayOrder& order)
    : level(order.level),
      times(order.times),
      casual(PlayOnce(order, 3)),
      practised(PlayOnce(order, 5)) {
    if (!IsRace(level)) {
        PlayUntilWon(order);
    }
}

PassRate PlayedByPeople::PlayOnce(AutoplayOrder order, int sees) {
    order.terms.sees = sees;
    const TriedLevel tried(level, order.terms);
    const Trials trials = tried.Play(order);
    faults += tried.WhatIsWrong(trials);
    moves = tried.Moves();
    return {trials, moves};
}

void PlayedByPeople::PlayUntilWon(AutoplayOrder order) {
    constexpr int Soon = 6, Most = 20;
    order.terms.sees = 1;
    std::vector<TriedLevel> afterLosses;
    for (int& losses = order.terms.losses; losses < Most; ++losses) {
        afterLosses.emplace_back(level, order.terms);
    }
    int all = 0, late = 0;
    for (int player = 0; player < times; ++player) {
        std::uint64_t seed = order.firstSeed + player * Most;
        int losses = 0;
        while (losses < Most && !afterLosses[losses].IsWon(afterLosses[losses].Play(seed++))) {
            ++losses;
        }
        all += losses + 1;
        late += losses >= Soon;
    }
    tries = static_cast<double>(all) / times;
    percentLate = late * 100 / times;
}

std::string PlayedByPeople::Remarks() const {
    constexpr int MostLate = 10;
    if (IsRace(level)) {
        return "  (a race, which nobody wins)";
    }
    const LevelCurve curve = LevelCurve::Of(*LevelNames::Find(level));
    std::string remarks;
    auto add = [&](const std::string& player, const std::string& judged) {
        remarks += judged.empty() ? "" : Format("  <- {0}{1}", player, judged);
    };
    add("", curve.casual.Judge(casual.percent, times));
    add("practised: ", curve.practised.Judge(practised.percent, times));
    if (!LevelCurve::Band{.most = MostLate}.Judge(percentLate, times).empty()) {
        add("", Format("{0} % need more than six tries", percentLate));
    }
    return remarks;
}

std::string PlayedByPeople::Row() const {
    return Format(
        "{0,3}  {1,2} moves: {2,3} %, practised {3,3} %, {4,4:F1} left; {5:F1} tries; "
        "{6:F1} events a move{7}{8}",
        level, moves, casual.percent, practised.percent, casual.movesLeft, tries, casual.life,
        faults, Remarks());
}

}  // namespace tools
