#include "match3/board/ClipLengths.h"

#include "engine/base/FindIn.h"
#include "engine/data/Assets.h"

namespace match3 {

FIELDS(ClipLength, clip, seconds)
FIELDS(ClipLengths, clips)

float ClipLengths::Of(std::string_view clip) {
    static engine::Ref<ClipLengths> table;
    if (!table) {
        table = engine::Assets::Get<ClipLengths>("match3:settings/ClipLengths");
    }
    if (!table) {
        return 0;
    }
    const ClipLength* found = engine::FindIn(table->clips, clip, &ClipLength::clip);
    return found ? found->seconds : 0;
}

}  // namespace match3
