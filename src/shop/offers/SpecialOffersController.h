#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "core/util/MonoSingleton.h"
#include "core/util/OrderedMap.h"
#include "shop/offers/OfferSegment.h"
#include "shop/offers/SpecialOffer.h"
#include "shop/offers/StoreSale.h"
#include "shop/purchases/IPaymentHandler.h"

namespace shop {

class UIBaseSpecialOfferPopup;

// The offers that there are now, as the game server lists them, and which of them is shown where.
// They come anew after a long absence, so nobody keeps one: keep its id, and ask GetByKey().
class SpecialOffersController : public core::MonoSingleton<SpecialOffersController>,
                                public IPaymentHandler {
    REFLECTED(core::MonoSingleton<SpecialOffersController>)

    // Whose popup the player has opened himself. Statistics want to know.
    bool IsForceOpen = false;

    static inline engine::Event<> OnOffersChanged;  // icons, popups and the bank look again
    static inline engine::Event<> OnSecond;         // for the time that is left
    engine::Event<std::string, TXN_RESULT> OnOfferResultTransaction;

    void Init() override;
    void Reset();
    void AddOffersByJson(const std::string& reply);

    // --- looking for one
    SpecialOffer* GetByKey(const std::string& id);  // null when there is none any more
    bool HasByKey(const std::string& id) { return GetByKey(id) != nullptr; }
    ISpecialOffer* FindOffer(const std::string& id);  // it may also be a pack of one
    std::vector<SpecialOffer*> All();

    using Filter = std::function<bool(const SpecialOffer&)>;
    // Those that the player can have there, the most important first.
    std::vector<SpecialOffer*> GetOffersByPriority(SpecialOfferLocation location,
                                                   const Filter& filter = nullptr);
    std::vector<SpecialOffer*> GetOffersWithHighestPriority(SpecialOfferLocation location);
    // Any of the most important ones, if they pass the filter.
    SpecialOffer* GetOfferWithHighestPriority(SpecialOfferLocation location,
                                              const Filter& filter = nullptr);
    SpecialOffer* GetTimedOffer();  // the one that statistics speak of

    // --- for whom
    const OfferSegment* GetSegmentById(const std::string& id) const;  // null when there is none
    bool IsInAnySegment(const std::vector<std::string>& ids) const;
    std::vector<int> GetActiveSegments() const;
    static std::vector<std::string> ReadSegments(const engine::Json& offer);

    // --- showing them
    static bool IsPlayerFree();  // in the park, and no scene plays

    void UpdateSpecialOfferNotificationOnDefaultLocation();
    std::vector<SpecialOffer*> GetOffersWithIcons();
    // As soon as nothing else goes on in the park.
    void ShowRandomSpecialOffer(SpecialOfferLocation location) { waiting = location; }
    bool ShowSpecialOffer(SpecialOffer& offer);  // now; false when it can't be had
    void CountView(SpecialOffer& offer);
    void ReportSpecialOfferWindowStateChange(bool isOpen);
    void UpdateAfterPurchase();

    // The packs for the bank, filled, the most important first. It gives them their places and
    // opens them; whenever OnOffersChanged, there may be others.
    std::vector<UIBaseSpecialOfferPopup*> InitBankOffers(SpecialOfferLocation location);

    // --- what is sold for money
    std::vector<ISpecialOfferProduct*> GetSpecialOffersProducts();
    std::vector<ISpecialOfferProduct*> GetProductsByLocation(SpecialOfferLocation location);
    // That which takes the place of a product of the bank; null when there is none.
    SpecialOffer* GetBankSpecialOffer(const std::string& bankProductKey);

    void SendTransaction(IAPProduct& product) override;
    void ResultTransaction(IAPProduct* product, TXN_RESULT result, const std::string& purchaseName,
                           const std::string& paymentId, bool test) override;

    void OnPause(bool paused);

private:
    struct Sale {  // an offer, or a pack of one, that is sold for money
        ISpecialOffer* offer;
        StoreSale* sale;
    };

    void Load();
    void LoadIfMissing();
    void AddOffer(const engine::Json& json);
    std::vector<Sale> Sales();
    const Sale* FindSale(const std::vector<Sale>& sales, const std::string& productKey) const;
    static void SendOffersEvent(const std::string& offerId, const std::string& event, float value);

    static SpecialOfferLocation DefaultLocation();
    bool ShouldShowOffer(const SpecialOffer& offer) const;
    void TryShowRandomSpecialOfferOnLocation();
    void ShowWhatWaits();
    void EachSecond();
    void UpdateTimedOffers();

    core::OrderedMap<std::string, std::unique_ptr<SpecialOffer>> _specialOffers;
    std::map<std::string, std::unique_ptr<OfferSegment>> _segments;
    // Where the next offer is to be shown by itself: None when none is due.
    SpecialOfferLocation waiting = SpecialOfferLocation::None;
    double pauseTime = 0;
    bool isMissing = false;  // the server didn't answer when it was asked for the list
};

}  // namespace shop
