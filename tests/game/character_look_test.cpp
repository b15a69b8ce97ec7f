// The appearance of people in the café and in pictures.

#include "game/figures/part_animation_manager.h"
#include "game/figures/ui_part_animation_texture.h"
#include "tests/game/cafe_screen_test.h"

namespace game {
namespace {

using namespace CharacterAvatarInfo;
using enum PartAnimationDefine::CharacterAngle;

constexpr CharacterLook::Parts::value_type kSkin{1, 10'000'003}, kClothes{6, 60'000'001};

TEST(CharacterAvatarInfoTest, NamesBundles) {
  using state::CafeDefine::CustomerType;
  const std::pair<std::string, std::string> cases[] = {
      {GetBaseAssetName(CharacterLook::Clerk(5), Right), "clerk/front/base/nude_clerk0000005_front"},
      {GetBaseAssetName(CharacterLook::Npc(1), Up), "npc/rear/base/nude_npc0000001_rear"},
      {GetBaseAssetName(CharacterLook::Customer(CustomerType::Vip, 12), Down),
       "customer/front/base/nude_customer0000012_front"},
      {GetBaseAssetName(CharacterLook::Customer(CustomerType::Passer, 3201), Left),
       "passer/rear/base/nude_passer0003201_rear"},
      {GetPartsAssetName(Down, 6, 60'000'021), "character/front/clothes/tex_ssclothesfront00000021"},
      {GetPartsAssetName(Down, 1, 10'000'003), "character/front/face/nude/tex_ssfacepartsbasefront00000003"},
      {GetPartsAssetName(Up, 1, 10'000'003), "character/rear/face/nude/tex_ssfacepartsbaserear00000103"}};
  for (const auto& [name, expected] : cases) EXPECT_EQ(name, expected);
}

class CharacterLookTest : public CafeScreenTest {
 protected:
  CharacterLookTest() { Object::Make("stage"); }

  template <typename T>
  static T& Add() {
    return Object::Make("", World::Inst().Find("stage")).Add<T>();
  }
  static PartAnimationManager& AddFigure() {
    Figure& figure = Add<Figure>();
    return figure.object().Add<PartAnimationManager>();
  }
  void Await(WaitFor wait, int count = 1) {
    World::Inst().Find("stage")->GetOrAdd<TouchArea>().Start([this, wait, count]() mutable -> Routine {
      co_await wait;
      ends += count;
    });
  }
  int ends = 0;  // of awaited calls

  static bool IsEmpty(const PicturePtr& picture) {
    Sprite& sprite = Add<Sprite>();
    sprite.SetPicture(picture);
    sprite.SetSize({300, 300});
    app->Step();
    const Pixels screen = app->Photograph();
    sprite.object().DestroyNow();
    return screen.At(screen.width() / 2, screen.height() / 2) == 0x000000FF;
  }
};

TEST_F(CharacterLookTest, LoadingAlwaysEnds) {
  PartAnimationManager& figure = AddFigure();
  Await(figure.Init(CharacterLook::Clerk(100)), 100);  // replaced by the next call
  Await(figure.Init(CharacterLook::Clerk(200)));
  Await(AddFigure().Init(CharacterLook::Clerk(987654)));  // has no pictures
  StepUntil([&] { return ends == 2; });
  Await(figure.SetParts({{6, 60'987'654}}));
  StepUntil([&] { return ends == 3; });
}

TEST_F(CharacterLookTest, FacesAreDrawnWhoeverWaits) {
  UIPartAnimationTexture& nobody = Add<UIPartAnimationTexture>();
  UIPartAnimationTexture& hidden = Add<UIPartAnimationTexture>();
  UIPartAnimationTexture& gone = Add<UIPartAnimationTexture>();
  for (UIPartAnimationTexture* face : {&nobody, &hidden, &gone}) face->SetSize({80, 80});
  hidden.object().SetActive(false);
  Await(nobody.CreateFaceTexture(CharacterLook::Clerk(987654)));
  Await(gone.CreateFaceTexture(CharacterLook::Clerk(100)), 100);
  gone.object().DestroyNow();
  hidden.CreateTexture(CharacterLook::Clerk(100));
  Await(hidden.CreateFaceTexture(CharacterLook::Avatar({kSkin, kClothes})));
  StepUntil([&] { return ends == 2; });
  EXPECT_FALSE(nobody.picture());
  ASSERT_TRUE(hidden.picture());
  EXPECT_FALSE(IsEmpty(hidden.picture()));
}

}  // namespace
}  // namespace game
