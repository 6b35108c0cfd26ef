#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <vector>

#include "sdk/account/Account.h"
#include "sdk/account/Encryptor.h"

namespace sdk {

// An address by which the player was here before, and what brings them back without a code.
struct SavedEmail {
    REFLECTED()
    std::string email;
    std::string token;
};

// A code is on its way.
struct SavedCodeRequest {
    REFLECTED()
    std::string requestId;
    std::string email;
    std::string linkType;
    std::string linkToken;
    std::uint32_t resendTime = 0;  // seconds
};

// What the device knows of the account: one enciphered file, written anew with each change and
// never half, so that a kill at any moment leaves the old one or the new one.
class KorvaneIdLocalStorage {
public:
    explicit KorvaneIdLocalStorage(bool isProduction);

    // Null when there is none; each call makes another one around the same record.
    AccountPtr GetAccount() const;
    void SaveAccount(const AccountPtr& account);

    int GetSavedEmailsCount() const { return static_cast<int>(savedEmails.size()); }
    const std::string& GetSavedEmail(int index) const { return savedEmails.at(index).email; }
    std::string GetSavedEmailToken(const std::string& email) const;  // empty when it isn't known
    void AddSavedEmail(const std::string& email, const std::string& token);
    void RemoveSavedEmail(const std::string& email);

    const std::optional<SavedCodeRequest>& GetCodeRequest() const { return codeRequest; }
    void SaveCodeRequest(const SavedCodeRequest& request);
    void RemoveCodeRequest();

private:
    void ReadLocalData();
    void TakeOverPreferences();
    void TakeIn(const engine::Json& data);
    void WriteLocalData() const;

    std::filesystem::path _filePath;  // empty: nothing outlives the game
    Encryptor _encryptor;
    std::shared_ptr<InternalAccount> account;
    std::vector<SavedEmail> savedEmails;
    std::optional<SavedCodeRequest> codeRequest;
};

}  // namespace sdk
