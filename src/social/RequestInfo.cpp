/*
 * Carries out what entries of the inbox do when taken or removed. Presents of the game are cloned,
 * struck from the save and given on the spot, while those of other players go to MessagesManager,
 * which removes them once the server agrees. Letters are read from the gift's message on
 * construction and put into words when Text is called.
 */
#include "social/RequestInfo.h"

#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "game/products/LivesSource.h"
#include "game/save/StorageController.h"
#include "social/MessagesManager.h"
#include "social/RequestsManager.h"

namespace social {

FIELDS(ServerLetterInfo::BaseLetterInfo, text, args, isLetter)

bool RequestInfo::IsLife() const {
    return Product && dynamic_cast<const game::LivesSource*>(Product->Source());
}

void RequestInfo::Remove() {
    RequestsManager::Instance()->RemoveRequest(this);
}

void PackRequestInfo::Remove() {
    // Forget comes first, as it needs Product, and RemoveRequest may destroy this object.
    RequestsManager::Instance()->Forget(*Product);
    RequestInfo::Remove();
}

void PackRequestInfo::Take() {
    // Remove may destroy this object and its Product, so the clone is what is given afterwards.
    const std::unique_ptr<game::Product> product = Product->Clone(Product->Count());
    Remove();
    RequestsManager::Give(*product);
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
}

void ServerRequestInfo::Accept(std::function<void(bool success)> callback) const {
    MessagesManager::Instance().Accept(gift, std::move(callback));
}

// --- letters

ServerLetterInfo::ServerLetterInfo(std::unique_ptr<game::Product> product, GiftsResponseData sent)
    : ServerRequestInfo(std::move(product), std::move(sent)) {
    // A message that isn't valid JSON is read as an empty record.
    engine::ReadRecord(info, engine::Json::Parse(gift.message).value_or(engine::Json()));
}

std::string ServerLetterInfo::Text() const {
    constexpr char sheetSepareterChar = '&';
    const std::string& told = info.text;
    const std::size_t end = told.find(sheetSepareterChar);
    // "Journal&Teams.KickTeamMember" becomes the key "Teams.KickTeamMember" in the sheet
    // "Journal". With isLetter set, an & is just part of the text.
    const bool isKey = !info.isLetter && end != std::string::npos;
    const std::string text =
        isKey ? core::Language::Get(told.substr(end + 1), told.substr(0, end)) : told;
    const std::vector<std::string> args(info.args.begin(), info.args.end());
    return engine::FormatList(text, {args.begin(), args.end()});
}

}  // namespace social
