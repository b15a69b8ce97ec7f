// Sharing pictures on social networks.

#include <gmock/gmock.h>

#include <filesystem>
#include <optional>
#include <string>
#include <utility>

#include "base/files.h"
#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "engine/phone/manner.h"
#include "engine/ui/layouts.h"
#include "engine/ui/text_input.h"
#include "game/frame/life_cycle.h"
#include "game/frame/screenshot.h"
#include "game/puzzle/screens.h"
#include "game/sharing/social_networks.h"
#include "game/uikit/windows/answers.h"
#include "game/uikit/windows/ok_window.h"
#include "tests/game/kit_test.h"

namespace game {
namespace {

using engine::Manner;
using engine::Service;
using engine::SetManner;

// Each test starts with an empty album, so its first post gets the number 001. Posts are made to
// work again at the end, because the manner would otherwise stay set for the tests that follow.
class SharingTest : public KitTest {
 protected:
  SharingTest() { std::filesystem::remove_all(SocialNetwork::Album()); }
  ~SharingTest() override { SetManner(Service::Posts, Manner::Works); }

  // Opens the preview of a picture.
  void Open(NetworkName type) {
    result.reset();
    // The question waits in a routine of its own, so `result` stays empty until the preview is
    // closed.
    Object::Make("asks").Add<TouchArea>().Start([this, type]() -> Routine {
      result = co_await game::Ask(SharePicture{type, "いらっしゃいませ", Pixels(60, 120)});
    });
    Wait(60);
  }
  // Closes the message with the result, if there is one.
  static bool HearResult() {
    Wait(60);
    if (!TheWorld().FindComponent<OkWindow>()) return false;
    TapOn("Button_Yes");
    Wait(60);
    return true;
  }
  // A missing file gives the same empty text as an empty one, so only a text that isn't empty
  // proves that something was posted.
  static std::string Posted(const char* file) {
    return base::ReadFile(SocialNetwork::Album() / file).value_or("");
  }

  std::optional<bool> result;
};

TEST_F(SharingTest, APictureIsPostedWithTheEditedText) {
  Open(NetworkName::Twitter);
  // The picture is 60 pixels wide and 120 high, so this is an enlargement by three.
  EXPECT_EQ(TheWorld().Find("Picture")->Get<engine::Sprite>()->size().x, 180)
      << "the picture keeps its proportions";
  auto& input = *TheWorld().FindComponent<TextInput>();
  // An empty text isn't accepted; the input falls back to the text it was opened with.
  input.SetValue("");
  EXPECT_EQ(input.value(), "いらっしゃいませ");
  input.SetValue("ようこそ");
  TapOn("Button_Submit");
  EXPECT_TRUE(HearResult());
  EXPECT_EQ(result, true);
  EXPECT_EQ(Posted("brammelden-001.txt"), "ようこそ");
  EXPECT_FALSE(Posted("brammelden-001.jpg").empty());
  // The file that was handed over for posting has to be removed afterwards.
  EXPECT_FALSE(std::filesystem::exists(SharedPicture()));

  Open(NetworkName::FaceBook);
  TapOn("Button_Submit");
  EXPECT_TRUE(HearResult());
  EXPECT_FALSE(Posted("brammelden-002.jpg").empty());
  // The text goes along only with the first network; here just the picture is posted.
  EXPECT_EQ(Posted("brammelden-002.txt"), "");
}

TEST_F(SharingTest, AFailedPostCanBeTriedAgain) {
  Open(NetworkName::Twitter);
  TheWorld().FindComponent<TextInput>()->SetValue("ようこそ");
  SetManner(Service::Posts, Manner::Fails);
  TapOn("Button_Submit");
  EXPECT_TRUE(HearResult());
  // This asks whether there is a result at all. A failure doesn't answer the question: the preview
  // stays open, and Submit can be tapped again.
  EXPECT_FALSE(result);

  // Without an answer, this ends only when the player comes back to the game.
  SetManner(Service::Posts, Manner::Silent);
  TapOn("Button_Submit");
  Wait(60);
  EXPECT_TRUE(Errand::Exists());
  TheSocialNetworks().OnPause(true);
  TheSocialNetworks().OnPause(false);
  // At 60 frames a second this is 14 seconds after the return, and the answer is still awaited.
  // After 16 seconds the post must have been given up.
  Wait(14 * 60);
  EXPECT_TRUE(Errand::Exists());
  Wait(2 * 60);
  EXPECT_FALSE(Errand::Exists());
  EXPECT_TRUE(HearResult());

  SetManner(Service::Posts, Manner::Works);
  TapOn("Button_Submit");
  EXPECT_TRUE(HearResult());
  EXPECT_EQ(result, true);
  // The number is still 001, so the two attempts that failed have left nothing in the album.
  EXPECT_EQ(Posted("brammelden-001.txt"), "ようこそ");
}

TEST_F(SharingTest, ABestScoreIsSharedWithAPictureOfThePuzzle) {
  // A plain red area plays the part of the puzzle, so that anything else in the photo is easy to
  // detect by its color.
  engine::AddLayout("Test/Result",
                    R"(<panel><sprite picture="white" tint="#FF0000" size="1000,1400"/></panel>)");
  engine::Instantiate("Test/Result");
  bool is_over = false;
  Object::Make("asks").Add<TouchArea>().Start([&is_over]() -> Routine {
    co_await game::Closed(game::Open(ShowHighScore{1234567, "新記録！"}));
    is_over = true;
  });
  Wait(60);
  EXPECT_EQ(TheWorld().Find("Label_Score")->Get<Label>()->text(), "1,234,567");
  TapOn("Button_Twitter");
  Wait(120);
  // Leaving the preview has to be confirmed. Nothing has been shared then, so the window with the
  // score comes back and another try is possible.
  TapOn("Button_Back");
  Wait(60);
  TapOn("Button_Yes");
  Wait(60);
  EXPECT_FALSE(is_over) << "the window returns after the preview is closed";
  TapOn("Button_Twitter");
  Wait(120);
  TapOn("Button_Submit");
  EXPECT_TRUE(HearResult());
  Wait(60);
  EXPECT_TRUE(is_over);
  const auto photo = Pixels::Decode(Posted("brammelden-001.jpg"));
  ASSERT_TRUE(photo);
  EXPECT_NEAR(static_cast<double>(photo->width()) / photo->height(), 640.0 / 876, 0.01);
  // Looks at a corner and at the center, where the window was. Red is in the highest byte and
  // green in the next: a shade would lower the red, and a bright window would raise the green.
  // JPEG changes colors slightly, hence limits instead of 255 and 0.
  for (const auto& [x, y] : {std::pair(5, 5), {photo->width() / 2, photo->height() / 2}}) {
    EXPECT_GT(photo->At(x, y) >> 24, 240u);
    EXPECT_LT(photo->At(x, y) >> 16 & 255, 20u) << "neither the window nor its shade is in the picture";
  }
}

}  // namespace
}  // namespace game
