#pragma once

#include <algorithm>
#include <vector>

namespace match3 {

// What must be left alone. Who is banned twice must be unbanned twice.
template <class T>
class Blacklist {
public:
    void Ban(const T& item) { _banlist.push_back(item); }
    void Unban(const T& item) {
        auto found = std::ranges::find(_banlist, item);
        if (found != _banlist.end()) {
            _banlist.erase(found);
        }
    }
    bool Baned(const T& item) const { return std::ranges::count(_banlist, item) > 0; }
    const std::vector<T>& GetList() const { return _banlist; }
    void Clear() { _banlist.clear(); }

private:
    std::vector<T> _banlist;
};

}  // namespace match3
