/*
 * Runs HttpConnection against a local scripted server and checks replies, progress, reuse of the
 * connection and errors. Failures come back in HttpReply::error, which is empty on success. The
 * server's Url() ends in a slash, so paths are appended without their own.
 */
#include "engine/net/http.h"

#include <gmock/gmock.h>

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <map>
#include <string>

#include "tests/scripted_server.h"

namespace engine {
namespace {

using testing::IsEmpty;
using testing::Not;

TEST(Http, GetsAndPostsOverOneConnection) {
  ScriptedServer server([](const ScriptedServer::Request& request) {
    return ScriptedServer::Ok(request.path + ":" + request.body);
  });
  HttpConnection line;
  float done = 0;
  const HttpReply got =
      line.Get(server.Url() + "a?b=1", [&](float now) { return (done = std::max(done, now)) <= 1; });
  EXPECT_EQ(got.error, "");
  EXPECT_EQ(got.bytes, "/a?b=1:");
  EXPECT_EQ(done, 1);
  EXPECT_EQ(line.Post(server.Url(), "x=%00&y=2").bytes, "/:x=%00&y=2");
  EXPECT_EQ(line.Post(server.Url(), "").bytes, "/:");
  EXPECT_EQ(server.Connections(), 1);
}

TEST(Http, IgnoresProxiesForTheLocalMachine) {
  // A request sent through this proxy would not reach the scripted server and could not return
  // "here".
  setenv("http_proxy", "http://127.0.0.1:9/", 1);
  ScriptedServer server([](const auto&) { return ScriptedServer::Ok("here"); });
  EXPECT_EQ(HttpConnection().Get(server.Url()).bytes, "here");
  unsetenv("http_proxy");
}

TEST(Http, ReportsEachKindOfFailure) {
  // Declared before the server, whose handler refers to it, so that it outlives the server.
  const std::map<std::string, ScriptedServer::Answer> answers = {
      {"/missing", ScriptedServer::Ok("no", "404 Not Found")},
      {"/cut", {"HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nhalf", true}},
      {"/garbage", {"\x01\x02\x03", true}},
      {"/silent", {.silent = true}},
      {"/file", ScriptedServer::Ok("", "302 Found", "Location: file:///etc/passwd\r\n")},
      {"/loop", ScriptedServer::Ok("", "302 Found", "Location: /loop\r\n")},
  };
  ScriptedServer server([&](const ScriptedServer::Request& request) { return answers.at(request.path); });
  // A short limit keeps the "/silent" request from holding up the test.
  HttpConnection line({.silence = std::chrono::seconds(1)});
  for (const auto& [path, answer] : answers) {
    EXPECT_THAT(line.Get(server.Url() + path.substr(1)).error, Not(IsEmpty())) << path;
  }
  EXPECT_THAT(line.Get("file:///etc/passwd").error, Not(IsEmpty()));
  EXPECT_THAT(line.Get(server.Url() + "silent", [](float) { return false; }).error, Not(IsEmpty()));
  // An HTTP error fills error but still keeps the status.
  EXPECT_EQ(line.Get(server.Url() + "missing").status, 404);
}

TEST(Http, GivesUpOnAnEndlessReply) {
  // The body is 65 MiB, one more than the 64 MiB a reply may hold.
  ScriptedServer server(
      [](const ScriptedServer::Request&) { return ScriptedServer::Ok(std::string(65 << 20, ' ')); });
  const HttpReply got = HttpConnection().Get(server.Url());
  EXPECT_EQ(got.error, "the reply has no end");
  EXPECT_LE(got.bytes.size(), size_t{64 << 20});
}

}  // namespace
}  // namespace engine
