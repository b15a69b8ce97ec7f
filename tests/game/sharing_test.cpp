// Sharing a picture with friends elsewhere.

#include <gmock/gmock.h>

#include "base/files.h"
#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "engine/phone/manner.h"
#include "engine/ui/text_input.h"
#include "game/frame/screen_shot.h"
#include "game/sharing/ui_share_confirm_ctrl.h"
#include "game/uikit/ui_dialog_yes.h"
#include "tests/game/kit_test.h"

namespace game {
namespace {

using engine::Manner;
using engine::Service;
using engine::SetManner;

class SharingTest : public KitTest {
 protected:
  SharingTest() { std::filesystem::remove_all(SocialNetwork::Album()); }
  ~SharingTest() override { SetManner(Service::Posts, Manner::Works); }

  // Opens the last look at a picture.
  void Open(SNSType type) {
    result.reset();
    Object::Make("asks").Add<TouchArea>().Start([this, type]() -> Routine {
      result = co_await game::Ask<UIPictureShareConfirmCtrl>(type, std::string("いらっしゃいませ"),
                                                             Pixels(60, 120));
    });
    Wait(60);
  }
  // Closes the message of how it went, if there is one.
  static bool HearResult() {
    Wait(60);
    if (!World::Inst().FindComponent<UIDialog_Yes>()) return false;
    TapOn("Button_Yes");
    Wait(60);
    return true;
  }
  static std::string Posted(const char* file) {
    return base::ReadFile(SocialNetwork::Album() / file).value_or("");
  }

  std::optional<bool> result;
};

TEST_F(SharingTest, APictureIsPostedWithTheWordsAsTheyAreNow) {
  Open(SNSType::Twitter);
  EXPECT_EQ(World::Inst().Find("Picture")->Get<engine::Sprite>()->size().x, 180) << "in its proportions";
  auto& input = *World::Inst().FindComponent<TextInput>();
  input.SetValue("");
  EXPECT_EQ(input.value(), "いらっしゃいませ");
  input.SetValue("ようこそ");
  TapOn("Button_Submit");
  EXPECT_TRUE(HearResult());
  EXPECT_EQ(result, true);
  EXPECT_EQ(Posted("brammelden-001.txt"), "ようこそ");
  EXPECT_FALSE(Posted("brammelden-001.jpg").empty());
  EXPECT_FALSE(std::filesystem::exists(SharedPicture()));

  Open(SNSType::FaceBook);
  TapOn("Button_Submit");
  EXPECT_TRUE(HearResult());
  EXPECT_FALSE(Posted("brammelden-002.jpg").empty());
  EXPECT_EQ(Posted("brammelden-002.txt"), "");
}

TEST_F(SharingTest, AFailureLeavesWindowAndWordsForAnotherTry) {
  Open(SNSType::Twitter);
  World::Inst().FindComponent<TextInput>()->SetValue("ようこそ");
  SetManner(Service::Posts, Manner::Fails);
  TapOn("Button_Submit");
  EXPECT_TRUE(HearResult());
  EXPECT_FALSE(result);

  // No answer: nothing but the way back from elsewhere ends that.
  SetManner(Service::Posts, Manner::Silent);
  TapOn("Button_Submit");
  Wait(60);
  EXPECT_TRUE(SNSController::Inst().GetExecShare());
  SNSController::Inst().OnPause(true);
  SNSController::Inst().OnPause(false);
  Wait(14 * 60);
  EXPECT_TRUE(SNSController::Inst().GetExecShare());
  Wait(2 * 60);
  EXPECT_FALSE(SNSController::Inst().GetExecShare());
  EXPECT_TRUE(HearResult());

  SetManner(Service::Posts, Manner::Works);
  TapOn("Button_Submit");
  EXPECT_TRUE(HearResult());
  EXPECT_EQ(result, true);
  EXPECT_EQ(Posted("brammelden-001.txt"), "ようこそ");
}

}  // namespace
}  // namespace game
