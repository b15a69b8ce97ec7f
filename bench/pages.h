#pragma once
// Measures windows over the café by opening each repeatedly.

#include <functional>
#include <span>
#include <string_view>

namespace engine {
class App;
}

namespace bench {

struct Page {
  std::string_view name;
  std::function<void()> open;
};
// Prints for each window its longest frame while it opens, and the memory growth after 20 visits.
void MeasurePages(engine::App& app, std::span<const Page> pages);

}  // namespace bench
