/*
 * Lays out a board as pooled rows plus one separate panel for the player, and moves that panel
 * from the old place to the new. SetData copies the board, builds the rows and starts a tween;
 * each of its steps goes through SitAt, which sets `place`, shifts the rows, and scrolls.
 * EachLateStep then keeps the player's panel within view and loads faces near it. Places inside
 * count from 0 and may be fractions, while ranks count from 1.
 */
#include "events/tournaments/leaderboard/UITournamentUsersContainer.h"

#include <algorithm>
#include <cmath>
#include <ranges>

#include "social/profile/ShowFace.h"

namespace events {

using engine::Axis;
using engine::Vec2;

FIELDS(UITournamentUsersContainer, scrollrect, templateUser, selfPanel, userHeight,
       minScrollDuration, scrollDurationPerUser, scrollStartDelay, firstTimeScrollFromBottom,
       IsFlyFromLastPosition, moved)

void UITournamentUsersContainer::Clear() {
    // The tween goes first, since its steps call SitAt, which works on the rows and the place
    // being cleared here.
    glide.Kill();
    for (const auto& row : m_userPanels | std::views::reverse) {
        row->Object().SetActive(false);
        m_elementsPool->Push(*row);
    }
    m_userPanels.clear();
    m_selfPos = -1;
    selfPanel->Object().SetActive(false);
}

void UITournamentUsersContainer::SetData(const TournamentLeaderBoardData& data, int lastPosition) {
    // Has to be read before Clear, which ends the glide and resets m_selfPos. If the player is
    // gliding to place 4 and the new call also says 4, the row goes on from where it is.
    const bool isUnderWay = IsGliding() && lastPosition == SelfPosition();
    Clear();
    m_leaderBoardData = data;
    std::vector<TournamentUserLeaderBoardData>& users = m_leaderBoardData.list;
    for (int i = 0; i < std::ssize(users); ++i) {
        // The order of the list decides the rank; whatever rank came with the data is overwritten.
        users[i].rank = i + 1;
        // Only the first row marked as the player's gets the panel; a second one would become an
        // ordinary row.
        if (users[i].mine && m_selfPos < 0) {
            m_selfPos = i;
            // The rows get addresses within the member copy, because `data` may be gone after this
            // call. The list must not grow while they are shown.
            selfPanel->SetOrigin(&users[i]);
            selfPanel->Object().SetActive(true);
        } else {
            AddRow(users[i]);
        }
    }
    selfPanel->Object().SetSiblingIndex(std::ssize(Object().Children()));  // above the others
    // The player's row counts too, as its gap takes up room: 10 users of 120 make 1200.
    scrollrect->content->SetSize(Way(), userHeight * static_cast<float>(users.size()));
    // Takes the present position as its own, so the list is led again even if the player had
    // scrolled it before.
    ledTo = scrollrect->Position();
    if (m_selfPos < 0) {
        SitAt(static_cast<float>(users.size()));  // below all: no gap
        ScrollTo(0);
        return;
    }
    SitAt(isUnderWay ? place : static_cast<float>(FirstPlace(lastPosition)));
    Glide(isUnderWay ? 0 : scrollStartDelay);
}

void UITournamentUsersContainer::AddRow(TournamentUserLeaderBoardData& user) {
    if (!m_elementsPool) {
        m_elementsPool.emplace(*templateUser, &Object());
    }
    UITournamentUser& row = m_elementsPool->Pop();
    row.Object().SetActive(true);
    row.SetOrigin(&user);
    m_userPanels.push_back(&row);
}

// Gives an index from 0. Among 50 users a last position of 12 gives 11; an unknown 0 or an
// outdated 60 gives 49, or the present place if firstTimeScrollFromBottom is off. Starting at the
// present place means no glide.
int UITournamentUsersContainer::FirstPlace(int lastPosition) const {
    const int count = static_cast<int>(m_leaderBoardData.list.size());
    if (!IsFlyFromLastPosition) {
        return m_selfPos;
    }
    if (lastPosition >= 1 && lastPosition <= count) {
        return lastPosition - 1;
    }
    return firstTimeScrollFromBottom ? count - 1 : m_selfPos;
}

// --- on its way

void UITournamentUsersContainer::Glide(float delay) {
    // No way to go means SitAt has already put everything in its final place.
    const float way = std::abs(static_cast<float>(m_selfPos) - place);
    if (way == 0) {
        return;
    }
    // Long ways take longer, but short ones have a minimum: with 0.1 per user and at least 1, 20
    // places take 2 and 5 places take 1.
    glide = engine::Tween::Value(this, place, static_cast<float>(m_selfPos),
                                 std::max(minScrollDuration, scrollDurationPerUser * way),
                                 [this](float at) { SitAt(at); });
    glide.SetEase(engine::Ease::InOutCubic).SetDelay(delay);
}

// The others lie one below the other, with a gap as long as a row where the player sits. On its way
// the gap opens before the player and closes behind.
void UITournamentUsersContainer::SitAt(float newPlace) {
    place = newPlace;
    for (int i = 0; i < std::ssize(m_userPanels); ++i) {
        const float at = static_cast<float>(i);
        // With the player at 2.5, row 1 stays at 1, row 2 is halfway at 2.5 and row 3 has moved on
        // to 4. Index i is the place a row would have without the player.
        Put(*m_userPanels[i], at + std::clamp(at - place + 1, 0.f, 1.f));
    }
    if (m_selfPos >= 0) {
        // The rank comes from `place`, not from where the panel is drawn, as that may be held at
        // the edge of the view.
        selfPanel->SetRank(static_cast<int>(std::lround(place)) + 1);
        ScrollTo(place);
        moved(place);
    }
}

void UITournamentUsersContainer::Put(UITournamentUser& row, float at) {
    Vec2 position = templateUser->Object().Rect()->AnchoredPosition();  // that of the first
    engine::Along(Way(), position) += userHeight * (Way() == Axis::Vertical ? -at : at);
    row.Object().Rect()->SetAnchoredPosition(position);
    // SetRank renews texts and pictures, so it is called only when the rounded place changes. The
    // player's panel is left out, since `at` is then its clamped position.
    if (const int rank = static_cast<int>(std::lround(at)) + 1;
        &row != selfPanel && rank != row.Rank()) {
        row.SetRank(rank);
    }
}

// --- what is seen of the list

Axis UITournamentUsersContainer::Way() const {
    return scrollrect->axes == engine::ScrollAxes::Horizontal ? Axis::Horizontal : Axis::Vertical;
}

float UITournamentUsersContainer::ViewLength() const {
    return engine::Along(Way(), scrollrect->Object().Rect()->Size());
}

// How much of the list has no room in it ...
float UITournamentUsersContainer::Hidden() const {
    return std::max(0.f, engine::Along(Way(), scrollrect->content->Size()) - ViewLength());
}

// ... and how much of that lies before what is seen.
float UITournamentUsersContainer::Scrolled() const {
    const float position = engine::Along(Way(), scrollrect->Position());
    // A vertical position counts from the bottom, with 1 at the top: with 600 hidden, 0.75 means
    // 150 scrolled.
    return Hidden() * (Way() == Axis::Vertical ? 1 - position : position);
}

// That place is in the middle, as far as the list goes. Whoever moves it meanwhile has it.
void UITournamentUsersContainer::ScrollTo(float at) {
    constexpr float Nothing = 0.0001f;
    // A position other than the one left here last time means somebody else moved the list.
    // Leading then stops until SetData or ScrollToSelf sets `ledTo` again.
    if (!ledTo || Distance(*ledTo, scrollrect->Position()) > Nothing) {
        ledTo.reset();
        return;
    }
    // For place 4, rows of 120 and a view of 600, the middle is 4.5 * 120 - 300 = 240. With 600
    // hidden that is part 0.4, or a vertical position of 0.6.
    const float middle = (at + 0.5f) * userHeight - ViewLength() / 2;
    const float part = Hidden() > 0 ? engine::Clamp01(middle / Hidden()) : 0;
    scrollrect->SetPosition(Way(), Way() == Axis::Vertical ? 1 - part : part);
    // Read back instead of computed, so that an adjustment by the scroll view isn't mistaken for
    // the player's hand.
    ledTo = scrollrect->Position();
}

void UITournamentUsersContainer::ScrollToSelf() {
    // An explicit call takes the lead back, even after the player has scrolled. Without a row of
    // their own it goes to the top.
    ledTo = scrollrect->Position();
    ScrollTo(static_cast<float>(std::max(0, m_selfPos)));
}

void UITournamentUsersContainer::EachLateStep() {
    const float first = Scrolled() / userHeight;
    const float seen = ViewLength() / userHeight;
    for (int i = 0; i < std::ssize(m_userPanels); ++i) {
        const float at = static_cast<float>(i);
        // Faces are loaded a little ahead: 150 scrolled with rows of 120 makes first 1.25, and a
        // view of five rows then covers indexes 0 to 7.
        if (m_userPanels[i]->needAvatar && at > first - 2 && at < first + seen + 1) {
            GetAvatar(*m_userPanels[i]);
        }
    }
    if (m_selfPos >= 0) {
        // With first 1.25 and five rows in view, place 9 is held at 5.25, the lower edge. The
        // inner max keeps the upper bound from falling below the lower when the view is shorter
        // than a row, as std::clamp requires.
        Put(*selfPanel, std::clamp(place, first, std::max(first, first + seen - 1)));
        if (selfPanel->needAvatar) {
            GetAvatar(*selfPanel);
        }
    }
}

void UITournamentUsersContainer::GetAvatar(UITournamentUser& row) {
    // Cleared first, so the late step doesn't ask again until the row gets a new origin.
    row.needAvatar = false;
    if (row.Origin()->isTeam && row.badge) {
        row.badge->Show(row.Origin()->aid);
    } else if (row.avatar) {
        social::ShowFace(*row.avatar, row.Origin()->aid, row.Origin()->fb);
    }
}

}  // namespace events
