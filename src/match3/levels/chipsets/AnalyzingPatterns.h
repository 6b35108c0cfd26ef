#pragma once

#include <memory>
#include <string>

namespace match3 {

// Small rules that look at the chip set and say how to change it.

class ICommand {
public:
    virtual ~ICommand() = default;
    virtual void Do() = 0;
    virtual void Undo() = 0;
};

class ISolution : public ICommand {
public:
    virtual std::unique_ptr<ISolution> Clone() const = 0;
};

class IPattern {
public:
    virtual ~IPattern() = default;
    virtual std::unique_ptr<ISolution> Match() const = 0;  // null: nothing is to be changed
    virtual std::string ToString() const = 0;
};

// A colour comes so many times as often.
class CorrectBerryWeightCommand : public ISolution {
public:
    CorrectBerryWeightCommand(int berryId, float coef) : _berryId(berryId), _coef(coef) {}
    void Do() override;
    void Undo() override {}
    std::unique_ptr<ISolution> Clone() const override {
        return std::make_unique<CorrectBerryWeightCommand>(*this);
    }

private:
    int _berryId;
    float _coef;
};

// When the level has that colour at all.
class CorrectBerryWeightPattern : public IPattern {
public:
    CorrectBerryWeightPattern(int targetId, std::unique_ptr<ISolution> solution)
        : _targetId(targetId), _solution(std::move(solution)) {}
    std::unique_ptr<ISolution> Match() const override;
    std::string ToString() const override { return "CorrectBerryWeightPattern"; }

private:
    int _targetId;
    std::unique_ptr<ISolution> _solution;
};

// The rarest colour comes still less often, unless it hardly comes already.
class CorrectBerryMinWeightPattern : public IPattern {
public:
    std::unique_ptr<ISolution> Match() const override;
    std::string ToString() const override { return "CorrectBerryMinWeightPattern"; }
};

class CorrectBombWeightPattern : public CorrectBerryMinWeightPattern {
public:
    std::string ToString() const override { return "CorrectBombWeightPattern"; }
};

}  // namespace match3
