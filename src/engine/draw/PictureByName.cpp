#include "engine/draw/PictureByName.h"

#include <set>

#include "engine/base/Log.h"

namespace engine {

const Picture* PictureByName::Find(const std::string& name) {
    static std::set<std::string> missing;
    static const Picture white{.name = "white", .size = {1, 1}, .image = WhiteImage};
    if (name != known) {
        known = name;
        picture = name.empty() ? nullptr : name == white.name ? &white : Pictures::Find(name);
        if (!picture && !name.empty() && missing.insert(name).second) {
            Log::Warning("There is no picture {0}", name);
        }
    }
    return picture;
}

}  // namespace engine
