/*
 * Keeps the account, the saved addresses and a pending code request in memory, with one encrypted
 * JSON file behind them. The constructor fills the members from that file, or from old preferences
 * when there is no file yet. From then on the getters answer from memory, and a method that
 * changes something rewrites the whole file. Without a preferences folder the same calls work on
 * memory alone.
 */
#include "sdk/account/KorvaneIdLocalStorage.h"

#include <algorithm>

#include "engine/base/Files.h"
#include "engine/base/Preferences.h"
#include "engine/data/RecordJson.h"
#include "sdk/core/KorvaneDebug.h"
#include "sdk/core/KorvaneSettings.h"
#include "sdk/requests/SparseRecord.h"

namespace sdk {

using engine::Json;

// The quoted names are the keys in the stored JSON. Renaming one would make that field unreadable
// in files that devices already have.
FIELDS(SavedEmail, email, FIELD_AS(token, "tk"))
FIELDS(SavedCodeRequest, FIELD_AS(requestId, "req"), email, FIELD_AS(linkType, "ltype"),
       FIELD_AS(linkToken, "ltk"), FIELD_AS(resendTime, "resend"))
static const OptionalFields savedCodeRequest(&SavedCodeRequest::StaticType,
                                             {"ltype", "ltk", "resend"});

static std::filesystem::path AccountFile(bool isProduction) {
    const std::filesystem::path folder = engine::Preferences::Folder();
    const char* name = isProduction ? "korvane/korvaneid.data" : "korvane/korvaneid-test.data";
    // An empty folder is returned as it is. Joined with the name it would become a relative path,
    // and the constructor would take it for a usable one.
    return folder.empty() ? folder : folder / name;
}

KorvaneIdLocalStorage::KorvaneIdLocalStorage(bool isProduction)
    : _filePath(AccountFile(isProduction)),
      _encryptor(KorvaneSettings::Instance().accountPassPhrase,
                 KorvaneSettings::Instance().accountVector) {
    if (!_filePath.empty()) {
        engine::Files::RemoveUnfinished(_filePath);
        ReadLocalData();
    }
}

// --- the file

void KorvaneIdLocalStorage::ReadLocalData() {
    if (!std::filesystem::exists(_filePath)) {
        TakeOverPreferences();
        return;
    }
    const std::string bytes = engine::Files::Read(_filePath).value_or("");
    // Stands when decryption yields nothing, because Json::Parse, which puts its own message here,
    // isn't called then.
    std::string error = "it is another one's";
    const std::optional<std::string> text = _encryptor.Decrypt(bytes);
    const std::optional<Json> data = text ? Json::Parse(*text, error) : std::nullopt;
    if (data) {
        TakeIn(*data);
        KorvaneDebug::LogDebug("ID", "The local data has been read");
    } else {
        // The members stay empty, as at a first start, and the file is left alone until the next
        // change replaces it.
        KorvaneDebug::LogError("ID", "Cann't parse KorvaneId local data. " + error);
    }
}

void KorvaneIdLocalStorage::TakeIn(const Json& data) {
    if (data["account"].IsObject()) {
        account = std::make_shared<InternalAccount>();
        engine::ReadRecord(*account, data["account"]);
    }
    // Adds to the list without clearing it, so TakeIn counts on running once, on a fresh storage.
    for (const Json& one : data["emails"].GetItems()) {
        engine::ReadRecord(savedEmails.emplace_back(), one);
    }
    if (data["cr"].IsObject()) {
        engine::ReadRecord(codeRequest.emplace(), data["cr"]);
    }
}

// Older versions kept them there. They go only once the file is written.
void KorvaneIdLocalStorage::TakeOverPreferences() {
    constexpr std::pair<const char*, const char*> Keys[] = {
        {"korvane_id_current_account", "account"},
        {"korvane_id_saved_emails", "emails"},
        {"korvane_id_saved_code_request", "cr"}};
    // The old texts are put together in the shape of the file, so that TakeIn can read both. A
    // list found under korvane_id_saved_emails, for example, becomes data["emails"].
    Json data = Json::Object();
    for (const auto& [key, name] : Keys) {
        const std::string text = engine::Preferences::GetText(key);
        std::string error;
        if (const std::optional<Json> value = Json::Parse(text, error)) {
            data.Set(name, *value);
        } else if (!text.empty()) {
            KorvaneDebug::LogError("ID", engine::Format("{0} can't be read. {1}", key, error));
        }
    }
    TakeIn(data);
    WriteLocalData();
    bool isAny = false;
    for (const auto& [key, name] : Keys) {
        // Has must be asked before Delete. The flush below is spared when there was nothing to
        // remove.
        isAny = isAny || engine::Preferences::Has(key);
        engine::Preferences::Delete(key);
    }
    if (isAny) {
        engine::Preferences::Flush();
    }
}

template <class Record>
static Json WriteList(const std::vector<Record>& records) {
    Json list = Json::List();
    for (const Record& record : records) {
        list.Add(WriteSparse(record));
    }
    return list;
}

void KorvaneIdLocalStorage::WriteLocalData() const {
    if (_filePath.empty()) {
        return;
    }
    // Empty parts are left out altogether; TakeIn skips what it doesn't find.
    Json data = Json::Object();
    if (account) {
        data.Set("account", WriteSparse(*account));
    }
    if (!savedEmails.empty()) {
        data.Set("emails", WriteList(savedEmails));
    }
    if (codeRequest) {
        data.Set("cr", WriteSparse(*codeRequest));
    }
    engine::Files::Write(_filePath, _encryptor.Encrypt(data.Write()),
                         engine::FileAccess::OwnerOnly);
}

// --- the account

AccountPtr KorvaneIdLocalStorage::GetAccount() const {
    return account ? std::make_shared<Account>(account, true) : nullptr;
}

void KorvaneIdLocalStorage::SaveAccount(const AccountPtr& newAccount) {
    // The record is shared with the given account, not copied, so a later change to it reaches the
    // file with the next write. The pointer must not be null.
    account = newAccount->internalAccount;
    WriteLocalData();
}

// --- addresses

std::string KorvaneIdLocalStorage::GetSavedEmailToken(const std::string& email) const {
    const auto known = std::ranges::find(savedEmails, email, &SavedEmail::email);
    return known == savedEmails.end() ? "" : known->token;
}

void KorvaneIdLocalStorage::AddSavedEmail(const std::string& email, const std::string& token) {
    // Addresses are compared exactly, letter case included. With "a" saved under token "1", adding
    // "a" and "1" again writes nothing, while "a" and "2" replaces the token and leaves the count
    // at one.
    const auto known = std::ranges::find(savedEmails, email, &SavedEmail::email);
    if (known == savedEmails.end()) {
        savedEmails.push_back({email, token});
    } else if (known->token == token) {
        return;
    } else {
        known->token = token;
    }
    WriteLocalData();
}

void KorvaneIdLocalStorage::RemoveSavedEmail(const std::string& email) {
    if (std::erase_if(savedEmails, [&](const SavedEmail& one) { return one.email == email; }) > 0) {
        WriteLocalData();
    }
}

// --- the code

void KorvaneIdLocalStorage::SaveCodeRequest(const SavedCodeRequest& request) {
    // There is room for one request, so a new one replaces the last.
    codeRequest = request;
    WriteLocalData();
}

void KorvaneIdLocalStorage::RemoveCodeRequest() {
    // Tested first to spare a write when no code is awaited.
    if (codeRequest) {
        codeRequest = std::nullopt;
        WriteLocalData();
    }
}

}  // namespace sdk
