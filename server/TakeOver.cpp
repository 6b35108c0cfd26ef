#include "server/TakeOver.h"

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "server/game/Players.h"
#include "tools/store/OrderTable.h"

namespace server {

using engine::Json;
namespace fs = std::filesystem;

static Json ReadOldAccounts(const fs::path& file) {
    return Json::Parse(engine::Files::Read(file).value_or("")).value_or(Json())["accounts"];
}

// Nobody knows any more on which device they were made.
static void TakeOverOrders(engine::Database& book, const fs::path& file) {
    book.Make(tools::OrderTable);
    const Json orders = Json::Parse(engine::Files::Read(file).value_or("")).value_or(Json());
    for (const Json& order : orders.GetItems()) {
        book.Run("INSERT OR IGNORE INTO store_orders VALUES (?, '', 0, ?, ?, ?)",
                 {order["id"], order["product"], order["signature"], order["confirmed"].Bool()});
    }
}

void TakeOverOldFiles(const fs::path& file) {
    const fs::path renamed = file.native() + ".old";
    if (ReadOldAccounts(file).IsList()) {  // somebody still names the old file itself
        fs::rename(file, renamed);
    }
    // It is there from another start, too, which has ended before it was read.
    const fs::path old = fs::exists(renamed) ? renamed : file.parent_path() / "accounts.json";
    engine::Database book(file);  // others wait until it is done
    const Json accounts = ReadOldAccounts(old);
    if (!accounts.IsList()) {
        return;
    }
    Players(book).TakeOver(accounts);
    TakeOverOrders(book, file.parent_path() / "store.json");
    book.Commit();
    fs::rename(old, old.native() + ".taken");
    engine::Log::Info("The players of {0} are in {1} now", old.native(), file.native());
}

}  // namespace server
