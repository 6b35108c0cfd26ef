#pragma once

#include <functional>
#include <string>

namespace net {

// Before the first login the player accepts the privacy policy, once.
class PrivacyPolicyUtils {
public:
    static bool HasPrivacyPolicyKey();
    static bool IsPrivacyPolicyShown();
    static void SetIsPrivacyPolicyShown(bool shown);

    // Goes on at once when it was accepted before, else as soon as it is.
    static void TryShowPrivacyPolicy(std::function<void()> callbackOnShowen, bool isNewUser);

    static std::string PackingLink(const std::string& linkWord, const std::string& url);

private:
    static void ShowPrivacyPolicy(const std::string& title, const std::string& body,
                                  const std::string& secondButton,
                                  std::function<void()> callbackOnShowen);
};

}  // namespace net
