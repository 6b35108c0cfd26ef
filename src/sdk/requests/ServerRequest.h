#pragma once

#include <concepts>
#include <memory>
#include <string>
#include <utility>

#include "engine/base/Json.h"
#include "engine/data/RecordJson.h"
#include "sdk/requests/Promise.h"
#include "sdk/requests/ServerResponse.h"
#include "sdk/requests/WebRequest.h"

namespace sdk {

// A request that can be sent, and sent again. Its answer is a TResp, or any Json.
template <class TResp>
class IServerRequest {
public:
    virtual ~IServerRequest() = default;
    virtual Promise<ServerResponse<TResp>> Send() = 0;
};

template <class TResp>
using ServerRequestPtr = std::shared_ptr<IServerRequest<TResp>>;

// False when it is no T: a record, a list of records, or any Json. A record may say itself what it
// can't do without.
template <class T>
bool ReadAnswer(T& data, const engine::Json& json) {
    if constexpr (std::same_as<T, engine::Json>) {
        data = json;
        return true;
    } else if constexpr (requires { data.resize(0); }) {
        data.resize(json.GetItems().size());
        for (std::size_t i = 0; i < data.size(); ++i) {
            engine::ReadRecord(data[i], json[i]);
        }
        return json.IsList();
    } else {
        engine::ReadRecord(data, json);
        if constexpr (requires { data.IsComplete(); }) {
            return json.IsObject() && data.IsComplete();
        }
        return json.IsObject();
    }
}

template <class TResp>
ServerResponse<TResp> ReadResponse(const std::string& url, const WebAnswer& answer) {
    ServerResponse<TResp> response(answer.Outcome());
    if (response.IsError()) {
        return response;
    }
    std::string error;
    const std::optional<engine::Json> json = engine::Json::Parse(answer.body, error);
    if (!ReadAnswer(response.data, json.value_or(engine::Json()))) {
        LogParseError(url, answer.body, error);
        return ServerOutcome::Unreadable();
    }
    response.byteData = answer.body;
    return response;
}

// What both kinds share: they say what is to be sent.
template <class TResp>
class ServerRequest : public IServerRequest<TResp> {
public:
    Promise<ServerResponse<TResp>> Send() override {
        Promise<ServerResponse<TResp>> promise;
        const engine::HttpRequest request = CreateWebRequest();
        SendWebRequest(request).Done(
            [promise, request, logType = logType](const WebAnswer& answer) {
                LogWebRequest(logType, request, answer);
                promise.Resolve(ReadResponse<TResp>(request.url, answer));
            });
        return promise;
    }

protected:
    explicit ServerRequest(std::string logType) : logType(std::move(logType)) {}
    virtual engine::HttpRequest CreateWebRequest() const = 0;

private:
    std::string logType;
};

template <class TResp>
class ServerGetRequest : public ServerRequest<TResp> {
public:
    ServerGetRequest(std::string url, Headers headers, std::string logType)
        : ServerRequest<TResp>(std::move(logType)),
          url(std::move(url)),
          headers(std::move(headers)) {}

protected:
    engine::HttpRequest CreateWebRequest() const override {
        return {"GET", url, HeaderLines(headers), ""};
    }

private:
    std::string url;
    Headers headers;
};

template <class TResp>
class ServerPostRequest : public ServerRequest<TResp> {
public:
    ServerPostRequest(std::string url, const engine::Json& postData, Headers headers,
                      std::string logType)
        : ServerRequest<TResp>(std::move(logType)),
          url(std::move(url)),
          body(postData.Write()),
          headers(std::move(headers)) {
        this->headers.insert(this->headers.begin(), {"Content-Type", "application/json"});
    }

protected:
    engine::HttpRequest CreateWebRequest() const override {
        return {"POST", url, HeaderLines(headers), body};
    }

private:
    std::string url;
    std::string body;
    Headers headers;
};

}  // namespace sdk
