#include "audio/AudioEmitter.h"
#include "game/Lives.h"
#include "game/Purse.h"

// What is heard when the player gets a currency or a life.

namespace shop {

using audio::AudioEmitter;

// Only when there is more of it.
class CurrencyAudioEmitter : public AudioEmitter {
    REFLECTED(AudioEmitter)
    core::SoftCurrencyType currency = core::SoftCurrencyType::Coins;

    void WhenEnabled() override {
        if (game::Purse* purse = game::Purse::Instance()) {
            purse->OnCurrencyChanged.Add(this, &CurrencyAudioEmitter::OnCurrencyChanged);
        }
    }
    void WhenDisabled() override {
        if (game::Purse* purse = game::Purse::Instance()) {
            purse->OnCurrencyChanged.Remove(this, &CurrencyAudioEmitter::OnCurrencyChanged);
        }
    }

private:
    void OnCurrencyChanged(core::SoftCurrencyType type, core::ValueChangedArgs<int> change) {
        if (type == currency && change.New > change.Old) {
            PlayUISound();
        }
    }
};

class HeartsAudioEmitter : public AudioEmitter {
    REFLECTED(AudioEmitter)
    bool onlyFull = true;  // only when none is missing any more

    void WhenEnabled() override {
        if (game::Lives* lives = game::Lives::Instance()) {
            lives->HeartsChanged.Add(this, &HeartsAudioEmitter::OnHeartsChanged);
        }
    }
    void WhenDisabled() override {
        if (game::Lives* lives = game::Lives::Instance()) {
            lives->HeartsChanged.Remove(this, &HeartsAudioEmitter::OnHeartsChanged);
        }
    }

private:
    void OnHeartsChanged(const core::ValueChangedArgs<int>& change) {
        bool isFull = game::Lives::Instance()->IsHeartsLimitReached();
        if (change.New > change.Old && (isFull || !onlyFull)) {
            PlayUISound();
        }
    }
};

FIELDS(CurrencyAudioEmitter, currency)
FIELDS(HeartsAudioEmitter, onlyFull)

}  // namespace shop
