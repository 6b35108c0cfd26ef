#include "engine/device/Texture.h"

#include <GLES3/gl3.h>

namespace engine {

Texture::Texture(int width, int height) : width(width), height(height) {
    Create();
}

Texture::~Texture() {
    glDeleteTextures(1, &number);
}

void Texture::Create() {
    glGenTextures(1, &number);
    Bind();
    glTexStorage3D(GL_TEXTURE_2D_ARRAY, 1, GL_RGBA8, width, height, layers);
    for (GLenum direction : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T}) {
        glTexParameteri(GL_TEXTURE_2D_ARRAY, direction, GL_CLAMP_TO_EDGE);
    }
    for (GLenum filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER}) {
        glTexParameteri(GL_TEXTURE_2D_ARRAY, filter, GL_LINEAR);
    }
}

void Texture::Bind() const {
    glBindTexture(GL_TEXTURE_2D_ARRAY, number);
}

void Texture::Write(int x, int y, int layer, int width, int height, const std::uint8_t* rgba) {
    Bind();
    glTexSubImage3D(GL_TEXTURE_2D_ARRAY, 0, x, y, layer, width, height, 1, GL_RGBA,
                    GL_UNSIGNED_BYTE, rgba);
}

void Texture::AddLayer() {
    unsigned old = number;
    layers++;
    Create();
    unsigned reader = 0;
    glGenFramebuffers(1, &reader);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, reader);
    for (int layer = 0; layer + 1 < layers; layer++) {
        glFramebufferTextureLayer(GL_READ_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, old, 0, layer);
        glCopyTexSubImage3D(GL_TEXTURE_2D_ARRAY, 0, 0, 0, layer, 0, 0, width, height);
    }
    glDeleteFramebuffers(1, &reader);
    glDeleteTextures(1, &old);
}

Target::Target(int width, int height) : texture(width, height) {
    glGenFramebuffers(1, &number);
    Bind();
    glFramebufferTextureLayer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, texture.number, 0, 0);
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
