// Any request gets a reply with a result code.

#include <cstdint>
#include <cstdlib>
#include <map>
#include <random>
#include <string>
#include <string_view>
#include <vector>

#include "base/log.h"
#include "tests/server/world.h"
#include "wire/records.h"

namespace server {
namespace {

// Builds requests that are mostly well formed, with noise mixed in. Each choice comes from one
// generator, so a seed repeats a run only while the order of calls stays the same: one more draw
// anywhere shifts everything after it.
class Monkey {
 public:
  explicit Monkey(uint32_t seed) : random_(seed) {}

  // Draws types until one is a request, so the table must hold at least one or this doesn't end.
  // One path in 50 is random bytes instead.
  std::string Path() {
    const auto types = wire::AllTypes();
    while (true) {
      const wire::Type& type = types[random_() % types.size()];
      if (type.Role() == wire::Role::Request) return OneIn(50) ? Text() : std::string(type.Url());
    }
  }

  // A null type, for a path that names no request, gets the common fields plus noise. Values are
  // appended without escaping, so a random '&' or '=' inside one can split it into further fields.
  std::string Form(const wire::Type* type, const wire::RequestBase& common) {
    std::string form = fmt::format("session_token={}&api_token={}&user_id={}&platform=2",
                                   common._session_token, common._api_token, Number());
    if (!type) return form + Text();
    for (const wire::Field& field : type->Fields()) {
      if (!OneIn(20)) form += fmt::format("&{}={}", field.key, Value(field.kind));
    }
    if (OneIn(100)) form += Text();
    return form;
  }

  uint64_t first_id = 0;  // of players' rows

 private:
  bool OneIn(uint32_t times) { return random_() % times == 0; }

  std::string Value(wire::Kind kind) {
    if (OneIn(15)) return Text();
    if (kind == wire::Kind::Flag) return OneIn(2) ? "True" : "False";
    return kind == wire::Kind::Text ? Json() : Number();
  }
  std::string Number() {
    constexpr const char* kEdges[] = {"0",
                                      "1",
                                      "-1",
                                      "2147483647",
                                      "-2147483648",
                                      "9223372036854775807",
                                      "18446744073709551615",
                                      "99999999999999999999",
                                      "1e9",
                                      ""};
    if (OneIn(10)) return kEdges[random_() % std::size(kEdges)];
    // Mostly valid ids: of players' rows, dishes and furniture.
    const uint64_t kFrom[] = {1, 100, 1001, first_id, first_id, 4'000'001};
    // The start plus 0 to 69: 1001 gives 1001 to 1070. first_id is listed twice and so is picked
    // in two of six cases; it must be set before the first form is built.
    return std::to_string(kFrom[random_() % std::size(kFrom)] + random_() % 70);
  }
  std::string Json() {
    if (OneIn(3)) return "[]";
    if (OneIn(4)) return fmt::format("[{},{}]", Number(), Number());
    std::string list = "[";
    for (uint32_t i = random_() % 4 + 1; i > 0; --i) {
      list += fmt::format(
          R"({{"id":{},"furniture_id":{},"position_x":{},"position_y":{},"direction":{},"user_card_id":{},)"
          R"("avatar_costume_id":{}}}{})",
          OneIn(2) ? "0" : Number(), Number(), Small(), Small(), Small(), Number(), Number(),
          i > 1 ? "," : "]");
    }
    // One list in ten is cut at a random length, possibly to nothing, which gives broken JSON.
    return OneIn(10) ? list.substr(0, random_() % list.size()) : list;
  }
  std::string Small() { return OneIn(10) ? Number() : std::to_string(random_() % 8); }
  std::string Text() {
    std::string text(OneIn(30) ? 100'000 : random_() % 12, ' ');
    for (char& c : text) c = static_cast<char>(random_());
    return text;
  }

  std::mt19937 random_;
};

TEST(Fuzz, AnswersEverythingWithACode) {
  const char* seed = std::getenv("FUZZ_SEED");
  const char* rounds = std::getenv("FUZZ_ROUNDS");
  Monkey monkey(seed ? static_cast<uint32_t>(std::atoi(seed)) : 1);
  std::vector<std::string> faults;
  // The listener fills faults by reference, so faults is declared first and outlives it. It starts
  // before the world, so errors during the world's setup count too.
  const base::LogListener log([&](base::LogLevel level, std::string_view line) {
    // Requests that this server doesn't implement are expected.
    if (level == base::LogLevel::Error && !line.starts_with("Nobody answers")) faults.emplace_back(line);
  });
  World world;
  Phone phone = world.NewPlayer();
  monkey.first_id = uint64_t{phone.account._id};
  std::map<int32_t, int> codes;
  for (int i = rounds ? std::atoi(rounds) : 4000; i > 0; --i) {
    const std::string path = monkey.Path();
    const std::string form = monkey.Form(wire::RequestType(path), phone.common);
    const auto reply = wire::ReadReply(world.api.Answer(path, form));
    ASSERT_TRUE(reply && reply->size() >= 2) << path << "?" << form;
    const int32_t code = (*reply)[0].As<wire::ResponseBaseBase>()->_response_code;
    ++codes[code];
    ASSERT_TRUE(wire::FindResponseCode(code)) << code;
    const auto session = (*reply)[1].As<wire::ResponseBaseSession>();
    // A token from a reply about another session is not taken over, because the phone would then
    // send a pair that doesn't belong together.
    if (session->_session_token == phone.common._session_token) {
      phone.common._api_token = session->_api_token;
    }
    world.Wait(i % 97);
    // In 4000 rounds this happens 20 times, so a state that earlier noise brought about doesn't
    // last for the whole run.
    if (i % 200 == 0) phone = world.NewPlayer();
  }
  // The message is evaluated on failure alone, so front() is not reached while faults is empty.
  EXPECT_TRUE(faults.empty()) << faults.front();
  EXPECT_GT(codes[0], 500);
  if (rounds) {
    for (const auto& [code, times] : codes) fmt::print("{} {}\n", times, wire::FindResponseCode(code)->name);
  }
}

}  // namespace
}  // namespace server
