/*
 * Posts stored packs over HTTP, one round at a time and one pack after another. A round is a
 * coroutine: it gets the list from the storage, then reads, posts and settles each pack in turn.
 * It holds a Ref to the sender and tests it after waiting, because the sender may be gone by then.
 * Only TakeAnswer removes a pack, so a round that ends early leaves the rest on the disk.
 */
#include "statistics/packs/BackofficeSender.h"

#include "statistics/packs/MobileBackofficeStorage.h"

namespace statistics {

void BackofficeSender::SendEvents() {
    if (!round.IsRunning()) {
        round = SendAll(engine::Ref(this)).Start();
    }
}

engine::HttpCall BackofficeSender::Send(engine::HttpRequest request, const std::string& text) {
    constexpr float Patience = 30;
    request.method = "POST";
    request.body = text;
    request.timeout = Patience;
    return engine::Http::Send(std::move(request));
}

engine::Routine BackofficeSender::SendAll(engine::Ref<BackofficeSender> self) {
    const auto reading = self->storage.ReadEvents();
    co_await reading;
    const std::vector<Pack> packs = reading.Result();
    for (const Pack& pack : packs) {
        if (!self) {
            co_return;
        }
        // Asked before the next wait, while self has just been tested; afterwards the copy is
        // enough.
        const engine::HttpRequest request = self->To(pack);
        const auto opening = self->storage.GetEventPack(pack);
        co_await opening;
        const std::string text = opening.Result();
        if (!engine::Http::IsPrivate(request.url) || text.empty()) {
            continue;
        }
        const engine::HttpRequest toReader =
            self && self->ToReader ? self->ToReader(pack) : engine::HttpRequest();
        if (engine::Http::IsPrivate(toReader.url)) {
            const engine::HttpCall reader = Send(toReader, text);
            co_await reader;
            if (self) {
                self->WhenRead(static_cast<Status>(reader.Status()), reader.Body());
            }
        }
        const engine::HttpCall call = Send(request, text);
        co_await call;
        if (!self || !self->TakeAnswer(pack, call)) {
            co_return;
        }
    }
}

// False: nobody is there, so the others needn't try.
bool BackofficeSender::TakeAnswer(const Pack& pack, const engine::HttpCall& call) {
    // Codes without an enumerator, such as 503, pass through the cast unchanged. Like 404 and 500
    // they keep the pack and let the round go on, while 0 keeps it and ends the round.
    const auto status = static_cast<Status>(call.Status());
    if (status == Status::OK || status == Status::NOT_JSON) {
        storage.RemoveEvents(pack);
    }
    if (WhenAnswered) {
        WhenAnswered(status, call.Body());
    }
    return status != Status::NO_INTERNET;
}

}  // namespace statistics
