#pragma once

#include <memory>
#include <string>

#include "engine/scene/Template.h"
#include "sdk/requests/Promise.h"

namespace sdk {

// Where the file of a window lies.
class IResourceMapper {
public:
    virtual ~IResourceMapper() = default;
    virtual std::string GetResourcePath(const std::string& viewName) const = 0;
};

// Reads the files of windows.
class ResourceLoader {
public:
    explicit ResourceLoader(std::unique_ptr<IResourceMapper> mapper) : _mapper(std::move(mapper)) {}

    Promise<engine::Template*> LoadAsync(const std::string& viewName) const;  // null: none

private:
    std::unique_ptr<IResourceMapper> _mapper;
};

}  // namespace sdk
