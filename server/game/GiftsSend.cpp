#include <algorithm>

#include "server/Command.h"
#include "server/Few.h"
#include "server/game/Gifts.h"
#include "server/game/GivenLives.h"
#include "server/game/JustSent.h"
#include "server/social/People.h"
#include "server/town/TownLives.h"

namespace server {

using engine::Json;

// Letters are the game's own, and else players only have lives for each other, one at a time:
// nobody gets rich by what a changed game says. A plea for nothing could never be met, nor go.
static void RefuseWhatNobodyGives(const Gifts::Kind& kind, std::int64_t amount) {
    constexpr std::size_t Longest = 2000;
    const bool isLetter = kind.type == 0 && amount == 0 && !kind.isRequest && !kind.message.empty();
    if ((!isLetter && (kind.type != Gifts::Lives || amount != 1)) ||
        kind.message.size() > Longest) {
        throw Refusal(1, "players don't give each other that");
    }
}

// "fb:12" is somebody in the friends' network, "12" a player. Of the town both are alike. 0:
// nobody.
static std::int64_t WhoIsMeant(Call& call, const std::string& id) {
    constexpr const char* OfFriends = "fb:";
    if (!id.starts_with(OfFriends)) {
        return Json(id).Whole();
    }
    const std::string person = id.substr(std::string(OfFriends).size());
    const std::int64_t number = Json(person).Whole();
    return number >= Town::FirstId ? number : People(*call.book).PlayerOf(person);
}

static void Send(Call& call, const Player& to, const Gifts::Kind& kind, std::int64_t amount) {
    GivenLives lives(*call.book);
    const std::int64_t from = call.player->id;
    const bool isLife = kind.type == Gifts::Lives && !kind.isRequest;
    if (!kind.message.empty() && Gifts(*call.book).HasManyLetters(to, from)) {
        return;
    }
    const auto when = isLife ? lives.NextFrom(from, to) : engine::Clock::Now();
    if (when) {
        Gifts(*call.book).Send(from, to, kind, amount, *when);
    }
    if (when && isLife) {
        lives.Add(from, to, *when);
    }
}

// Friends give unasked to "fb:12". A life for a number is for who has asked, and takes the plea
// away: one plea brings one life, also when the answer gets lost and the game ends before it tries
// again.
static bool IsNew(Call& call, const std::string& to, const Gifts::Kind& kind) {
    const bool isAnswer = kind.type == Gifts::Lives && !kind.isRequest && Json(to).Whole() != 0;
    return isAnswer ? Gifts(*call.book)
                          .Take(*call.player, Json(to).Whole(),
                                {.type = Gifts::Lives, .isRequest = true})
                    : JustSent(*call.book, call.request.Header("authorization")).Add(to, kind);
}

static const Command giftsSend("gifts_v2.send", Who::Player, [](Call& call) -> Reply {
    const Gifts::Kind kind{call.data["typeId"].Whole(), call.data["requests"].Bool(),
                           call.data["message"].Text()};
    const std::int64_t amount = call.data["amount"].Whole();
    RefuseWhatNobodyGives(kind, amount);
    std::vector<const Town::Neighbour*> town;
    bool isSent = false;
    for (const Json& id : Few(call.data["to"])) {
        const std::int64_t number = WhoIsMeant(call, id.Text());
        const std::optional<Player> to = Players(*call.book).WithId(number);
        if (const Town::Neighbour* neighbour = Town::Get().WithId(number)) {
            town.push_back(neighbour);
        } else if (to && to->id != call.player->id) {
            if (IsNew(call, id.Text(), kind)) {
                Send(call, *to, kind, amount);
            }
            isSent = true;
        }
    }
    if (kind.isRequest && !town.empty()) {
        TownLives(*call.book).Answer(*call.player, town);
    }
    return isSent || !town.empty() ? Reply(Json()) : Refusal(2, "there is nobody of that number");
});

}  // namespace server
