#pragma once

#include <string>
#include <vector>

namespace shop {
class ISpecialOffer;
}  // namespace shop

namespace analytics {

// The player and the shop at this moment. shop::BankReports fills it.
struct DTOBankContext {
    int levelId = 0;
    bool isClientDepositor = false;
    std::string fullBundleVer;
    std::vector<int> segments;
};

// How the bank was come to. `isAuto` is "unintended_open", "intended_open" or "auto_open".
struct DTOBankOpenMore : DTOBankContext {
    std::string isAuto;
    std::string triggerSourceId;
    std::string triggerId;
    int timeToEnd = -1;  // of the offer that runs out, if there is one
    bool specialOfferAvailable = false;
};

struct DTOBankOpen : DTOBankOpenMore {
    std::vector<std::string> offersShowed;
};

struct DTOBankPurchase : DTOBankOpenMore {
    std::string purchaseName;
    float price = 0;
    bool isFullBank = false;  // all that there is could be seen
    std::string result;
    bool isNewDepositor = false;
};

struct DTOOfferShowUp : DTOBankContext {
    shop::ISpecialOffer* specialOffer = nullptr;
    std::vector<std::string> offersShowed;
    int timeToEnd = 0;
    bool isAuto = false;
};

struct DTOOfferPurchase : DTOOfferShowUp {
    std::string purchaseName;
    float price = 0;
    std::string result;
    bool isNewDepositor = false;
};

// One pack of an offer that has several.
struct DTOMultiofferPurchase {
    std::string purchaseName;
    float price = 0;
    std::vector<std::string> offersShowed;
    std::vector<int> offersPurchased;  // 1 for each that is sold
    int timeToEnd = 0;
    bool isAuto = false;
    int progress = 0;  // how many are sold
    bool isNewDepositor = false;
    int levelId = 0;
    std::string fullBundleVer;
};

}  // namespace analytics
