#include "shop/offers/SpecialOffersController.h"

#include <algorithm>
#include <utility>

#include "account/GameServer.h"
#include "account/Server.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/EventManager.h"
#include "core/util/InvokeHelper.h"
#include "core/util/Settings.h"
#include "core/util/Whereabouts.h"
#include "engine/base/Clock.h"
#include "engine/base/IfAlive.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "game/GameSteps.h"
#include "game/purchases/IAPHistory.h"
#include "game/save/StorageController.h"
#include "shop/offers/CombinedSpecialOffer.h"
#include "shop/offers/SpecialOfferSO.h"
#include "shop/offers/StoreSpecialOffer.h"
#include "shop/purchases/IAPSettings.h"
#include "shop/purchases/IapController.h"
#include "story/graph/ActionManager.h"
#include "ui/windows/UnaskedWindows.h"

namespace shop {

using engine::Json;
using game::IAPHistory;

FIELDS(SpecialOffersController)

// --- when it acts

static SpecialOffersController& Offers() {
    return *SpecialOffersController::Instance();
}

static const game::StartStep createOffers(game::GameStart::CreateOffers, [](game::Start why) {
    if (why == game::Start::First) {
        SpecialOffersController::CreateInstance(true);
    }
});

static void Refresh() {
    if (SpecialOffersController::HasInstance()) {
        Offers().UpdateSpecialOfferNotificationOnDefaultLocation();
    }
}
static const game::StartStep refreshAtStart(game::GameStart::UpdateOffers,
                                            [](game::Start) { Refresh(); });
static const game::ParkStep refreshInPark(game::ParkEntry::UpdateOffers, &Refresh);
static const game::PauseStep pauseOffers(game::GamePause::PauseOffers,
                                         [] { Offers().OnPause(true); });
static const game::ReturnStep continueOffers(game::GameReturn::ContinueOffers,
                                             [] { Offers().OnPause(false); });

void SpecialOffersController::Init() {
    core::EventManager::AddHandler(this);
    core::InvokeHelper::Invoke(engine::IfAlive(this, &SpecialOffersController::EachSecond), 1,
                               core::Repeat::Again);
    account::GameServer::Instance().OnSignOfLife.Add(this, &SpecialOffersController::LoadIfMissing);
    Load();
}

void SpecialOffersController::Reset() {
    _specialOffers.Clear();
    _segments.clear();
    Load();
}

void SpecialOffersController::OnPause(bool paused) {
    const int longPause = core::Settings::Get<IAPSettings>().sleepTimeForUpdate;
    if (paused) {
        pauseTime = engine::Clock::SinceStart();
    } else if (longPause >= 0 && engine::Clock::SinceStart() - pauseTime > longPause) {
        Reset();
    }
}

// --- the server's list

// The store opens in any case: it may have something to hand over.
void SpecialOffersController::Load() {
    auto openStore = [] {
        if (IapController* store = IapController::Instance()) {
            store->InitializePaymentSystem();
        }
    };
    account::Server* server = account::Server::Instance();
    if (!server) {
        return openStore();
    }
    server->GetSpecialOffers(
        [self = engine::Ref(this), openStore](bool success, const std::string& reply) {
            if (self) {
                self->isMissing = !success;
            }
            if (self && success) {
                self->AddOffersByJson(reply);
            }
            openStore();
        });
}

void SpecialOffersController::LoadIfMissing() {
    if (std::exchange(isMissing, false)) {
        Load();
    }
}

// One that can't be read costs the others nothing.
void SpecialOffersController::AddOffersByJson(const std::string& reply) {
    std::string error;
    const Json data = Json::Parse(reply, error).value_or(Json())["data"];
    if (!data.IsObject()) {
        engine::Log::Warning("The offers can't be read: {0}", error);
        return;
    }
    _specialOffers.Clear();
    _segments.clear();
    for (const Json& json : data["segments"].GetItems()) {
        std::unique_ptr<OfferSegment> segment = OfferSegment::CreateSegmentByJSON(json);
        const std::string id = segment->Id;
        _segments[id] = std::move(segment);
    }
    for (const Json& json : data["list"].GetItems()) {
        engine::Try("The offer " + json["id"].Text() + " can't be read", [&] { AddOffer(json); });
    }
    OnOffersChanged();
}

void SpecialOffersController::AddOffer(const Json& json) {
    std::unique_ptr<SpecialOffer> offer = SpecialOffer::CreateSpecialOfferByJSON(json);
    const std::string id = offer->Id();
    SpecialOffer& added = *_specialOffers.Add(id, std::move(offer));
    if (auto* combined = dynamic_cast<CombinedSpecialOffer*>(&added)) {
        combined->Use();  // its last pack may have arrived when nobody was there to say so
    }
}

// --- segments

const OfferSegment* SpecialOffersController::GetSegmentById(const std::string& id) const {
    auto found = _segments.find(id);
    return found == _segments.end() ? nullptr : found->second.get();
}

bool SpecialOffersController::IsInAnySegment(const std::vector<std::string>& ids) const {
    return std::ranges::any_of(ids, [this](const std::string& id) {
        const OfferSegment* segment = GetSegmentById(id);
        return segment && segment->IsActive();
    });
}

std::vector<int> SpecialOffersController::GetActiveSegments() const {
    std::vector<int> active;
    for (const auto& [id, segment] : _segments) {
        if (segment->IsActive()) {
            active.push_back(engine::ParseNumber<int>(id).value_or(0));
        }
    }
    return active;
}

std::vector<std::string> SpecialOffersController::ReadSegments(const Json& offer) {
    std::vector<std::string> ids;
    for (const Json& id : offer["segments"].GetItems()) {
        ids.push_back(id.Text());
    }
    return ids;
}

// --- looking for one

SpecialOffer* SpecialOffersController::GetByKey(const std::string& id) {
    auto* found = _specialOffers.Find(id);
    return found ? found->get() : nullptr;
}

ISpecialOffer* SpecialOffersController::FindOffer(const std::string& id) {
    for (SpecialOffer* offer : All()) {
        if (offer->Id() == id) {
            return offer;
        }
        if (auto* combined = dynamic_cast<CombinedSpecialOffer*>(offer)) {
            for (ISpecialOffer* pack : combined->Packs()) {
                if (pack->Id() == id) {
                    return pack;
                }
            }
        }
    }
    return nullptr;
}

std::vector<SpecialOffer*> SpecialOffersController::All() {
    std::vector<SpecialOffer*> all;
    for (auto& [id, offer] : _specialOffers) {
        all.push_back(offer.get());
    }
    return all;
}

std::vector<SpecialOffer*> SpecialOffersController::GetOffersByPriority(
    SpecialOfferLocation location, const Filter& filter) {
    std::vector<SpecialOffer*> there = All();
    std::erase_if(there, [&](SpecialOffer* offer) {
        return !offer->IsAvailableOnLocation(location) || (filter && !filter(*offer));
    });
    std::ranges::stable_sort(there, std::greater(), &SpecialOffer::Priority);
    return there;
}

std::vector<SpecialOffer*> SpecialOffersController::GetOffersWithHighestPriority(
    SpecialOfferLocation location) {
    std::vector<SpecialOffer*> best = GetOffersByPriority(location);
    std::erase_if(best, [highest = best.empty() ? 0 : best[0]->Priority()](SpecialOffer* offer) {
        return offer->Priority() != highest;
    });
    return best;
}

SpecialOffer* SpecialOffersController::GetOfferWithHighestPriority(SpecialOfferLocation location,
                                                                   const Filter& filter) {
    std::vector<SpecialOffer*> best = GetOffersWithHighestPriority(location);
    std::erase_if(best, [&](SpecialOffer* offer) { return filter && !filter(*offer); });
    return best.empty() ? nullptr : engine::Random::Decoration().Pick(best);
}

SpecialOffer* SpecialOffersController::GetTimedOffer() {
    return GetOfferWithHighestPriority(
        SpecialOfferLocation::Game, [](const SpecialOffer& offer) { return offer.IsTimedOffer(); });
}

// --- showing them

bool SpecialOffersController::IsPlayerFree() {
    return core::Whereabouts::IsInPark() && !story::ActionManager::Plays();
}

SpecialOfferLocation SpecialOffersController::DefaultLocation() {
    return SpecialOfferLocation::BankPack | SpecialOfferLocation::Game;
}

void SpecialOffersController::UpdateSpecialOfferNotificationOnDefaultLocation() {
    if (waiting == SpecialOfferLocation::None) {
        waiting = DefaultLocation();
    }
    OnOffersChanged();
}

std::vector<SpecialOffer*> SpecialOffersController::GetOffersWithIcons() {
    std::vector<SpecialOffer*> shown =
        GetOffersByPriority(DefaultLocation(), [](const SpecialOffer& offer) {
            const SpecialOfferSO* look = SpecialOfferSO::Find(offer.AssetName);
            return offer.IsTimedOffer() && look && look->GetNotificationElementPrefab();
        });
    const int most = std::max(1, core::Settings::Get<IAPSettings>().maxNotificationsCount);
    shown.resize(std::min<std::size_t>(shown.size(), most));
    return shown;
}

// Once in each version, and once more when it is about to run out.
bool SpecialOffersController::ShouldShowOffer(const SpecialOffer& offer) const {
    const IAPHistory& history = IAPHistory::Saved();
    const bool isNew = !history.IsOfferViewed(offer.Id(), offer.OfferVersion);
    const SpecialOfferSO* look = SpecialOfferSO::Find(offer.AssetName);
    const bool isLastTime = look && look->IsLimitedView(offer) &&
                            !history.IsOfferViewedAsLimited(offer.Id(), offer.OfferVersion);
    return offer.IsTimedOffer() && (isNew || isLastTime);
}

// Nobody is to feel pushed. An offer that waits loses none of its time.
static bool WasOneShownLately() {
    const int pause = core::Settings::Get<IAPSettings>().hoursBetweenOffers * 60 * 60;
    const std::int64_t since = core::DateTimeUtils::GetCurrentTime() - pause;
    return std::ranges::any_of(IAPHistory::Saved().GetViewedOffers(),
                               [since](const auto& offer) { return offer.FirstShowData > since; });
}

void SpecialOffersController::TryShowRandomSpecialOfferOnLocation() {
    if (WasOneShownLately()) {
        return;
    }
    SpecialOffer* offer = GetOfferWithHighestPriority(
        DefaultLocation(), [this](const SpecialOffer& one) { return ShouldShowOffer(one); });
    if (offer && ShowSpecialOffer(*offer)) {
        IAPHistory::Saved().SetFirstShowData(offer->Id());
        offer->RecalculateExpired();
    }
}

void SpecialOffersController::ShowWhatWaits() {
    if (waiting == SpecialOfferLocation::None || !ui::UnaskedWindows::AreWelcome()) {
        return;
    }
    const SpecialOfferLocation where = std::exchange(waiting, SpecialOfferLocation::None);
    IsForceOpen = false;
    if (where == DefaultLocation()) {
        TryShowRandomSpecialOfferOnLocation();
    } else if (SpecialOffer* offer = GetOfferWithHighestPriority(where)) {
        ShowSpecialOffer(*offer);
    }
}

bool SpecialOffersController::ShowSpecialOffer(SpecialOffer& offer) {
    SpecialOfferSO* look = SpecialOfferSO::Find(offer.AssetName);
    if (!look || !offer.IsAvailableOnLocation(offer.LocationFlags())) {
        return false;
    }
    look->ShowPopup(offer);
    CountView(offer);
    return true;
}

void SpecialOffersController::CountView(SpecialOffer& offer) {
    IAPHistory& history = IAPHistory::Saved();
    const bool isNew = !history.IsOfferViewed(offer.Id(), offer.OfferVersion);
    const SpecialOfferSO* look = SpecialOfferSO::Find(offer.AssetName);
    if (look && look->IsLimitedView(offer)) {
        history.AddOfferViewAsLimited(offer.Id(), offer.OfferVersion);
    } else {
        history.AddOfferView(offer.Id(), offer.OfferVersion);
    }
    if (isNew) {
        const auto* product = dynamic_cast<ISpecialOfferProduct*>(&offer);
        SendOffersEvent(offer.Id(), "view", product ? product->GetUSDPrice() : 0);
        offer.RecalculateExpired();
    }
    // Else whoever closes the game here is asked again at the next start.
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
}

void SpecialOffersController::ReportSpecialOfferWindowStateChange(bool isOpen) {
    if (!isOpen) {
        OnOffersChanged();
        IsForceOpen = false;
    }
}

std::vector<UIBaseSpecialOfferPopup*> SpecialOffersController::InitBankOffers(
    SpecialOfferLocation location) {
    std::vector<UIBaseSpecialOfferPopup*> packs;
    for (SpecialOffer* offer : GetOffersByPriority(location)) {
        if (auto* pack = SpecialOfferSO::Find(offer->AssetName)->GetSpecialOfferPopup(*offer)) {
            packs.push_back(pack);
        }
    }
    return packs;
}

// It may have been the last pack of a group. Whoever has just bought, refused or missed something
// isn't asked again at once: the next offer comes by itself when the player comes back to the park.
void SpecialOffersController::UpdateAfterPurchase() {
    for (SpecialOffer* offer : All()) {
        if (auto* combined = dynamic_cast<CombinedSpecialOffer*>(offer)) {
            combined->Use();
        }
    }
    OnOffersChanged();
}

// --- its time

void SpecialOffersController::EachSecond() {
    UpdateTimedOffers();
    OnSecond();
    ShowWhatWaits();
}

void SpecialOffersController::UpdateTimedOffers() {
    IAPHistory::Saved().FollowClock();
    for (SpecialOffer* offer : All()) {
        if (offer->IsTimedOffer() && offer->CheckExpiredNow()) {
            OnOffersChanged();
            engine::Log::Info("OFFER EXPIRED {0}", offer->Id());
        }
    }
}

// --- what is sold for money

std::vector<SpecialOffersController::Sale> SpecialOffersController::Sales() {
    std::vector<Sale> sales;
    auto add = [&sales](ISpecialOffer* offer) {
        if (auto* sale = dynamic_cast<StoreSale*>(offer)) {
            sales.push_back({offer, sale});
        }
    };
    for (SpecialOffer* offer : All()) {
        add(offer);
        if (auto* combined = dynamic_cast<CombinedSpecialOffer*>(offer)) {
            std::ranges::for_each(combined->Packs(), add);
        }
    }
    return sales;
}

std::vector<ISpecialOfferProduct*> SpecialOffersController::GetSpecialOffersProducts() {
    std::vector<ISpecialOfferProduct*> products;
    for (const Sale& sale : Sales()) {
        products.push_back(sale.sale);
    }
    return products;
}

std::vector<ISpecialOfferProduct*> SpecialOffersController::GetProductsByLocation(
    SpecialOfferLocation location) {
    std::vector<ISpecialOfferProduct*> products;
    for (const Sale& sale : Sales()) {
        const bool isPack = dynamic_cast<IOfferMiniPack*>(sale.offer);
        if (sale.offer->IsAvailableOnLocation(location) &&
            (isPack || sale.offer->LocationFlags() == location)) {
            products.push_back(sale.sale);
        }
    }
    return products;
}

SpecialOffer* SpecialOffersController::GetBankSpecialOffer(const std::string& bankProductKey) {
    for (SpecialOffer* offer : All()) {
        auto* sold = dynamic_cast<StoreSpecialOffer*>(offer);
        if (sold && sold->GetPreviousProductKey() == bankProductKey &&
            sold->IsAvailableOnLocation(SpecialOfferLocation::Bank)) {
            return sold;
        }
    }
    return nullptr;
}

const SpecialOffersController::Sale* SpecialOffersController::FindSale(
    const std::vector<Sale>& sales, const std::string& productKey) const {
    auto found = std::ranges::find_if(
        sales, [&](const Sale& one) { return one.sale->GetProductKey() == productKey; });
    return found == sales.end() ? nullptr : &*found;
}

void SpecialOffersController::SendTransaction(IAPProduct& product) {
    const std::vector<Sale> sales = Sales();
    if (const Sale* bought = FindSale(sales, product.Key)) {
        // The phone may end the game while its owner pays.
        IAPProductsStorage::SaveOfferProduct(*bought->sale);
        bought->sale->SendTransaction();
    }
}

void SpecialOffersController::ResultTransaction(IAPProduct* product, TXN_RESULT result,
                                                const std::string& purchaseName, const std::string&,
                                                bool) {
    if (!product || !product->IsOfferProduct) {
        return;
    }
    const std::vector<Sale> sales = Sales();
    const Sale* bought = FindSale(sales, product->Key);
    const std::string id = bought ? bought->offer->Id() : product->Key;
    if (result == TXN_RESULT::Authorized) {
        SendOffersEvent(id, "buy", product->PriceUSD);
    }
    if (bought) {
        bought->sale->ResultTransaction(*product, result, purchaseName);
        OnOfferResultTransaction(id, result);
    }
}

// Nobody reads the answer.
void SpecialOffersController::SendOffersEvent(const std::string& offerId, const std::string& event,
                                              float value) {
    account::GameServer::Instance().Post(net::GameServerPostRequest<Json, net::BaseServerResponse>(
        "offers_v3.event",
        Json::Object({{"offerId", offerId}, {"eventId", event}, {"value", value}}), nullptr));
}

}  // namespace shop
