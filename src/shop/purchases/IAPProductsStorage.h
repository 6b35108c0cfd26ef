#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "shop/purchases/IPaymentSystem.h"

namespace shop {

// All that can be bought for money, by its key. Nothing leaves: what was begun to be paid yesterday
// may arrive today. Of two with one key the later counts.
class IAPProductsStorage {
public:
    IAPProduct* GetItemByProductKey(const std::string& key) const;  // null when there is none
    std::vector<IAPProduct*> GetProducts() const;
    std::vector<IAPProduct*> GetBankProducts() const;

    void AddNewProductItem(std::shared_ptr<IAPProduct> product);
    void AddBankProduct(std::shared_ptr<IAPProduct> product);

    // The latest offers that somebody began to pay are remembered: when the store hands one over,
    // it may be gone, or give less. There may be several purchases of one on their way.
    static void SaveOfferProduct(ISpecialOfferProduct& offer);
    void AddSavedProducts(IPaymentSystem& payment);
    IAPProduct* GetItemAsPaid(const std::string& key, IPaymentSystem& payment);

private:
    std::map<std::string, std::shared_ptr<IAPProduct>> _dict;
    std::vector<std::shared_ptr<IAPProduct>> replaced;  // somebody may still show them
    std::vector<std::string> _bankProducts;             // their keys, in order
};

}  // namespace shop
