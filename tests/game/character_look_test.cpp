// The appearance of people in the café and in pictures.

#include <string>
#include <utility>

#include "game/figures/character_figure.h"
#include "game/figures/portrait.h"
#include "tests/game/cafe_screen_test.h"

namespace game {
namespace {

using namespace FigureBundles;
using enum CharacterActions::CharacterAngle;

// Each part is a pair of its kind and its id, and the id divided by 10'000'000 gives the kind
// again: 60'000'001 belongs to kind 6.
constexpr CharacterLook::Parts::value_type kSkin{1, 10'000'003}, kClothes{6, 60'000'001};

TEST(AvatarBundlesTest, NamesBundles) {
  using state::CustomerType;
  // Right and Down lead to front pictures, Left and Up to rear ones. Part names drop the kind from
  // the id, so 60'000'021 ends in 00000021. Skin 10'000'003 ends in 003 from the front but in 103
  // from the rear.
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
    return Object::Make("", TheWorld().Find("stage")).Add<T>();
  }
  static CharacterFigure& AddFigure() {
    Figure& figure = Add<Figure>();
    return figure.object().Add<CharacterFigure>();
  }
  // Waits in a routine on the stage, so that the test itself can go on, and then adds count to
  // ends. A call that must not end gets a count of 100, which would carry the sum past the values
  // awaited later.
  void Await(WaitFor wait, int count = 1) {
    TheWorld().Find("stage")->GetOrAdd<TouchArea>().Start([this, wait, count]() mutable -> Routine {
      co_await wait;
      ends += count;
    });
  }
  int ends = 0;  // of awaited calls

  // Shows the picture alone, 300 by 300, and compares the middle pixel of the screen with the
  // value it has when nothing is drawn there. The sprite is destroyed afterwards so that it cannot
  // appear in a later photograph.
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
  CharacterFigure& figure = AddFigure();
  Await(figure.Init(CharacterLook::Clerk(100)), 100);  // replaced by the next call
  Await(figure.Init(CharacterLook::Clerk(200)));
  Await(AddFigure().Init(CharacterLook::Clerk(987654)));  // has no pictures
  StepUntil([&] { return ends == 2; });
  Await(figure.SetParts({{6, 60'987'654}}));
  StepUntil([&] { return ends == 3; });
}

TEST_F(CharacterLookTest, APortraitIsDrawnEvenIfItsFirstCallerIsGone) {
  Portrait& nobody = Add<Portrait>();
  Portrait& hidden = Add<Portrait>();
  Portrait& gone = Add<Portrait>();
  for (Portrait* face : {&nobody, &hidden, &gone}) face->SetSize({80, 80});
  // An inactive portrait must get its picture too.
  hidden.object().SetActive(false);
  Await(nobody.ShowFace(CharacterLook::Clerk(987654)));
  Await(gone.ShowFace(CharacterLook::Clerk(100)), 100);
  gone.object().DestroyNow();
  hidden.ShowWhole(CharacterLook::Clerk(100));
  Await(hidden.ShowFace(CharacterLook::Avatar({kSkin, kClothes})));
  StepUntil([&] { return ends == 2; });
  EXPECT_FALSE(nobody.picture());
  // Stops the test here if there is no picture, as IsEmpty could then say nothing useful.
  ASSERT_TRUE(hidden.picture());
  EXPECT_FALSE(IsEmpty(hidden.picture()));
}

}  // namespace
}  // namespace game
