#pragma once

#include <string>

namespace shop {

// The places of the game where an offer may be shown: bits, and named sets of them. The server
// calls them by these names.
enum class SpecialOfferLocation {
    None = 0,
    Default = 4,  // the bank with tabs
    Game = 8,     // the park's own screen
    Bank = 16,    // it takes the place of one of the bank's products
    NoLives = 32,
    BankBoosters = 64,
    BankPack = 128,  // the bank with pages
    OutOfMoves = 256,
    TryAgain = 512,
    Dice = 1024,
    DiceOrGame = 1032,
    DefaultOrNoLives = 36,
    BankPackOrNoLives = 160,
    AnyBank = 212,
    All = -1
};

constexpr SpecialOfferLocation operator|(SpecialOfferLocation a, SpecialOfferLocation b) {
    return static_cast<SpecialOfferLocation>(static_cast<int>(a) | static_cast<int>(b));
}
constexpr bool Meet(SpecialOfferLocation a, SpecialOfferLocation b) {
    return (static_cast<int>(a) & static_cast<int>(b)) != 0;
}

// "Game, BankPack", in any case, or a number. Throws for a name that there isn't.
SpecialOfferLocation ReadLocation(const std::string& text);

}  // namespace shop
