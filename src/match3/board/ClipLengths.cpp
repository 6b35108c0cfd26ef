/*
 * Tells how many seconds a clip takes, from settings that are looked up at the first call and kept
 * while they are there; without the settings or an entry the answer is 0.
 */
#include "match3/board/ClipLengths.h"

#include "core/util/Settings.h"
#include "engine/base/FindIn.h"

namespace match3 {

FIELDS(ClipLength, clip, seconds)
FIELDS(ClipLengths, clips)

float ClipLengths::Of(std::string_view clip) {
    static engine::Ref<ClipLengths> table;
    if (!table) {
        table = core::Settings::Find<ClipLengths>();
    }
    if (!table) {
        return 0;
    }
    const ClipLength* found = engine::FindIn(table->clips, clip, &ClipLength::clip);
    return found ? found->seconds : 0;
}

}  // namespace match3
