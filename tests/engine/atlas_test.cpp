/*
 * Checks that an Atlas finds a named picture in its sheet at each stored size, and that a size
 * that can't be decoded still gives a part that becomes ready.
 */
#include "engine/draw/atlas.h"

#include <gmock/gmock.h>

#include <algorithm>
#include <utility>

#include "engine/app/app.h"

namespace engine {
namespace {

TEST(Atlas, FindsPicturesAtEachSize) {
  Pixels red(8, 4);
  std::fill_n(red.Row(0), 32, 0xFF0000FFu);
  Pack pack;
  pack.sheets.push_back({8, 4, {red.ToPng(), red.Halved().ToPng(), "broken"}});
  pack.pictures["cake"] = {.area = {4, 0, 4, 4}, .size = {2, 2}};
  pack.layout = "<object/>";

  App app({.offscreen = true});
  Atlas atlas(std::move(pack));
  EXPECT_EQ(atlas.layout(), "<object/>");
  EXPECT_EQ(atlas.Find("tart"), nullptr);
  const PicturePtr cake = atlas.Find("cake");
  ASSERT_EQ(cake->parts.size(), 3u);
  // At half size the area {4, 0, 4, 4} becomes {2, 0, 2, 2}.
  EXPECT_EQ(cake->parts[1].pixels, (Rect{2, 0, 2, 2}));
  for (const Picture::Part& part : cake->parts) EXPECT_TRUE(part.sheet->IsReady());
}

}  // namespace
}  // namespace engine
