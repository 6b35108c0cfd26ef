#pragma once

namespace match3 {

class Bomb;

// What a bomb does when it goes off.
class IExplosion {
public:
    virtual ~IExplosion() = default;

    // Answers how many seconds it goes on; so long the bomb stays.
    virtual float Do(Bomb& bomb) const = 0;
};

}  // namespace match3
