/*
 * Runs the commands that check and build the content. Both load everything into Sources and let
 * CheckContent add to the same Mistakes; Build continues only if there are none. It makes the
 * products first, then the lists that describe the made files, and finally writes the key.
 */
#include <fmt/format.h>

#include <algorithm>
#include <chrono>
#include <filesystem>
#include <stdexcept>
#include <string_view>
#include <utility>
#include <vector>

#include "base/content.h"
#include "base/files.h"
#include "tools/build/products.h"
#include "tools/check/check.h"
#include "tools/commands.h"

namespace tools {
namespace {

// Prints the mistakes and returns the program's exit status.
int Tell(const Mistakes& mistakes) {
  fmt::print(stderr, "{}", mistakes.Text());
  return mistakes.None() ? 0 : 1;
}

// Runs before anything is read, so a wrong folder gives one clear error.
std::filesystem::path Existing(std::filesystem::path content) {
  if (!std::filesystem::exists(content / "tables"))
    throw std::runtime_error(fmt::format("There is no content in {}.", content.string()));
  return content;
}

}  // namespace

// Later members use earlier ones: assets need the tables, the painter needs the art, and the
// sheets need the speakers. Members are initialised in the order of their declaration, so the
// class must declare them in this order.
Sources::Sources(std::filesystem::path folder, Mistakes& mistakes)
    : content(Existing(std::move(folder))),
      tables(content, mistakes),
      art(content),
      assets(ReadAssets(content, tables, mistakes)),
      painter(content, art),
      speakers(ReadSpeakers(content, mistakes)),
      sheets(ReadCueSheets(content, speakers, mistakes)) {}

int Check(Arguments arguments) {
  Mistakes mistakes;
  const Sources sources(arguments.empty() ? "content" : arguments[0], mistakes);
  CheckContent(sources, mistakes);
  return Tell(mistakes);
}

int Build(Arguments arguments) {
  std::filesystem::path from = "content", out;
  // Options come in pairs. A last word without a value isn't read here, but makes the count odd,
  // which leads to the usage text.
  for (size_t i = 0; i + 1 < arguments.size(); i += 2) {
    const std::string_view option = arguments[i];
    if (option == "--from") from = arguments[i + 1];
    if (option == "--out") out = arguments[i + 1];
  }
  if (out.empty() || arguments.size() % 2) {
    fmt::print(stderr, "usage: brammelden-content build [--from content] --out DIR\n");
    return 2;
  }
  const auto start = std::chrono::steady_clock::now();
  Mistakes mistakes;
  const Sources sources(from, mistakes);
  CheckContent(sources, mistakes);
  // Stops before anything is made. Rows with missing drawings are among the assets, and this keeps
  // them from being painted.
  if (!mistakes.None()) return Tell(mistakes);
  Workshop workshop(from, out);
  std::vector<Product> products = Sounds(sources);  // first, because they take longest
  for (auto area : {BuiltIn, Bundles, MasterFiles})
    std::ranges::move(area(sources), std::back_inserter(products));
  workshop.Make(products, mistakes);
  // Must come after the products, because the lists contain checksums and sizes of the made files.
  for (auto lists : {BundleLists, SoundLists}) workshop.Make(lists(sources, workshop), mistakes);
  workshop.Finish();
  // Written only if it differs from the key in use.
  if (base::ReadFile(out / "master.key") != base::MasterDataKey() &&
      !base::WriteFile(out / "master.key", base::MasterDataKey(), base::Readers::OwnerOnly)) {
    throw std::runtime_error("can't write into " + out.string());
  }
  // Making the products can add mistakes too.
  if (!mistakes.None()) return Tell(mistakes);
  const std::chrono::duration<double> took = std::chrono::steady_clock::now() - start;
  if (workshop.Rebuilt())
    fmt::print("content: {} files made in {:.1f} s\n", workshop.Rebuilt(), took.count());
  return 0;
}

}  // namespace tools
