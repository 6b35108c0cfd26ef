#include "server/Command.h"
#include "server/game/Gifts.h"

namespace server {

using engine::Json;

// Letters are the game's own, and else players only have lives for each other, one at a time:
// nobody gets rich by what a changed game says.
static void RefuseWhatNobodyGives(const Gifts::Kind& kind, std::int64_t amount) {
    constexpr int Lives = 2;
    const bool isLetter = kind.type == 0 && amount == 0 && !kind.message.empty();
    if (!isLetter && (kind.type != Lives || amount != 1)) {
        throw Refusal(1, "players don't give each other that");
    }
}

// Awaits UIFriend: "fb:" and a number is a friend in the social network.
static const Command giftsSend("gifts_v2.send", Who::Player, [](Call& call) -> Reply {
    const Gifts::Kind kind{call.data["typeId"].Whole(), call.data["requests"].Bool(),
                           call.data["message"].Text()};
    const std::int64_t amount = call.data["amount"].Whole();
    RefuseWhatNobodyGives(kind, amount);
    Players players(*call.book);
    Gifts gifts(*call.book);
    bool isSent = false;
    for (const Json& id : call.data["to"].GetItems()) {
        const std::optional<Player> to = players.WithId(id.Whole());
        if (to && to->id != call.player->id) {
            gifts.Send(*call.player, *to, kind, amount);
            isSent = true;
        }
    }
    return isSent ? Reply(Json()) : Refusal(2, "there is nobody of that number");
});

}  // namespace server
