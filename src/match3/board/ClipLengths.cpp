#include "match3/board/ClipLengths.h"

#include <algorithm>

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
    auto found = std::ranges::find(table->clips, clip, &ClipLength::clip);
    return found == table->clips.end() ? 0 : found->seconds;
}

}  // namespace match3
