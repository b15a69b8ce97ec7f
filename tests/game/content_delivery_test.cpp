// The real content, on its way from the game's server to the widgets.

#include <fmt/format.h>
#include <gmock/gmock.h>

#include <algorithm>
#include <cstdint>
#include <cstdlib>
#include <filesystem>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "base/csv.h"
#include "base/files.h"
#include "base/text.h"
#include "engine/files/pack.h"
#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "engine/routine/worker.h"
#include "game/assets/bundle_sprite.h"
#include "game/assets/bundle_texture.h"
#include "game/sound/cue_sounds.h"
#include "game/sound/sound_downloads.h"
#include "server/server.h"
#include "state/missions/reward.h"
#include "state/reply/server.h"
#include "state/tables/master.h"
#include "tests/folders.h"
#include "wire/csv.h"
#include "wire/rules/pictures.h"
#include "wire/structures/master_furniture.h"

namespace game {
namespace {

// Runs the loading code against a server of its own, without an App. The destructor ends all
// objects before it clears the downloads, so no widget is still using them, and the server
// outlives both steps because members are destroyed after the destructor's body.
class ContentDeliveryTest : public testing::Test {
 protected:
  ContentDeliveryTest() {
    // Set before anything is downloaded, so that the tests keep their files in the build folder
    // and leave the user's own cache alone.
    setenv("XDG_CACHE_HOME", (tests::BuildFolder() + "/content_delivery_test").c_str(), 1);
    Object::Make("_GlobalData");
    state::Server::SetDownloadsUrl(server_.Url());
  }
  ~ContentDeliveryTest() override {
    TheWorld().EndAll();
    AssetBundles::CacheClear();
    SoundDownloads::Clear();
  }
  template <typename Ended>
  static void StepUntil(Ended ended) {
    // Does by hand what a frame needs here: finished work, the clock, then the routines. The limit
    // of 5000 frames is about 83 seconds of game time. A failed assertion leaves this function but
    // not the test that called it.
    for (int frame = 0; frame < 5000 && !ended(); ++frame) {
      FinishWork();
      TheClock().StepBy(1 / 60.0);
      TheWorld().RunRoutines();
    }
    ASSERT_TRUE(ended());
  }

  server::Server server_{{}};
};

// How widgets load the pictures of a row of assets.csv, given its table and the beginning of its bundle.
struct Asking {
  // An empty beginning fits every bundle of the table.
  std::string_view table, bundle;
  std::function<Outcome(BundleSprite&, BundleTexture&, uint64_t id)> ask;
};

// Wraps a setter of BundleSprite in the signature that Asking::ask needs. Id is deduced from the
// setter, so setters with different id types fit into one list; the unused texture is ignored.
template <typename Id>
auto Sprite(Outcome (BundleSprite::*set)(Id)) {
  return [set](BundleSprite& sprite, BundleTexture&, uint64_t id) { return (sprite.*set)(id); };
}
template <typename Id>
auto Picture(Outcome (BundleTexture::*load)(Id)) {
  return [load](BundleSprite&, BundleTexture& texture, uint64_t id) { return (texture.*load)(id); };
}
// Goods share one setter, which needs their kind besides the id, so the kind is bound here.
auto Item(state::Wealth kind) {
  return [kind](BundleSprite& sprite, BundleTexture&, uint64_t id) { return sprite.SetSpriteItem(kind, id); };
}

TEST_F(ContentDeliveryTest, EveryPictureOfTheTablesReachesItsWidget) {
  using S = BundleSprite;
  using T = BundleTexture;
  // The first entry with the right table and a fitting beginning is taken. At present no beginning
  // within a table is the start of another, so their order does not matter; a longer variant of a
  // listed one would have to stand before it.
  const std::vector<Asking> askings = {
      {"Vege", "at_foodp", Sprite(&S::SetSpritePiece)},
      {"Food", "", Item(state::Wealth::Foods)},
      {"Dish", "", Item(state::Wealth::Dishes)},
      {"Furniture", "icon/", Item(state::Wealth::Furnitures)},
      {"ItemPuzzle", "", Item(state::Wealth::ItemPuzzles)},
      {"ItemCafe", "", Item(state::Wealth::ItemCafes)},
      {"ItemGachaTicket", "", Item(state::Wealth::ItemGachaTickets)},
      {"ItemBreakLimit", "", Item(state::Wealth::ItemBreakLimits)},
      {"CharacterAsset", "minichara/", Picture(&T::LoadMiniCharacter)},
      {"CharacterAsset", "tex_chara", Picture(&T::LoadCharacterStand)},
      {"CharacterAsset", "at_charaface", Sprite(&S::SetAtlasCharacterFace)},
      {"CharacterAsset", "icon/at_charaicon", Sprite(&S::SetSpriteCharacterHalfStand)},
      {"CharacterAsset", "icon/at_charaitemicon", Sprite(&S::SetSpriteCharacterIcon)},
      {"Card", "at_chara", Sprite(&S::SetSpriteCharacterStand)},
      {"Card", "tex_chara_detail", Picture(&T::LoadCharacterStandStillDetail)},
      {"Card", "tex_chara_puzzle", Picture(&T::LoadCharacterStandStillPuzzle)},
      {"Card", "stil/", Picture(&T::LoadCharacterStandStillFull)},
      {"Card", "icon/at_charastageicon", Sprite(&S::SetSpriteStageCharacterIcon)},
      {"Card", "icon/at_charaskillbutton", Sprite(&S::SetSpriteCharacterSkillButtonIcon)},
      {"Card", "atlas/at_skill", Sprite(&S::SetSpritePuzzleCutIn)},
      {"AvatarCostume", "clothes/", Item(state::Wealth::AvatarCostumes)},
      {"AvatarCostume", "faceparts/",
       [](S& sprite, T&, uint64_t id) {
         // The kind of a part is the id without its last seven digits: 10'000'003 gives 1.
         return sprite.SetSpriteUIFacePart(static_cast<int>(id / 10'000'000), id);
       }},
      {"BackgroundAsset", "card/", Picture(&T::SetBackgroundCard)},
      {"Stage", "puzzlestage/at_puzzlestage", Sprite(&S::SetSpritePuzzleViewBack)},
      {"Stage", "puzzlestage/at_stageui", Sprite(&S::SetSpritePuzzleViewUp)},
      {"LoginBonus", "", Sprite(&S::SetEventLoginBonusBackground)},
      {"BeginnerMission", "", Picture(&T::LoadBeginnerMissionHelp)},
  };

  // Downloads everything, like a new player.
  AssetBundles& manager = TheAssetBundles();
  const auto download = [&]() -> Outcome {
    co_return co_await manager.Download(*co_await manager.FindChanges(Extent::WholeGame));
  };
  const Outcome whole = download();
  StepUntil([&] { return whole.IsThere(); });
  ASSERT_TRUE(whole.Value());

  const std::filesystem::path tables = base::ContentFolder() / "tables";
  std::vector<wire::Furniture> furniture;
  const std::string csv = *base::ReadFile(tables / "Furniture.csv");
  // The reader returns records of a general type. The cast is right because the same type,
  // wire::Furniture, was given to ReadCsv.
  for (const auto& row : wire::ReadCsv(wire::TypeOf<wire::Furniture>(), csv, [](int, const auto&) {})) {
    furniture.push_back(*static_cast<const wire::Furniture*>(row.get()));
  }
  // Must happen before the rows of assets.csv are read, since the bundle of a piece of furniture
  // depends on its category, which is looked up in this table.
  state::master::Set(std::move(furniture));

  struct Wanted {
    std::string table;
    uint64_t id;
    std::string bundle;
  };
  std::vector<Wanted> wanted;
  for (const base::CsvRow& row : base::ReadCsv(*base::ReadFile(tables / "assets.csv"))) {
    const uint64_t id = base::ReadNumber<uint64_t>(row.cells[1]).value_or(0);
    // A row with more than four cells names its bundle itself, in the fourth. A shorter one is
    // matched with the picture rules of its table and may add several pictures or none.
    if (row.cells.size() > 4) {
      wanted.push_back({row.cells[0], id, row.cells[3]});
      continue;
    }
    const auto* piece = row.cells[0] == "Furniture" ? state::master::Find<wire::Furniture>(id) : nullptr;
    for (const auto& picture : wire::rules::PicturesOfRows()) {
      if (picture.is_needed && picture.table == row.cells[0])
        wanted.push_back({row.cells[0], id, picture.name(id, piece ? piece->_category : 0).bundle});
    }
  }

  std::vector<std::pair<Wanted, Outcome>> asked;
  for (const Wanted& picture : wanted) {
    const auto asking = std::ranges::find_if(askings, [&](const Asking& asking) {
      return picture.table == asking.table && picture.bundle.starts_with(asking.bundle);
    });
    if (asking == askings.end()) continue;
    // Each picture gets a widget of its own, so that no request can take the place of another. All
    // are asked for first and then awaited together.
    Object& widget = Object::Make("widget");
    S& sprite = widget.Add<S>();
    asked.emplace_back(picture, asking->ask(sprite, widget.Add<T>(), picture.id));
  }
  StepUntil([&] { return !manager.IsLoading(); });
  // Rows without a matching entry are skipped, so without this check the test would also pass if
  // nothing had been asked for.
  EXPECT_GT(asked.size(), 500);
  for (const auto& [picture, shown] : asked) {
    EXPECT_TRUE(shown.IsThere() && shown.Value())
        << picture.table << " " << picture.id << " " << picture.bundle;
  }
}

TEST(SoundContent, EveryCueLiesInItsSheet) {
  using namespace SoundNames;
  std::map<std::string, std::optional<Pack>> sheets;
  std::vector<std::string> missing;
  // Reads a sheet when it is first named and keeps the result, even a failed one, so each file is
  // read once. If a sheet cannot be read, every cue looked for in it is reported. An empty cue
  // name is never reported.
  const auto look = [&](const std::string& sheet, std::string_view cue) {
    const auto [found, is_new] = sheets.try_emplace(sheet);
    if (is_new) {
      const auto file = base::ContentFolder() / "served/cue_sound/data" / (sheet + ".cue");
      found->second = Pack::Read(base::ReadFile(file).value_or(""));
    }
    const std::optional<Pack>& pack = found->second;
    if (!cue.empty() && (!pack || !pack->sounds.contains(cue)))
      missing.push_back(sheet + " " + std::string(cue));
  };
  // The first argument gives just the type of the names; its value is not used. The loop runs from
  // 0 to count - 1, so the names must be numbered from 0 without gaps.
  const auto look_all = [&](auto first, int count) {
    for (int i = 0; i < count; ++i) {
      const auto id = static_cast<decltype(first)>(i);
      // Decided while compiling, because the other types of names cannot be compared with
      // Bgm::Title.
      if constexpr (std::is_same_v<decltype(first), Bgm>) {
        if (id == Bgm::Title) continue;  // comes with the game
      }
      look(GetCueSheetName(id), ToFileName(id));
    }
  };
  TheCueSounds().asset_version = 2;
  look_all(Bgm::Cafe, kBgmCount);
  look_all(SeCafe::LevelUp, kSeCafeCount);
  look_all(SeCommon::ScreenShot, kSeCommonCount);
  look_all(SePuzzle::EntryStage, kSePuzzleCount);
  for (const uint64_t group : {1, 100, 200, 1000, 1500, 1800}) {
    for (int pattern = 1; pattern <= 54; ++pattern) {
      look(CharacterVoices::GetSheet(group),
           CharacterVoices::GetVoiceFileId(group, static_cast<VoiceSituation>(pattern)));
    }
  }
  // The missing cues are collected so that one run lists them all.
  EXPECT_THAT(missing, testing::IsEmpty());
  TheWorld().EndAll();
}

}  // namespace
}  // namespace game
