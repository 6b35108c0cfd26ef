#pragma once

#include "statistics/packs/RecordKind.h"

// What the publisher's tracker understands. Its letters are its own.

namespace statistics {

// A device: of now, and of when the game was last left.
inline const RecordKind TrackerClient{"client",
                                      {{"i", 3}, {"v", ""}, {"n", ""}, {"a", ""}, {"ua", ""}}};

inline const RecordKind TrackerUserDTO{"user",
                                       {{"u", ""},   // the player, on the game server
                                        {"a", 121},  // this game
                                        {"n", 30},
                                        {"t", 0},
                                        {"d", 0},   // the player as a number
                                        {"s", ""},  // ... and on the friends' network
                                        {"j", ""},  // who invited them there
                                        {"b", false},
                                        {"r", 0},   // their first start, in milliseconds
                                        {"v", 0},   // now
                                        {"v2", 0},  // the last save that the server took
                                        {"ip", ""},
                                        {"ae", false},  // the game server can be reached
                                        {"f", ""},      // their name
                                        {"l", 0},       // their level
                                        {"w", 0},
                                        {"c", 0},
                                        {"o", ""},                     // their language
                                        {"m", ""},                     // their address
                                        {"gm", 0},                     // their coins
                                        {"ar", engine::Json::List()},  // their age
                                        {"x", ""},                     // their gender
                                        {"tpi", ""},
                                        {"de", engine::Json::List()},
                                        {"bn", ""},
                                        {"bv", ""},
                                        {"os", "android"},
                                        {"ci", engine::Json::Object()},
                                        {"pci", engine::Json::Object()}}};

inline const RecordKind TrackerUserDepositDTO{
    "payment", {{"d", 0}, {"c", ""}, {"v", 0.0}, {"g", 0.0}, {"i", ""}, {"ii", ""}}};

// Each kind of record has a folder of its own name on the player's device.
inline const RecordKind TrackerSignInEventParams{"event_signin",
                                                 {{"u", engine::Json::Object()},
                                                  {"d", engine::Json::List()},
                                                  {"l", ""},
                                                  {"lp", ""},
                                                  {"r", ""},  // who sent the player to the store
                                                  {"ot", 0}}};

inline const RecordKind TrackerUpdateEventParams{"event_update",
                                                 {{"u", engine::Json::Object()},
                                                  {"d", engine::Json::List()},
                                                  {"r", 0},  // why it is told
                                                  {"ot", 0}}};

inline const RecordKind TrackerDepositEventParams{"event_deposit",
                                                  {{"u", engine::Json::Object()},
                                                   {"d", engine::Json::List()},  // all payments
                                                   {"r", 2},
                                                   {"ot", 0}}};

}  // namespace statistics
