/*
 * Holds the list of what waits for the player and keeps the game's own presents in line with the
 * save. A present has two sides, a record in RequestData::requests and a PackRequestInfo in
 * requests, and AddPackRequest writes both. FillRequests builds the second from the first, and
 * Forget strikes only the record. Gifts of other players come and go through AddRequests and
 * RemoveRequests and leave those records alone. Each change of the list ends in
 * RequestsCountNotify.
 */
#include "social/RequestsManager.h"

#include <algorithm>
#include <ranges>

#include "analytics/AnalyticsConstants.h"
#include "core/util/Settings.h"
#include "game/GameSteps.h"
#include "game/products/LivesSource.h"
#include "game/save/SavePart.h"
#include "social/MessagesManager.h"
#include "social/RequestsSettings.h"

namespace social {

using SRequest = RequestData::SRequest;

FIELDS(RequestsManager)

static const game::StartStep createRequests(game::GameStart::CreateRequests, [](game::Start) {
    RequestsManager::CreateInstance(true).requests.clear();
});

static RequestsSettings& Settings() {
    return core::Settings::Get<RequestsSettings>();
}

// --- what the save knows

static SRequest RecordOf(const game::Product& product) {
    const game::BaseProductsPack* pack = product.ParentProductsPack();
    return {.pack = pack ? pack->Key() : "", .prod = product.Source()->Id()};
}

static game::Product* Find(const SRequest& request) {
    for (game::Product* product : Settings().Products(request.pack)) {
        if (product->Source()->Id() == request.prod) {
            return product;
        }
    }
    return nullptr;
}

// Old saves tell a product by its place.
static game::Product* FindOld(const SRequest& request) {
    const auto products = Settings().Products(request.pack);
    // A negative index turns into a huge number here and so fails the range check. Index 2 in a
    // pack of three gives the last product.
    const auto place = static_cast<std::size_t>(request.index);
    return request.prod.empty() && place < products.size() ? products[place] : Find(request);
}

static std::shared_ptr<RequestInfo> Waiting(const game::Product& product) {
    return std::make_shared<PackRequestInfo>(product.Clone(product.Count()));
}

void RequestsManager::FillRequests(std::vector<SRequest>& saved) {
    // Only the game's presents are replaced; what other players sent stays.
    std::erase_if(requests, [](const auto& one) {
        return dynamic_cast<const PackRequestInfo*>(one.get()) != nullptr;
    });
    // Records whose product is gone are dropped first, so the lookup in the loop below can't be
    // null.
    std::erase_if(saved, [](const SRequest& request) { return !FindOld(request); });
    // Backwards, so the present saved last stands first among those added. Each record is also
    // rewritten in the new form, by id instead of place.
    for (SRequest& request : saved | std::views::reverse) {
        const game::Product& product = *FindOld(request);
        request = RecordOf(product);
        requests.push_back(Waiting(product));
    }
    RequestsCountNotify();
}

void RequestsManager::Forget(const game::Product& product) {
    auto& saved = game::Saved<RequestData>().requests;
    // Equal presents have equal records, so just one of them may go.
    const auto first = std::ranges::find(saved, RecordOf(product));
    if (first != saved.end()) {
        saved.erase(first);
    }
}

// --- what comes and goes

void RequestsManager::Init() {
    game::LivesSource::OnLeftOver.Add(this, &RequestsManager::KeepLeftOver);
}

void RequestsManager::KeepLeftOver(int lives) {
    const int id = MessagesManager::LIVES_PRODUCT_ID;
    if (const game::Product* life = MessagesManager::GetRequestProductById(id)) {
        AddPackRequest(*life->Clone(lives));
    }
}

bool RequestsManager::Keep(const game::Product& product) {
    // The temporary entry is there only to ask IsLife; it never enters the inbox.
    const bool isKept = HasInstance() && PackRequestInfo(product.Clone(product.Count())).IsLife();
    if (isKept) {
        Instance()->AddPackRequest(product);
    }
    return isKept;
}

// From a pack that no save could find again it waits as a friend's gift would, piece by piece.
void RequestsManager::AddPackRequest(const game::Product& product) {
    SRequest request = RecordOf(product);
    const game::Product* found = Find(request);
    if (!found) {
        request.pack = Settings().DefaultPack().Key();
        found = Find(request);
    }
    if (!found) {
        engine::Log::Error("{0} product.ParentProductsPack are null", product.Source()->Id());
        // No record could bring it back, so the player gets it at once rather than losing it.
        product.Clone(product.Count())->Use();
        return;
    }
    // One entry for each found->Count(), rounded up. Five lives found as a product of five make
    // one entry; found in the default pack as a product of one, they make five. The max keeps the
    // loop from standing still at a count of 0.
    for (int kept = 0; kept < product.Count(); kept += std::max(found->Count(), 1)) {
        game::Saved<RequestData>().requests.push_back(request);
        requests.push_back(Waiting(*found));
    }
    RequestsCountNotify();
}

void RequestsManager::Give(game::Product& product) {
    // What can't be used now becomes a present again, with a new record, so a caller must have
    // removed the old one itself.
    if (product.CanBeUsed()) {
        product.Use();
        product.Track(analytics::AnalyticsConstants::GS_PRODUCT_ACTION_SEND);
    } else {
        Instance()->AddPackRequest(product);
    }
}

void RequestsManager::AddRequests(const Requests& added) {
    requests.insert(requests.end(), added.begin(), added.end());
    RequestsCountNotify();
}

void RequestsManager::RemoveRequests(const Requests& removed) {
    // Compares the shared pointers, so it takes out these very objects and not others with the
    // same content.
    std::erase_if(requests, [&removed](const auto& one) {
        return std::ranges::find(removed, one) != removed.end();
    });
    RequestsCountNotify();
}

void RequestsManager::RemoveRequest(const RequestInfo* removed) {
    // The entry may be destroyed here, so removed serves just as an address and isn't read.
    std::erase_if(requests, [removed](const auto& one) { return one.get() == removed; });
    RequestsCountNotify();
}

}  // namespace social
