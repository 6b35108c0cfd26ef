/*
 * Sends real requests to a SmallServer on this machine and checks what arrived there and what came
 * back. Finished() turns the call, which runs by itself, into a plain blocking one, so the tests
 * can read status, body and errors straight away. Status 0 stands for no usable answer, while an
 * error page keeps its status and text. The last test sends nothing and just sorts addresses.
 */
#include "engine/net/Http.h"

#include <gmock/gmock.h>

#include "engine/scene/World.h"
#include "tests/engine/net/SmallServer.h"

namespace engine {

using testing::AllOf;
using testing::EndsWith;
using testing::HasSubstr;
using testing::StartsWith;

// Asks again every millisecond until the call has ended. It sets no time limit of its own.
static HttpCall Finished(HttpRequest request) {
    HttpCall call = Http::Send(std::move(request));
    while (call.IsPlaying()) {
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return call;
}

TEST(Http, SendsMethodHeadersAndBytesAsTheyAre) {
    SmallServer server("thanks");
    // The length is given because the string would otherwise end at the zero byte.
    std::string bytes("a\0b", 3);
    HttpCall call = Finished({"PUT", server.Address() + "logs", {"X-Signature: s="}, bytes});
    EXPECT_EQ(call.Status(), 200);
    EXPECT_EQ(call.Body(), "thanks");
    ASSERT_EQ(server.Requests().size(), 1);
    EXPECT_THAT(server.Requests()[0], AllOf(StartsWith("PUT /logs HTTP/1.1\r\n"),
                                            HasSubstr("\r\nX-Signature: s=\r\n"), EndsWith(bytes)));
}

TEST(Http, TellsAnErrorPageFromNoAnswer) {
    // This server is gone at the end of the statement, so nobody listens at the address any more.
    std::string closed = SmallServer("").Address();
    HttpCall refused = Finished({"GET", closed});
    EXPECT_EQ(refused.Status(), 0);
    EXPECT_NE(refused.Error(), "");

    SmallServer server("no such level", 404);
    HttpCall missing = Finished({"GET", server.Address()});
    EXPECT_EQ(missing.Status(), 404);
    EXPECT_EQ(missing.Body(), "no such level");

    HttpCall file = Finished({"GET", "file:///etc/hostname"});
    EXPECT_EQ(file.Status(), 0);
    EXPECT_EQ(file.Body(), "");
}

TEST(Http, GivesUpAnAnswerWithoutAnEnd) {
    // One byte more than 128 MiB.
    SmallServer server(std::string((128 << 20) + 1, 'x'));
    HttpCall call = Finished({.url = server.Address()});
    EXPECT_EQ(call.Status(), 0);
    EXPECT_EQ(call.Failure(), "The answer is too long");
}

TEST(Http, KnowsWhereNobodyCanListen) {
    for (const char* url : {"https://velmora.example/", "http://localhost:8080/v2/",
                            "http://127.0.0.1/", "http://[::1]:80/"}) {
        EXPECT_TRUE(Http::IsPrivate(url)) << url;
    }
    // What precedes the @ is a user name and password, so the host there is velmora.example. A
    // name that merely begins with localhost is another host too.
    for (const char* url : {"http://velmora.example/", "http://localhost:80@velmora.example/",
                            "http://localhost.velmora.example/", "", "localhost"}) {
        EXPECT_FALSE(Http::IsPrivate(url)) << url;
    }
}

}  // namespace engine
