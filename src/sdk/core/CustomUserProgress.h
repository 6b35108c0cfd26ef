#pragma once

#include <memory>
#include <string>
#include <vector>

#include "sdk/requests/Promise.h"

namespace sdk {

// One line of what a player has reached, in their language: "Level", "42".
struct CustomUserProperty {
    std::string localizedName;
    std::string value;
};

struct CustomUserProgress {
    std::string userName;
    bool newUser = false;
    std::vector<CustomUserProperty> properties;
};

enum class CustomUserProgressResponseStatus { Success, NetworkError };

struct CustomUserProgressResponse {
    CustomUserProgress progress;  // only of a success
    CustomUserProgressResponseStatus status = CustomUserProgressResponseStatus::Success;
};

// The game answers through it, once.
class ICustomUserProgressCallback {
public:
    virtual ~ICustomUserProgressCallback() = default;
    virtual void SendProgress(const CustomUserProgress& progress) = 0;
    virtual void SendNetworkError() = 0;
};

// A game that wants players to see what they are about to change to says what an account has
// reached.
class ITwoStepRegistrationListener {
public:
    virtual ~ITwoStepRegistrationListener() = default;
    virtual void OnUserProgressRequired(const std::string& token,
                                        std::shared_ptr<ICustomUserProgressCallback> callback) = 0;
};

class CustomUserProgressPromise : public Promise<CustomUserProgressResponse>,
                                  public ICustomUserProgressCallback {
public:
    void SendProgress(const CustomUserProgress& progress) override {
        Resolve({progress, CustomUserProgressResponseStatus::Success});
    }
    void SendNetworkError() override {
        Resolve({{}, CustomUserProgressResponseStatus::NetworkError});
    }
};

struct CustomUserProgressRequest {
    ITwoStepRegistrationListener* _twoStepRegistrationListener;

    Promise<CustomUserProgressResponse> Send(const std::string& token) const {
        auto promise = std::make_shared<CustomUserProgressPromise>();
        _twoStepRegistrationListener->OnUserProgressRequired(token, promise);
        return *promise;
    }
};

}  // namespace sdk
