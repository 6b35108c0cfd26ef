#include "engine/device/Program.h"

#include <GLES3/gl3.h>

#include <array>

#include "engine/base/Log.h"

namespace engine {

namespace {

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
    for (unsigned shader : {CompileShader(GL_VERTEX_SHADER, name, corners),
                            CompileShader(GL_FRAGMENT_SHADER, name, pixels)}) {
        glAttachShader(number, shader);
        glDeleteShader(shader);
    }
    glLinkProgram(number);
    int isGood = 0;
    glGetProgramiv(number, GL_LINK_STATUS, &isGood);
    if (!isGood) {
        glDeleteProgram(number);
        number = 0;
        return;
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
