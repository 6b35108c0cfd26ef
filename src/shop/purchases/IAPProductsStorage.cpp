/*
 * Holds the products by key and hands out plain pointers to them, which stay valid because a
 * product that loses its place moves to `replaced` instead of being destroyed. Offers that
 * somebody began to pay are also written to the preferences as a JSON list. After a restart
 * AddSavedProducts makes products of that list again, and GetItemAsPaid looks into it when a
 * purchase arrives.
 */
#include "shop/purchases/IAPProductsStorage.h"

#include "engine/base/Fault.h"
#include "engine/base/Preferences.h"
#include "engine/data/RecordJson.h"
#include "shop/purchases/SpecialOfferProductData.h"

namespace shop {

namespace Preferences = engine::Preferences;
using engine::Json;

IAPProduct* IAPProductsStorage::GetItemByProductKey(const std::string& key) const {
    auto found = _dict.find(key);
    return found == _dict.end() ? nullptr : found->second.get();
}

std::vector<IAPProduct*> IAPProductsStorage::GetProducts() const {
    std::vector<IAPProduct*> all;
    for (const auto& [key, product] : _dict) {
        all.push_back(product.get());
    }
    return all;
}

std::vector<IAPProduct*> IAPProductsStorage::GetBankProducts() const {
    std::vector<IAPProduct*> sold;
    // The list holds keys, not products, so one that was added later under the same key is shown
    // in the old one's position.
    for (const std::string& key : _bankProducts) {
        sold.push_back(GetItemByProductKey(key));
    }
    return sold;
}

void IAPProductsStorage::AddNewProductItem(std::shared_ptr<IAPProduct> product) {
    // A new key gets an empty place here, so there is something to keep only when the key was
    // known.
    std::shared_ptr<IAPProduct>& place = _dict[product->Key];
    if (place) {
        replaced.push_back(place);
    }
    place = std::move(product);
}

void IAPProductsStorage::AddBankProduct(std::shared_ptr<IAPProduct> product) {
    // The key has to be read before the move, which leaves `product` empty.
    _bankProducts.push_back(product->Key);
    AddNewProductItem(std::move(product));
}

// --- offers that are being paid

static constexpr const char* SAVED_PRODUCT = "SAVED_PRODUCT";

static Json ReadSaved() {
    // Missing or unreadable text counts as an empty list.
    Json saved = Json::Parse(Preferences::GetText(SAVED_PRODUCT)).value_or(Json::List());
    return saved.IsObject() ? Json::List({saved}) : saved;  // once there was room for one
}

void IAPProductsStorage::SaveOfferProduct(ISpecialOfferProduct& offer) {
    constexpr std::size_t Kept = 20;  // the store gives up long before
    SpecialOfferProductData data(offer);
    // The new offer goes first and an older entry with its key is left out, so each save leaves
    // one entry for that key. With 20 others saved, the new one and the first 19 of them stay, and
    // the last is dropped.
    Json offers = Json::List({Json::Parse(engine::WriteRecord(data)).value_or(Json())});
    const Json saved = ReadSaved();
    for (const Json& other : saved.GetItems()) {
        if (other["k"].Text() != data.GetProductKey() && offers.GetItems().size() < Kept) {
            offers.Add(other);
        }
    }
    Preferences::SetText(SAVED_PRODUCT, offers.Write());
    Preferences::Flush();
}

static std::vector<std::unique_ptr<IAPProduct>> ReadSavedProducts(IPaymentSystem& payment) {
    std::vector<std::unique_ptr<IAPProduct>> products;
    const Json saved = ReadSaved();
    for (const Json& offer : saved.GetItems()) {
        // Each entry is read on its own, so a broken one doesn't cost the others.
        engine::Try("An offer that is being paid can't be read", [&] {
            SpecialOfferProductData data;
            engine::ReadRecord(data, offer);
            if (!data.GetProductKey().empty()) {
                products.push_back(payment.CreateProductBySpecialOffer(data));
            }
        });
    }
    return products;
}

void IAPProductsStorage::AddSavedProducts(IPaymentSystem& payment) {
    for (auto& product : ReadSavedProducts(payment)) {
        // What is in the storage already wins over what was saved, so the present offers have to
        // be added before this is called.
        if (!GetItemByProductKey(product->Key)) {
            AddNewProductItem(std::move(product));
        }
    }
}

IAPProduct* IAPProductsStorage::GetItemAsPaid(const std::string& key, IPaymentSystem& payment) {
    // One that gives nothing by itself gives what was in it when somebody began to pay.
    IAPProduct* sold = GetItemByProductKey(key);
    // A plain product with contents of its own is given as it is. An offer, an empty product or an
    // unknown key is looked up among the saved ones first.
    if (sold && !sold->IsOfferProduct && !sold->ProductsPack->Products().empty()) {
        return sold;
    }
    for (auto& product : ReadSavedProducts(payment)) {
        if (product->Key == key) {
            // The product was made just for this call. The storage keeps it, or the returned
            // pointer would dangle.
            replaced.push_back(std::move(product));
            return replaced.back().get();
        }
    }
    // Nothing was saved under the key: the present product has to do, or null when there is none.
    return sold;
}

}  // namespace shop
