/*
 * Chooses the set of windows that fits the shape of the screen, and opens its windows for errors
 * and lost connections. The factory makes a set when it is first asked for and keeps it, each with
 * ratios of its own, which later decide whether the login screen is split.
 */
#include "sdk/overlay/KorvaneIdOverlay.h"

#include "engine/draw/Display.h"
#include "sdk/kit/ServiceWindows.h"
#include "sdk/kit/ViewNames.h"

namespace sdk {

namespace {

class AccountFiles : public IResourceMapper {
public:
    std::string GetResourcePath(const std::string& viewName) const override {
        return "windows/account/" + viewName;
    }
};

}  // namespace

KorvaneIdOverlay::KorvaneIdOverlay(SplitRatios ratios)
    : OverlayImpl(std::make_unique<AccountFiles>()), _splitRatios(std::move(ratios)) {}

bool KorvaneIdOverlay::ShouldLoginScreenBeSplitted(int authButtonsCount) {
    const engine::Vec2 screen = engine::Display::Size();
    // With the upright ratios, a screen of 1080 by 1920 has 0.5625: one service gives index 0, and
    // 0.5625 isn't above 0.6, so one sheet is enough; two give index 1, and it is above 0.53, so
    // they are split. Four give index 3, past the end, and are split on any screen.
    const auto index = static_cast<std::size_t>(authButtonsCount - 1);
    return index >= _splitRatios.size() || screen.x / screen.y > _splitRatios[index];
}

// An answer may come when the player has left: nobody wants to hear of it any more.
void KorvaneIdOverlay::OpenErrorWindow(const ErrorData& error, std::function<void()> closed) {
    if (IsShown()) {
        // The window may come after this call has returned, so the lambda holds copies of the
        // error and of the callback.
        LoadWindow<ErrorWindow>(ViewNames::ERROR_WINDOW).Done([=](ErrorWindow* const& window) {
            window->Show(error, closed);
        });
    }
}

void KorvaneIdOverlay::OpenNoConnectionWindow(std::function<void()> retry,
                                              std::function<void()> cancel) {
    if (IsShown()) {
        LoadWindow<NoConnectionWindow>(ViewNames::NO_CONNECTION)
            .Done([=](NoConnectionWindow* const& window) { window->Show(retry, cancel); });
    }
}

IKorvaneIdOverlay& KorvaneIdOverlayFactory::GetCurrentOverlay() {
    const engine::Vec2 screen = engine::Display::Size();
    // A square screen counts as landscape. The shape is read anew at each call, so after a turn of
    // the screen the other set may come back.
    const bool isUpright = screen.x < screen.y;
    auto& overlay = isUpright ? _portraitOverlay : _landscapeOverlay;
    if (!overlay) {
        overlay = std::make_unique<KorvaneIdOverlay>(
            isUpright ? KorvaneIdOverlay::SplitRatios{0.6f, 0.53f, 0.48f}
                      : KorvaneIdOverlay::SplitRatios{1.5f, 1.35f});
    }
    return *overlay;
}

}  // namespace sdk
