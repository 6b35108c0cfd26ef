#pragma once

#include <string>
#include <vector>

#include "shop/offers/SpecialOffer.h"
#include "shop/purchases/IPaymentHandler.h"

namespace shop {

class IAPProduct;

// What statistics hear of the bank and of offers.
struct BankReports {
    static void Visit();  // whoever comes, whether there is a store or not
    static void Open(const std::vector<std::string>& shownProducts);
    static void OpenMore();  // the page with all that there is
    static void Purchase(const IAPProduct& product, TXN_RESULT result,
                         const std::string& purchaseName, bool isNewDepositor);
    static void OfferPurchase(ISpecialOffer& offer, const IAPProduct& product, TXN_RESULT result,
                              const std::string& purchaseName, bool isNewDepositor, int timeToEnd);
    static void ShowUp(ISpecialOffer& offer);
    // A pack of an offer that gives something more when it is sold out.
    static void PackOfOffer(ISpecialOffer& pack, const std::string& purchaseName, float price,
                            bool isNewDepositor, int timeToEnd);
    // What an offer gave, piece by piece.
    static void Given(game::ProductsPack& pack, const SpecialOffer& offer, int coins);
};

}  // namespace shop
