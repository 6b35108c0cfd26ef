#pragma once

namespace tools {

// Orders of the store of this machine. The game writes them, the game server looks them up.
constexpr const char* OrderTable =
    "CREATE TABLE IF NOT EXISTS store_orders (id TEXT PRIMARY KEY, device TEXT, buyer INTEGER,"
    "    product TEXT, signature TEXT, confirmed INTEGER)";

}  // namespace tools
