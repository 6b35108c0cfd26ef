#include <algorithm>

#include "engine/base/Files.h"
#include "server/Command.h"
#include "server/Settings.h"

namespace server {

using engine::Json;

static Json ParseText(const std::string& text) {
    return Json::Parse(text).value_or(Json());
}

// The store of this machine keeps its orders beside the accounts. A real one is asked.
static bool StoreKnows(const Json& bought, const std::string& signature) {
    const auto book = Settings::Get().accounts.parent_path() / "store.json";
    const Json orders = ParseText(engine::Files::Read(book).value_or(""));
    for (const Json& order : orders.GetItems()) {
        if (order["id"] == bought["orderId"] && order["product"] == bought["productId"]) {
            return order["signature"].Text() == signature;
        }
    }
    return false;
}

// An order belongs to whoever came with it first. They may come again: the game may have ended
// before it could give them what they paid for.
static const Command purchaseVerification(
    "purchase.verification", Who::Player, [](Call& call) -> Reply {
        constexpr int InvalidReceipt = 4;
        Json receipt = ParseText(call.data["receipt"].Text());
        Json bought = ParseText(receipt["json"].Text());
        const std::string order = bought["orderId"].Text();
        if (order.empty() || !StoreKnows(bought, receipt["signature"].Text())) {
            throw Refusal(InvalidReceipt, "the store knows nothing of it");
        }
        const Account* owner = call.accounts->WithOrder(order);
        if (owner && owner != call.player) {
            throw Refusal(InvalidReceipt, "somebody else has bought it");
        }
        if (!owner) {
            call.player->orders.push_back(order);
            call.accounts->Save();
        }
        return Json::Object({{"id", order}, {"test", true}, {"deposits", Json::List()}});
    });

}  // namespace server
