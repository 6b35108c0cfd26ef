#include "tools/shop/SaleCheck.h"

#include <algorithm>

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
            keys.push_back(sold.productKey);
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

    // The offer, what it gives, or one of its packs.
    void CheckOffer(const OutlineLine& line, const std::string& file) {
        const std::string place = Format("{0}:{1}", file, line.number);
        for (const engine::OutlineClause& clause : line.clauses) {
            const std::string value = clause.words.size() > 1 ? clause.words[1].text : "";
            if (clause.Key() == "look" && !shop::SpecialOfferSO::Find(value)) {
                faults.push_back(
                    Format("{0}: there is no {1}.asset in ui_main/offers", place, value));
            }
            if (clause.Key() == "instead" && !engine::ParseNumber<int>(value) &&
                std::ranges::count(keys, value) == 0) {
                faults.push_back(Format("{0}: the bank has no product {1}", place, value));
            }
        }
        const bool areProducts = !line.Empty() && line.clauses[0].Key() == "gives";
        for (const OutlineLine& inner : line.below) {
            if (areProducts && !inner.Empty()) {
                CheckProduct(inner.clauses[0].Key(), Format("{0}:{1}", file, inner.number));
            } else {
                CheckOffer(inner, file);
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

    std::vector<std::string> products, keys;
};

}  // namespace

std::vector<std::string> FaultsOfSales() {
    return Sales().faults;
}

}  // namespace tools
