#include "engine/device/Program.h"

#include <GLES3/gl3.h>

#include <array>
#include <cstring>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "engine/draw/GraphicsCard.h"

namespace engine {

namespace {

// The compiler takes 6 MB and, each time the game starts, as long as a frame or two: what it made
// is kept. Empty where nothing is stored.
std::filesystem::path PlaceFor(const std::string& text) {
    const std::filesystem::path folder = Preferences::Folder();
    const std::size_t key =
        std::hash<std::string>()(text + GraphicsCard::name + GraphicsCard::version);
    return folder.empty() ? folder : folder / "programs" / std::to_string(key);
}

unsigned CompileShader(unsigned kind, const std::string& name, const std::string& text) {
    unsigned shader = glCreateShader(kind);
    const char* start = text.c_str();
    glShaderSource(shader, 1, &start, nullptr);
    glCompileShader(shader);
    int isGood = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &isGood);
    if (!isGood) {
        std::array<char, 1000> fault{};
        glGetShaderInfoLog(shader, fault.size(), nullptr, fault.data());
        Log::Error("{0}: {1}", name, fault.data());
    }
    return shader;
}

}  // namespace

Program::Program(const std::string& name, const std::string& corners, const std::string& pixels) {
    number = glCreateProgram();
    const std::filesystem::path kept = PlaceFor(corners + pixels);
    if (!Read(kept)) {
        if (!Compile(name, corners, pixels)) {
            glDeleteProgram(number);
            number = 0;
            return;
        }
        Keep(kept);
    }
    int count = 0;
    glGetProgramiv(number, GL_ACTIVE_UNIFORMS, &count);
    for (int i = 0; i < count; i++) {
        std::array<char, 100> input{};
        int size = 0;
        unsigned type = 0;
        glGetActiveUniform(number, i, input.size(), nullptr, &size, &type, input.data());
        inputs[input.data()] = {glGetUniformLocation(number, input.data()), type};
    }
}

bool Program::Compile(const std::string& name, const std::string& corners,
                      const std::string& pixels) {
    for (unsigned shader : {CompileShader(GL_VERTEX_SHADER, name, corners),
                            CompileShader(GL_FRAGMENT_SHADER, name, pixels)}) {
        glAttachShader(number, shader);
        glDeleteShader(shader);
    }
    glProgramParameteri(number, GL_PROGRAM_BINARY_RETRIEVABLE_HINT, GL_TRUE);
    glLinkProgram(number);
    return IsGood();
}

bool Program::IsGood() const {
    int isGood = 0;
    glGetProgramiv(number, GL_LINK_STATUS, &isGood);
    return isGood;
}

// Another driver, or a newer one, refuses it.
bool Program::Read(const std::filesystem::path& kept) {
    const std::string binary = kept.empty() ? "" : Files::Read(kept).value_or("");
    unsigned format = 0;
    if (binary.size() <= sizeof(format)) {
        return false;
    }
    std::memcpy(&format, binary.data(), sizeof(format));
    glProgramBinary(number, format, binary.data() + sizeof(format),
                    static_cast<int>(binary.size() - sizeof(format)));
    return IsGood();
}

void Program::Keep(const std::filesystem::path& kept) const {
    int size = 0;
    glGetProgramiv(number, GL_PROGRAM_BINARY_LENGTH, &size);
    if (kept.empty() || size == 0) {
        return;
    }
    unsigned format = 0;
    std::string binary(sizeof(format) + size, 0);
    glGetProgramBinary(number, size, nullptr, &format, binary.data() + sizeof(format));
    std::memcpy(binary.data(), &format, sizeof(format));
    Files::Write(kept, binary);
}

Program::~Program() {
    glDeleteProgram(number);
}

void Program::Use() const {
    glUseProgram(number);
}

void Program::Set(const std::string& name, float value) const {
    if (auto input = inputs.find(name); input != inputs.end()) {
        glUniform1f(input->second.place, value);
    }
}

void Program::Set(const std::string& name, Vec2 value) const {
    if (auto input = inputs.find(name); input != inputs.end()) {
        glUniform2f(input->second.place, value.x, value.y);
    }
}

void Program::Set(const Material& material) const {
    for (const auto& [name, input] : inputs) {
        if (input.type == GL_FLOAT) {
            glUniform1f(input.place, material.Number(name));
        } else if (input.type == GL_FLOAT_VEC4) {
            Colour colour = material.GetColour(name);
            glUniform4f(input.place, colour.r, colour.g, colour.b, colour.a);
        }
    }
}

}  // namespace engine
