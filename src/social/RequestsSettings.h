#pragma once

#include <string>
#include <vector>

#include "game/products/ProductsPack.h"

namespace social {

// What may lie in the inbox.
class RequestsSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:RequestsSettings";

    // What players give each other: they name it by its source's ProductId().
    game::ProductsPack& DefaultPack() { return defaultPack; }

    // Of that pack, or of any that the game finds by its key. Empty for one that it doesn't know.
    std::vector<game::Product*> Products(const std::string& pack);

    void WhenRead() override { defaultPack.WhenRead(); }

private:
    game::ProductsPack defaultPack;
};

}  // namespace social
