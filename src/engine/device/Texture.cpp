#include "engine/device/Texture.h"

#include <GLES3/gl3.h>

namespace engine {

Texture::Texture(int width, int height) : width(width), height(height) {
    bytes += 4LL * width * height;
    glGenTextures(1, &number);
    Bind();
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, width, height);
    for (GLenum direction : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T}) {
        glTexParameteri(GL_TEXTURE_2D, direction, GL_CLAMP_TO_EDGE);
    }
    for (GLenum filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER}) {
        glTexParameteri(GL_TEXTURE_2D, filter, GL_LINEAR);
    }
}

Texture::~Texture() {
    bytes -= 4LL * width * height;
    glDeleteTextures(1, &number);
}

void Texture::Bind() const {
    glBindTexture(GL_TEXTURE_2D, number);
}

void Texture::Write(int x, int y, int width, int height, const std::uint8_t* rgba) {
    Bind();
    glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, width, height, GL_RGBA, GL_UNSIGNED_BYTE, rgba);
}

void Texture::Copy(const Texture& from, int fromX, int fromY, int width, int height, int x, int y) {
    unsigned reader = 0;
    glGenFramebuffers(1, &reader);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, reader);
    glFramebufferTexture2D(GL_READ_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, from.number,
                           0);
    Bind();
    glCopyTexSubImage2D(GL_TEXTURE_2D, 0, x, y, fromX, fromY, width, height);
    glDeleteFramebuffers(1, &reader);
}

Target::Target(int width, int height) : texture(width, height) {
    glGenFramebuffers(1, &number);
    Bind();
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture.number, 0);
}

Target::~Target() {
    glDeleteFramebuffers(1, &number);
}

void Target::Bind() const {
    glBindFramebuffer(GL_FRAMEBUFFER, number);
    glViewport(0, 0, texture.Width(), texture.Height());
}

void FitTarget(std::unique_ptr<Target>& target, int width, int height) {
    if (!target || target->Pixels().Width() != width || target->Pixels().Height() != height) {
        target = std::make_unique<Target>(width, height);
    }
}

}  // namespace engine
