/*
 * Loads the game's layouts and the server's pages in an app without a window and collects what is
 * wrong with them: mistakes in layouts, names of pictures that can't be found, and buttons that
 * lie on other buttons. Layouts and pages are read from the source folder, while pictures come
 * from the content folder and have to be added to each new app first. The tests gather their
 * findings and compare them once per run or layout, so a failure lists them together.
 */
#include "engine/ui/layouts.h"

#include <gmock/gmock.h>

#include <filesystem>
#include <map>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "base/content.h"
#include "base/files.h"
#include "base/text.h"
#include "engine/app/app.h"
#include "engine/draw/atlas.h"
#include "engine/layout/layout.h"
#include "engine/phone/page_text.h"
#include "engine/ui/button.h"
#include "engine/ui/touch_area.h"
#include "game/names.h"
#include "tests/folders.h"

namespace game {
namespace {

// Reports mistakes in all layouts of the game.
TEST(LayoutsTest, AllLayoutsAreRight) {
  const engine::App app({.offscreen = true});
  engine::AddPictures(base::ContentFolder() / "share/pictures");
  const std::filesystem::path folder = std::filesystem::path(tests::SourceFolder()) / "content/layouts";
  std::string mistakes;
  for (const std::string& path : engine::LayoutReader(folder).Paths()) {
    // Some layouts are in bundles, together with their pictures.
    const bool is_downloaded =
        !std::filesystem::exists(base::ContentFolder() / "share/layouts" / (path + ".xml"));
    // A file that can't be read is checked as an empty layout instead of being skipped.
    engine::AddLayout(path, base::ReadFile(folder / (path + ".xml")).value_or(""));
    for (const std::string& mistake : engine::CheckLayout(path)) {
      // A downloaded layout is excused for missing pictures alone; its other mistakes still count.
      // The search relies on the wording of CheckLayout's message, so both have to change
      // together.
      if (!is_downloaded || mistake.find("nobody has drawn") == std::string::npos) mistakes += mistake + "\n";
    }
  }
  EXPECT_EQ(mistakes, "");
}

// The server's pages use pictures that come with the game.
TEST(LayoutsTest, PagesNamePicturesThatComeWithTheGame) {
  const engine::App app({.offscreen = true});
  engine::AddPictures(base::ContentFolder() / "share/pictures");
  const std::filesystem::path content = std::filesystem::path(tests::SourceFolder()) / "content";
  std::set<std::string> names;
  for (const auto& page : std::filesystem::directory_iterator(content / "pages")) {
    for (const auto& paragraph : engine::ReadPage(base::ReadFile(page.path()).value_or("")))
      names.insert(paragraph.picture);
  }
  const std::string table = base::ReadFile(content / "tables/server/PagePicture.csv").value_or("");
  // The picture is in the last column: "3,cake" gives "cake". A row without a comma is taken
  // whole, because npos + 1 is 0.
  for (const std::string_view row : base::Split(base::Trim(table), '\n'))
    names.insert(std::string(row.substr(row.rfind(',') + 1)));
  // Strikes out what needs no picture or has one: empty names, the heading of the column,
  // placeholders that start with "{{", and pictures that are found. What remains is missing.
  std::erase_if(names, [](const std::string& name) {
    return name.empty() || name == "picture" || name.starts_with("{{") || engine::FindPicture(name);
  });
  EXPECT_THAT(names, testing::IsEmpty());
}

// "A on B" for each button A whose middle is also on a button B.
std::set<std::string> Covered(const std::string& path) {
  const bool is_scene = path.starts_with("scenes/");
  // The prefix "scenes/" has 7 characters, so "scenes/Home" loads the scene "Home". A scene can
  // have several roots, a plain layout has one.
  const auto roots = is_scene ? engine::LoadScene(path.substr(7)) : std::vector{&engine::Instantiate(path)};
  std::vector<const engine::TouchArea*> areas;
  for (const engine::Object* root : roots) {
    for (const auto* button : root->GetAllBelow<engine::Button>()) {
      const auto* area = button->object().Get<engine::TouchArea>();
      if (area && button->object().IsActive()) areas.push_back(area);
    }
  }
  std::set<std::string> covered;
  for (const auto* one : areas) {
    // The middle is converted to world coordinates, so that areas of different parents can be
    // compared. Buttons that merely touch at their edges aren't reported.
    const engine::Vec2 middle = (one->object().ToWorld() * engine::Vec3(one->Box().Center())).xy();
    for (const auto* other : areas) {
      if (one != other && other->Contains(middle))
        covered.insert(one->object().name() + " on " + other->object().name());
    }
  }
  // Removes the objects before the next layout is loaded. The result holds copies of the names, so
  // it doesn't depend on them.
  for (engine::Object* root : roots) root->DestroyNow();
  return covered;
}

TEST(LayoutsTest, NoButtonsOverlapOnATallScreen) {
  const std::filesystem::path folder = std::filesystem::path(tests::SourceFolder()) / "content/layouts";
  std::map<std::string, std::set<std::string>> usual;
  // The smaller height has to come first, because it fills the list of usual overlaps and so
  // passes by itself. At 1493 a layout may have fewer overlaps than at 1136, but no new ones.
  for (const int height : {1136, 1493}) {
    const engine::App app({.height = height, .offscreen = true});
    engine::AddPictures(base::ContentFolder() / "share/pictures");
    for (const std::string& path : engine::LayoutReader(folder).Paths()) {
      const std::set<std::string> covered = Covered(path);
      if (height == 1136) usual[path] = covered;
      EXPECT_THAT(covered, testing::IsSubsetOf(usual[path])) << path;
    }
  }
}

}  // namespace
}  // namespace game
