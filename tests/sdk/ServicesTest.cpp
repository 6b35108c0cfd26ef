#include <deque>

#include "sdk/account/ServiceTypes.h"
#include "sdk/logins/GooglePlayLogin.h"
#include "sdk/overlay/AuthController.h"
#include "sdk/requests/ErrorCodes.h"
#include "tests/sdk/AccountGame.h"

namespace sdk {

namespace {

struct FakeCanvas : ICanvasWindow {
    void Open() override { isOpen = true; }
    void Close() override { isOpen = false; }
    void ForceClose() override { Close(); }
    IPromise GetOpenAnimationPromise() override { return done; }
    IPromise GetDisablePromise() override { return done; }
    engine::Event<>& QuitButtonClickEvent() override { return event; }
    engine::Event<>& EcsapeButtonClickEvent() override { return event; }
    engine::Event<>& OverlayButtonClickEvent() override { return event; }
    void UpdateOverlayButtonVisibility(bool) override {}
    void UpdateBlackScreenVisibility(bool) override {}
    void RebuildByHeader(float) override {}

    FakeCanvas() { done.Resolve(); }
    Promise<> done;
    engine::Event<> event;
    bool isOpen = false;
};

// Windows without any: the player always tries again, and reads each error.
struct FakeOverlay : IKorvaneIdOverlay {
    ICanvasWindow* Canvas() override { return &canvas; }
    Promise<ICanvasWindow*> LoadCanvas() override {
        Promise<ICanvasWindow*> promise;
        promise.Resolve(&canvas);
        return promise;
    }
    bool ShouldLoginScreenBeSplitted(int) override { return false; }
    void OpenErrorWindow(const ErrorData& error, std::function<void()> closed) override {
        lastError = error.code;
        closed();
    }
    void OpenNoConnectionWindow(std::function<void()> retry, std::function<void()>) override {
        ++retries;
        retry();
    }

    FakeCanvas canvas;
    int lastError = 0;
    int retries = 0;
};

struct FakeOverlays : IKorvaneIdOverlayFactory {
    explicit FakeOverlays(FakeOverlay& overlay) : overlay(overlay) {}
    IKorvaneIdOverlay& GetCurrentOverlay() override { return overlay; }
    FakeOverlay& overlay;
};

struct EmptyState : IOverlayState<OverlayController> {
    void OnEnterState(OverlayController&) override {}
    void OnExitState() override { left.Resolve(); }
    IPromise GetExitPromise() override { return left; }
    Promise<> left;
};

// The player's answers, one after the other.
struct FakeService : IGooglePlayLoginService {
    Promise<SocialTokenResponse> Login() override {
        Promise<SocialTokenResponse> promise;
        promise.Resolve(answers.front());
        answers.pop_front();
        return promise;
    }
    void SignOut() override {}
    static inline std::deque<SocialTokenResponse> answers;
};

struct OneService : ISocialLoginFactory {
    Controllers CreateLoginControllers(OverlayController& overlay) override {
        Controllers controllers;
        controllers.push_back(std::make_unique<GooglePlayLoginServiceController>(
            overlay, std::make_unique<FakeService>()));
        return controllers;
    }
};

struct FakeParts : KorvaneIdFactory {
    explicit FakeParts(FakeOverlay& overlay) : overlay(overlay) {}
    std::unique_ptr<IKorvaneIdOverlayFactory> CreateOverlayFactory() override {
        return std::make_unique<FakeOverlays>(overlay);
    }
    std::unique_ptr<ISocialLoginFactory> CreateSocialLoginFactory() override {
        return std::make_unique<OneService>();
    }
    FakeOverlay& overlay;
};

struct FakeLoginWindow : IAuthView, IAuthControllerListener {
    engine::Event<std::string>& ConnectViaServiceButtonClickEvent() override { return clicked; }
    void UpdateVisibility(bool) override {}
    void UpdateServiceButtonVisibility(const std::vector<std::string>& types) override {
        buttons = types;
    }
    void StartServiceAuthLoading(const std::string&) override {}
    void FinishServiceAuthLoading(const std::string&) override { isOver = true; }
    void StartAuthLoading() override {}
    void FinishAuthLoading() override {}
    void AuthSuccess() override { isSignedIn = true; }
    void SwitchRejected() override {}
    void ServiceNotLinked(const AuthLinkToken& token) override { linkToken = token; }

    engine::Event<std::string> clicked;
    std::vector<std::string> buttons;
    bool isOver = false;
    bool isSignedIn = false;
    std::optional<AuthLinkToken> linkToken;
};

}  // namespace

// Signing in by a service, from its button to the account.
class Services : public AccountGame {
protected:
    struct Device : Start {
        Device(Services& game, const std::string& name) : Start(game, name) {
            KorvaneId::OverrideService(
                std::make_unique<KorvaneIdService>(std::make_unique<FakeParts>(overlay)));
            EXPECT_TRUE(Init());
            Service().Overlay().ShowWithInitialState(
                std::make_shared<EmptyState>(), std::make_shared<IInternalListener>(), nullptr);
        }
        struct IInternalListener : IInternalOverlayListener {
            void OnOverlayClosed(bool) override {}
            void OnOverlayError(const std::string&) override {}
        };

        FakeLoginWindow Press() {
            FakeLoginWindow window;
            AuthController buttons(Service().Overlay(), window, window);
            buttons.Enable();
            EXPECT_THAT(window.buttons, testing::ElementsAre("googleplay"));
            window.clicked("googleplay");
            if (!window.isOver) {
                window.clicked("googleplay");  // a second tap does nothing
            }
            EXPECT_TRUE(StepUntil([&] { return window.isOver; }));
            return window;
        }
        FakeOverlay overlay;
    };

    SocialTokenResponse TokenOf(const std::string& name) {
        engine::HttpCall call =
            engine::Http::Send({"POST",
                                server->Address() + "social/login",
                                {},
                                R"({"service": "googleplay", "name": ")" + name + R"("})"});
        StepUntil([&] { return !call.IsPlaying(); });
        return SocialTokenResponse::CreateSuccessfulResponse(
            engine::Json::Parse(call.Body()).value()["token"].Text());
    }
};

TEST_F(Services, ANewOneComesAlongWithTheNextSignInAndThenOpensTheAccount) {
    std::int64_t anna;
    {
        Device phone(*this, "phone");
        FakeService::answers = {SocialTokenResponse::CreateNetworkErrorResponse(), TokenOf("Anna")};
        const FakeLoginWindow window = phone.Press();
        EXPECT_EQ(phone.overlay.retries, 1);
        ASSERT_TRUE(window.linkToken);
        const auto asked = phone.Ask(phone.Service().Server().Auth(
            "anna@example.org", window.linkToken->value, phone.Me().Token()));
        const auto user = phone.Ask(
            phone.Service().Server().SubmitCode(asked.data.requestId, tools::NewestCode(), false));
        phone.Service().Overlay().SwitchAccount(user.data);
        EXPECT_TRUE(phone.Me().IsAnyAccountLinked(ServiceTypes::SERVICE_TYPE_GOOGLE_PLAY));
        anna = phone.Me().InternalUserId();
    }
    Device tablet(*this, "tablet");
    FakeService::answers = {TokenOf("Anna")};
    EXPECT_TRUE(tablet.Press().isSignedIn);
    EXPECT_EQ(tablet.Me().InternalUserId(), anna);
}

TEST_F(Services, OneThatOpensAnAccountCannotBeTakenFromIt) {
    const auto link = [this](Device& device) {
        const auto& server = device.Service().Server();
        return device.Ask(server.LinkGooglePlay(TokenOf("Anna").token)).internalClientError.code;
    };
    std::int64_t anna;
    {
        Device phone(*this, "phone");
        EXPECT_EQ(link(phone), 0);
        anna = phone.Me().InternalUserId();
    }
    Device tablet(*this, "tablet");
    EXPECT_EQ(link(tablet), ErrorCodes::ERROR_SERVICE_ACCOUNT_ALREADY_LINKED_TO_ANOTHER_USER);
    FakeService::answers = {TokenOf("Anna")};
    EXPECT_TRUE(tablet.Press().isSignedIn);
    EXPECT_EQ(tablet.Me().InternalUserId(), anna);
}

TEST_F(Services, WhatFailsLeavesTheGuestWhoTheyAre) {
    Device phone(*this, "phone");
    const std::int64_t guest = phone.Me().InternalUserId();
    FakeService::answers = {SocialTokenResponse::CreateCanceledResponse()};
    EXPECT_FALSE(phone.Press().isSignedIn);
    FakeService::answers = {SocialTokenResponse::CreateSuccessfulResponse("forged")};
    EXPECT_FALSE(phone.Press().isSignedIn);
    EXPECT_EQ(phone.overlay.lastError, ErrorCodes::ERROR_GOOGLE_TOKEN_IS_NOT_VALID);
    EXPECT_EQ(phone.Me().InternalUserId(), guest);
}

}  // namespace sdk
