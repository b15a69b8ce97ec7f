#include <fmt/format.h>

#include <filesystem>
#include <iostream>
#include <stdexcept>

#include "base/content.h"
#include "base/files.h"
#include "base/text.h"
#include "engine/app/app.h"
#include "engine/draw/atlas.h"
#include "engine/ui/layout_picture.h"

namespace {

constexpr std::string_view kHelp = R"(Brammelden: a café game.

  --offscreen        plays without a window
  --shots FOLDER     writes pictures of the screen there
  --layout PATH      draws this layout with its samples instead of playing: Common/Dialog_YesNo.
                     Several between commas.
  --help             this
)";

struct Options {
  bool offscreen = false, help = false;
  std::filesystem::path shots;
  std::string layouts;
};

Options Read(int count, char** words) {
  Options options;
  for (int i = 1; i < count; ++i) {
    const std::string word = words[i];
    const auto value = [&]() -> std::string {
      if (++i >= count) throw std::runtime_error(word + " needs a value; see --help");
      return words[i];
    };
    if (word == "--offscreen") {
      options.offscreen = true;
    } else if (word == "--shots") {
      options.shots = value();
    } else if (word == "--layout") {
      options.layouts = value();
    } else if (word == "--help") {
      options.help = true;
    } else {
      throw std::runtime_error(word + " is no option; see --help");
    }
  }
  return options;
}

void DrawLayouts(const Options& options) {
  for (const std::string_view path : base::Split(options.layouts, ',')) {
    const std::filesystem::path file = options.shots / (std::string(path) + ".png");
    const engine::Pixels picture = engine::DrawLayout(path);
    if (picture.IsEmpty()) throw std::runtime_error(fmt::format("there is no layout \"{}\"", path));
    if (!base::WriteFile(file, picture.ToPng())) throw std::runtime_error("can't write " + file.string());
    fmt::print("{}\n", file.string());
  }
}

}  // namespace

int main(int count, char** words) try {
  const Options options = Read(count, words);
  if (options.help) {
    std::cout << kHelp;
    return 0;
  }
  engine::App app({.offscreen = options.offscreen || !options.layouts.empty()});
  engine::AddPictures(base::ContentFolder() / "share/pictures");
  if (!options.layouts.empty()) {
    DrawLayouts(options);
    return 0;
  }
  app.Run();
  return 0;
} catch (const std::exception& error) {
  std::cerr << "brammelden: " << error.what() << "\n";
  return 1;
}
