#pragma once
// Windows over the café, each opened again and again.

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
// Prints for each its longest frame while it opens, and what 20 visits leave behind.
void MeasurePages(engine::App& app, std::span<const Page> pages);

}  // namespace bench
