/*
 * Shows the canvas's overlay button while something is pending, and lets a press on it call
 * cancel. Once that is done, the button is hidden and cancel unsubscribed.
 */
#include "sdk/logins/AskService.h"

namespace sdk {

void OfferToCancel(IKorvaneIdOverlay& overlay, const IPromise& pending,
                   std::function<void()> cancel) {
    ICanvasWindow* canvas = overlay.Canvas();
    if (!canvas || !pending.IsPlaying()) {
        return;
    }
    // Listens as long as it lives.
    const auto listener = std::make_shared<engine::Referable>();
    canvas->UpdateOverlayButtonVisibility(true);
    canvas->OverlayButtonClickEvent().Add(listener.get(), std::move(cancel));
    // Holding the listener here keeps it alive until then; otherwise it would die when this
    // function returns.
    pending.Done([canvas, listener] {
        canvas->UpdateOverlayButtonVisibility(false);
        canvas->OverlayButtonClickEvent().RemoveAll(listener.get());
    });
}

}  // namespace sdk
