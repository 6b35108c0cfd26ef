#pragma once

#include "sdk/kit/OverlayImpl.h"

namespace sdk {

// The windows of the account.
class KorvaneIdOverlay : public OverlayImpl, public IKorvaneIdOverlay {
public:
    // From how wide a screen on, its width divided by its height, e-mail and services have a sheet
    // each; by the number of services, from one on. With more of them they always have.
    using SplitRatios = std::vector<float>;

    explicit KorvaneIdOverlay(SplitRatios ratios);

    bool ShouldLoginScreenBeSplitted(int authButtonsCount) override;
    void OpenErrorWindow(const ErrorData& error, std::function<void()> closed) override;
    void OpenNoConnectionWindow(std::function<void()> retry, std::function<void()> cancel) override;

private:
    SplitRatios _splitRatios;
};

// One set of them for each shape of the screen.
class KorvaneIdOverlayFactory : public IKorvaneIdOverlayFactory {
public:
    IKorvaneIdOverlay& GetCurrentOverlay() override;

private:
    std::unique_ptr<IKorvaneIdOverlay> _landscapeOverlay;
    std::unique_ptr<IKorvaneIdOverlay> _portraitOverlay;
};

}  // namespace sdk
