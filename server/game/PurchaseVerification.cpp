#include "server/Command.h"
#include "tools/store/OrderTable.h"

namespace server {

using engine::Json;

static Json ParseText(const std::string& text) {
    return Json::Parse(text).value_or(Json());
}

// The store of this machine keeps its orders in the same book. A real one is asked.
static bool StoreKnows(engine::Database& book, const Json& bought, const std::string& signature) {
    book.Make(tools::OrderTable);
    const Json order = book.First("SELECT * FROM store_orders WHERE id = ? AND product = ?",
                                  {bought["orderId"], bought["productId"]});
    return !order.IsNull() && order["signature"].Text() == signature;
}

// An order belongs to whoever came with it first. They may come again: the game may have ended
// before it could give them what they paid for.
static const Command purchaseVerification(
    "purchase.verification", Who::Player, [](Call& call) -> Reply {
        constexpr int InvalidReceipt = 4;
        Json receipt = ParseText(call.data["receipt"].Text());
        Json bought = ParseText(receipt["json"].Text());
        const std::string order = bought["orderId"].Text();
        if (order.empty() || !StoreKnows(*call.book, bought, receipt["signature"].Text())) {
            throw Refusal(InvalidReceipt, "the store knows nothing of it");
        }
        Players players(*call.book);
        const std::optional<Player> owner = players.WhoPaidFor(order);
        if (owner && owner->id != call.player->id) {
            throw Refusal(InvalidReceipt, "somebody else has bought it");
        }
        if (!owner) {
            players.AddOrder(order, *call.player);
        }
        return Json::Object({{"id", order}, {"test", true}, {"deposits", Json::List()}});
    });

}  // namespace server
