#include "tools/shop/SaleCheck.h"

#include <algorithm>
#include <map>

#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/data/Outline.h"
#include "shop/offers/SpecialOfferSO.h"
#include "shop/purchases/IAPSettings.h"
#include "shop/purchases/StoreProductsData.h"

namespace tools {

using engine::Format;
using engine::OutlineLine;

namespace {

// "price 4.99": empty when the line has none.
std::string ValueOf(const OutlineLine& line, std::string_view key) {
    for (const engine::OutlineClause& clause : line.clauses) {
        if (clause.Key() == key && clause.words.size() > 1) {
            return clause.words[1].text;
        }
    }
    return "";
}

double NumberOf(const OutlineLine& line, std::string_view key) {
    return engine::ParseNumber<double>(ValueOf(line, key)).value_or(0);
}

// How many of it stand below "gives".
int AmountIn(const OutlineLine& offer, const std::string& product) {
    for (const OutlineLine& inner : offer.below) {
        for (const OutlineLine& given : inner.below) {
            if (!inner.Empty() && inner.clauses[0].Key() == "gives" && !given.Empty() &&
                given.clauses[0].Key() == product) {
                return static_cast<int>(NumberOf(given, product));
            }
        }
    }
    return 0;
}

class Sales {
public:
    Sales() {
        for (const game::ProductSource* source :
             core::Settings::Get<shop::IAPSettings>().productSources) {
            products.push_back(source->ProductName());
        }
        CheckStore(shop::StoreProductsData::Bank);
        CheckStore(shop::StoreProductsData::Additional);
        CheckOffers("tools:SpecialOffers.txt");
    }

    std::vector<std::string> faults;

private:
    void CheckStore(const std::string& file) {
        for (const auto& sold : engine::Assets::Get<shop::StoreProductsData>(file)->productsData) {
            bank[sold.productKey] = &sold;
            for (const game::RewardData& reward : sold.rewards) {
                CheckProduct(reward.type, Format("{0}.asset: {1}", file, sold.productKey));
            }
        }
    }

    void CheckOffers(const std::string& file) {
        const std::string text = engine::Content::Read(file).value_or("");
        for (const OutlineLine& line : engine::ParseOutline(text, file).lines) {
            CheckOffer(line, file);
        }
    }

    // The offer, what it gives, or one of its packs. `ends`: what it belongs to does.
    void CheckOffer(const OutlineLine& line, const std::string& file, bool ends = false) {
        const std::string place = Format("{0}:{1}", file, line.number);
        const std::string look = ValueOf(line, "look");
        if (!look.empty() && !shop::SpecialOfferSO::Find(look)) {
            faults.push_back(Format("{0}: there is no {1}.asset in ui_main/offers", place, look));
        }
        ends = ends || NumberOf(line, "hours") > 0 || !ValueOf(line, "until").empty();
        if (!ValueOf(line, "instead").empty() || !ValueOf(line, "saves").empty()) {
            CheckSale(line, ends, place);
        }
        const bool areProducts = !line.Empty() && line.clauses[0].Key() == "gives";
        for (const OutlineLine& inner : line.below) {
            if (areProducts && !inner.Empty()) {
                CheckProduct(inner.clauses[0].Key(), Format("{0}:{1}", file, inner.number));
            } else {
                CheckOffer(inner, file, ends);
            }
        }
    }

    // What is crossed out was the price of what the player gets, and will be again.
    void CheckSale(const OutlineLine& line, bool ends, const std::string& place) {
        const std::string instead = ValueOf(line, "instead");
        const auto coins = engine::ParseNumber<double>(instead);
        if (!ends) {
            faults.push_back(Format("{0}: a sale needs an end, \"hours\" or \"until\"", place));
        }
        if (!coins && !bank.contains(instead)) {
            faults.push_back(Format("{0}: the bank has no product \"{1}\"", place, instead));
            return;
        }
        const double before = coins ? *coins : bank[instead]->price;
        const double now = NumberOf(line, coins ? "coins" : "price");
        const int saves = static_cast<int>(100.01 - 100 * now / before);
        if (NumberOf(line, "saves") != saves) {
            faults.push_back(Format("{0}: that saves {1} per cent", place, saves));
        }
        if (!coins) {
            CheckWorth(line, *bank[instead], place);
        }
    }

    void CheckWorth(const OutlineLine& line, const shop::IAPProductData& instead,
                    const std::string& place) {
        for (const game::RewardData& reward : instead.rewards) {
            if (AmountIn(line, reward.type) < reward.amount) {
                faults.push_back(Format("{0}: nobody paid the price of {1} for less than {2} {3}",
                                        place, instead.productKey, reward.amount, reward.type));
            }
        }
    }

    void CheckProduct(const std::string& name, const std::string& place) {
        auto isIt = [&](const std::string& known) {
            return engine::Lower(known) == engine::Lower(name);
        };
        if (std::ranges::none_of(products, isIt)) {
            faults.push_back(Format("{0} gives \"{1}\", which is none of {2}", place, name,
                                    engine::Join(products, ", ")));
        }
    }

    std::vector<std::string> products;
    std::map<std::string, const shop::IAPProductData*> bank;
};

}  // namespace

std::vector<std::string> FaultsOfSales() {
    return Sales().faults;
}

}  // namespace tools
