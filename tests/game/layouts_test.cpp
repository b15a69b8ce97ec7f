#include "engine/ui/layouts.h"

#include <gmock/gmock.h>

#include "base/content.h"
#include "base/files.h"
#include "engine/app/app.h"
#include "engine/draw/atlas.h"
#include "engine/layout/layout.h"
#include "tests/folders.h"

namespace game {
namespace {

// Mistakes that later.txt doesn't excuse, in any layout of the game.
TEST(LayoutsTest, AllLayoutsAreRight) {
  const engine::App app({.offscreen = true});
  engine::AddPictures(base::ContentFolder() / "share/pictures");
  const std::filesystem::path folder = std::filesystem::path(SOURCE_DIR) / "content/layouts";
  std::string mistakes;
  for (const std::string& path : engine::LayoutReader(folder).Paths()) {
    // Some come in bundles, together with their pictures.
    const bool is_downloaded =
        !std::filesystem::exists(base::ContentFolder() / "share/layouts" / (path + ".xml"));
    engine::AddLayout(path, base::ReadFile(folder / (path + ".xml")).value_or(""));
    for (const std::string& mistake : engine::CheckLayout(path)) {
      if (!is_downloaded || mistake.find("nobody has drawn") == std::string::npos) mistakes += mistake + "\n";
    }
  }
  EXPECT_EQ(mistakes, "");
}

}  // namespace
}  // namespace game
