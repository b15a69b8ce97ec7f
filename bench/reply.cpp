/*
 * Compares two ways to read the same large reply: into the game's records, and into RapidJSON's
 * tree. The text is built once, then both readers take turns on it 50 times, and the shortest time
 * of each is printed.
 */
#include <fmt/format.h>

#include <algorithm>
#include <chrono>
#include <cstdint>
#include <memory>
#include <string>

#include "base/rapid_json.h"
#include "bench/bench.h"
#include "wire/api/base.h"
#include "wire/api/cafe.h"
#include "wire/json.h"

namespace {

// The reply of a furniture shop with five thousand things for sale.
std::string LargeReply() {
  const auto shop = std::make_shared<wire::ResponseCafeGetShop>();
  for (uint64_t id = 1; id <= 5000; ++id) {
    // Varies the prices so that the numbers differ in length: id 299 costs 2990, and id 300 starts
    // again at 0.
    const auto price = static_cast<int32_t>(id % 300 * 10);
    shop->_shop_furniture_list.push_back(std::make_shared<wire::Furniture>(
        wire::Furniture{100'000 + id, fmt::format("木のまるテーブル {}", id),
                        "\"ブラメルデン\"の職人がつくった、あたたかいテーブル。", 3, 2, 2, 1, price, 0, 0, 15,
                        0, 1, 0, 0, 200'000 + id, false}));
  }
  return wire::WriteReply({std::make_shared<wire::ResponseBaseBase>(), shop});
}

double Milliseconds(auto work) {
  const auto begin = std::chrono::steady_clock::now();
  work();
  return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - begin).count();
}

int Run(bench::Arguments) {
  const std::string text = LargeReply();
  // Taking the minimum drops turns that other programs slowed down.
  double records = 1e9, dom = 1e9;  // the best of many runs
  for (int turn = 0; turn < 50; ++turn) {
    records = std::min(records, Milliseconds([&] { wire::ReadReply(text); }));
    // The temporary tree is destroyed within the timed call, so freeing it counts too.
    dom = std::min(dom, Milliseconds([&] { rapidjson::Document().Parse(text.data(), text.size()); }));
  }
  fmt::print("bytes {}\nrecords_ms {:.2f}\ndom_ms {:.2f}\n", text.size(), records, dom);
  return 0;
}

const bench::Entry reply("reply", "reads a reply of 2 MB into records, and into RapidJSON's own tree", Run);

}  // namespace
