#include "events/tournaments/windows/UITournamentResultPopup.h"

#include <utility>

#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "events/tournaments/leaderboard/SeatOf.h"
#include "ui/toolkit/IfThere.h"

namespace events {

FIELDS(UITournamentResultPopup, tableName, overviewText, scoreText, rankIcon, rankText, rankSprites,
       seats)

void UITournamentResultPopup::SetData(std::string table, int score, int rank) {
    results.push_back({std::move(table), score, rank});
}

void UITournamentResultPopup::OpenWindow() {
    if (!IsWindowVisible() && !results.empty()) {
        Show(results.front());
        results.pop_front();
    }
    UIRewardPopupNew::OpenWindow();
}

void UITournamentResultPopup::Show(const Result& result) {
    ui::SetTextIfThere(tableName, result.table);
    ui::SetTextIfThere(overviewText,
                       engine::Format(core::Language::Get("Table.Place", "Events"), result.rank));
    ui::SetTextIfThere(scoreText, PointsText(result.score));
    ui::SetTextIfThere(rankText, std::to_string(result.rank));
    const engine::PictureName* icon = PictureOf(rankSprites, result.rank);
    rankIcon->Object().SetActive(icon);
    rankText->Object().SetActive(!icon);
    rankIcon->picture = icon ? *icon : engine::PictureName();
    const int own = static_cast<int>(SeatOf(static_cast<float>(result.rank) - 1));
    for (int seat = 0; seat < std::ssize(seats); ++seat) {
        seats[seat]->SetActive(seat == own);
    }
}

}  // namespace events
