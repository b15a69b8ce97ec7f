/*
 * Reads the front and rear rigs from the content folder, poses their animations and checks the
 * figure's height, its mouth and the pose held after the end. Pose refills a vector that is reused
 * from call to call. Since the real art is read, a change to those files can fail these tests as
 * well as a change to the code.
 */
#include "engine/figure/rig.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "base/files.h"
#include "tests/folders.h"

namespace engine {
namespace {

// An unreadable file becomes an empty text, which Rig::Read refuses, so it is reported here along
// with the mistake.
std::shared_ptr<const Rig> Read(const std::string& view) {
  std::string mistake;
  const auto json = base::ReadFile(tests::SourceFolder() + "/content/art/rig/" + view + ".json");
  auto rig = Rig::Read(json.value_or(""), &mistake);
  EXPECT_TRUE(rig) << mistake;
  return rig;
}

// The lowest and the highest point of a pose.
std::pair<float, float> Height(const std::vector<PosedPart>& parts) {
  // The limits start the wrong way round, so that the first corner between them replaces both.
  float low = 1000, high = -1000;
  for (const PosedPart& part : parts) {
    // All four corners are needed, because on a turned part any of them may be the highest.
    for (const float y : {part.box.y, part.box.y + part.box.height}) {
      for (const float x : {part.box.x, part.box.x + part.box.width}) {
        low = std::min(low, (part.place * Vec3(x, y)).y);
        high = std::max(high, (part.place * Vec3(x, y)).y);
      }
    }
  }
  return {low, high};
}

TEST(Rig, StandsOnTheFloorInEveryAnimation) {
  for (const std::string view : {"front", "rear"}) {
    const auto rig = Read(view);
    std::vector<PosedPart> parts;
    for (const Rig::Root& root : rig->roots()) {
      EXPECT_TRUE(root.Find("walk") && root.Find("sit down") && !root.Find("fly"));
      for (const auto& [name, animation] : root.animations()) {
        // Runs a second past the end, where the last pose has to hold.
        for (float time = 0; time <= animation.length + 1; time += 0.1f) {
          root.Pose(animation, time, parts);
          EXPECT_FALSE(parts.empty()) << name;
          const auto [low, high] = Height(parts);
          EXPECT_GT(low, -110) << name << " at " << time;
          EXPECT_LT(high, 140) << name << " at " << time;
        }
      }
    }
  }
}

TEST(Rig, ShowsOneMouthAndKeepsTheLastPose) {
  const auto rig = Read("front");
  const Rig::Root& body = rig->roots()[0];
  const Rect& mouth = *rig->Cell("Mouth");
  std::vector<PosedPart> parts, later;
  for (const auto& [name, animation] : body.animations()) {
    body.Pose(animation, animation.length, parts);
    // A part counts as a mouth if the corner of its picture lies in the mouth's cell of the
    // texture. Two mouths fail here, and so does none.
    EXPECT_EQ(std::ranges::count_if(parts,
                                    [&](const PosedPart& p) {
                                      return mouth.Contains({p.area.x, p.area.y});
                                    }),
              1)
        << name;
    body.Pose(animation, animation.length + 5, later);
    // Must stop the test if it fails, as the loop uses one index for both lists.
    ASSERT_EQ(parts.size(), later.size());
    for (size_t i = 0; i < parts.size(); ++i) EXPECT_EQ(parts[i].place.shift, later[i].place.shift);
  }
}

TEST(Rig, RejectsInvalidRigs) {
  std::string mistake;
  for (const char* text :
       {"", "[]", "{\"format\":2}", "{\"format\":1,\"pixelsPerUnit\":2,\"texture\":[1]}"}) {
    EXPECT_FALSE(Rig::Read(text, &mistake));
    EXPECT_FALSE(mistake.empty());
  }
}

}  // namespace
}  // namespace engine
