// Checks that each row has its pictures, and that they are where the game looks for them.

#include <algorithm>
#include <cstdint>
#include <map>
#include <set>
#include <string>
#include <string_view>
#include <tuple>
#include <type_traits>
#include <utility>
#include <vector>

#include "base/text.h"
#include "tools/check/rules.h"
#include "wire/structures/master_avatar.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/master_customers.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/master_gacha.h"
#include "wire/structures/master_items.h"
#include "wire/structures/master_missions.h"
#include "wire/structures/master_passers.h"
#include "wire/structures/master_puzzle.h"
#include "wire/text.h"

namespace tools {
namespace {

// The game finds a bundle by its kind. The pictures of ten adjacent ids share a bundle, whose name is
// computed from the id.
void CheckBundles(const Checked& check) {
  // One rule: assets of this table whose sprite begins like this belong in a bundle named by this
  // pattern.
  struct Group {
    std::string_view table, sprite, bundle;
    uint64_t first;  // id of the first group's first row
  };
  constexpr Group kGroups[]{{"Vege", "Food", "at_foodp{:04}", 1},
                            {"Food", "FoodC_", "at_foodc{:04}", 1},
                            {"Dish", "Cuisine", "at_cuisine{:04}", 1},
                            {"ItemCafe", "ItemCafe", "at_itemcafe{:08}", 0},
                            {"ItemGachaTicket", "GachaTicket", "at_gachaticket{:08}", 0}};
  // A set is sorted, so the message lists the kinds alphabetically.
  const std::set<std::string> kinds{"foodicon",  "background", "furniture", "charamodel",
                                    "charaicon", "charastand", "puzzle"};
  for (const Asset& asset : check.assets) {
    if (!kinds.contains(asset.kind)) {
      check.mistakes.Add("tables/assets.csv", asset.line,
                         fmt::format("\"{}\" is none of {}", asset.kind, fmt::join(kinds, ", ")));
      // An asset of unknown kind gets this one message and is not held against the rules for
      // bundles.
      continue;
    }
    for (const Group& group : kGroups) {
      // The table alone doesn't decide: a picture of the same table whose sprite begins
      // differently may lie in any bundle.
      if (asset.table != group.table || !asset.sprite.starts_with(group.sprite)) continue;
      const uint64_t id = base::ReadNumber<uint64_t>(asset.id).value_or(0);
      // Integer division drops the last digit. For Vege, ids 21 to 30 give (id - 1) / 10 * 10 = 20
      // and share at_foodp0020; for ItemCafe, which starts at 0, ids 20 to 29 share
      // at_itemcafe00000020. The pattern is chosen at run time, so fmt needs runtime() to accept
      // it.
      const std::string bundle = fmt::format(fmt::runtime(group.bundle), (id - group.first) / 10 * 10);
      if (asset.kind != "foodicon" || asset.bundle != bundle)
        check.mistakes.Add("tables/assets.csv", asset.line, "the game looks for it in foodicon, " + bundle);
    }
  }
}

}  // namespace

// Gathers what exists first: the ids of all rows, then the pictures that assets.csv names for
// them. After that it goes through the tables and asks for the pictures each row needs.
void CheckPictures(const Checked& check) {
  CheckBundles(check);
  std::set<std::tuple<std::string, std::string, std::string>> drawn;  // table, id, picture
  std::map<std::string, int> costumes;
  std::set<std::pair<std::string, std::string>> rows;
  for (const auto& [table, records] : check.tables.all()) {
    // A record's first field is taken as its id and turned into text, because assets.csv holds ids
    // as text.
    for (const auto& [record, line] : records)
      rows.emplace(table, wire::TextOf(record.type().Fields()[0], record.get()));
  }
  for (const Asset& asset : check.assets) {
    // An asset may leave its table empty; then it belongs to no row and isn't looked up.
    if (!asset.table.empty() && !rows.contains({asset.table, asset.id})) {
      check.mistakes.Add("tables/assets.csv", asset.line, fmt::format("{} has no {}", asset.table, asset.id));
    }
    // An asset without a sprite is known by the name of its bundle, so the checks below can ask
    // for either in the same way.
    drawn.emplace(asset.table, asset.id, asset.sprite.empty() ? asset.bundle : asset.sprite);
    if (asset.table == "AvatarCostume") ++costumes[asset.id];
    // The parameter is unsigned because isupper is undefined for negative values, which a plain
    // char may hold for bytes beyond ASCII.
    const auto lower = std::ranges::none_of(asset.bundle, [](unsigned char c) { return std::isupper(c); });
    if (!lower)
      check.mistakes.Add("tables/assets.csv", asset.line, "the game asks for bundles in lower case");
  }
  // Puts the row's id into each pattern: Vege 12 needs FoodA_00012 and FoodB_00012. Table and id
  // are part of the key, so a picture listed for another row doesn't count. A pattern without
  // braces, such as "Front", is the same name for every row.
  const auto want = [&](const auto& rows, auto... pictures) {
    for (const auto& row : rows) {
      const std::string table(wire::TypeOf<std::remove_cvref_t<decltype(*row.record)>>().Name());
      for (const char* picture : {pictures...}) {
        const std::string name = fmt::format(fmt::runtime(picture), row->_id);
        if (!drawn.contains({table, fmt::to_string(row->_id), name}))
          check.Wrong(row, "assets.csv has no {} for it", name);
      }
    }
  };
  want(check.All<wire::Vege>(), "FoodA_{:05}", "FoodB_{:05}");
  want(check.All<wire::Food>(), "FoodC_{:08}");
  want(check.All<wire::Dish>(), "Cuisine{:05}", "Cuisine{:05}_Icon");
  want(check.All<wire::ItemPuzzle>(), "{:05}");
  want(check.All<wire::ItemBreakLimit>(), "{:05}");
  want(check.All<wire::ItemCafe>(), "ItemCafe{:08}");
  want(check.All<wire::ItemGachaTicket>(), "GachaTicket{:08}");
  // All four patterns take the card's own id, the one for the skill as well.
  want(check.All<wire::Card>(), "SelectChara{:08}", "PuzzleChara{:08}", "Skill{:07}_Cutin",
       "stil/tex_chara_stil{:08}");
  want(check.All<wire::Stage>(), "PuzzleStage{:07}_Back");
  want(check.All<wire::Gacha>(), "Banner0");
  want(check.All<wire::BeginnerMission>(), "beginnermissionhelp/beginner_mission_help{:08}");
  const auto& furniture = check.All<wire::Furniture>();
  want(furniture, "FurnitureIcon{:08}", "Front");
  for (const auto& piece : furniture) {
    // Furniture of categories 5, 7 and 8 gets by without a picture of its back.
    const bool has_back = piece->_category != 5 && piece->_category != 7 && piece->_category != 8;
    // want goes through a range of rows, so a single row is wrapped in a vector.
    if (has_back) want(std::vector{piece}, "Back");
  }
  for (const auto& background : check.All<wire::BackgroundAsset>()) {
    // Ids up to 1000 have their picture under card, higher ones under bg: 1000 needs
    // card/tex_card_bg00001000, 1001 needs bg/tex_bg00001001.
    want(std::vector{background}, background->_id > 1000 ? "bg/tex_bg{:08}" : "card/tex_card_bg{:08}");
  }
  for (const auto& gacha : check.All<wire::TutorialGacha>()) {
    // The last two digits don't matter for the name: 1203 and 1204 both give
    // tex_gachabanner_tutorial00000012. Each still needs its own line in assets.csv, as the key
    // below has the full id.
    const std::string name = fmt::format("tex_gachabanner_tutorial{:08}", uint64_t{gacha->_id} / 100);
    if (!drawn.contains({"TutorialGacha", fmt::to_string(gacha->_id), name}))
      check.Wrong(gacha, "assets.csv has no {} for it", name);
  }
  for (const auto& costume : check.All<wire::AvatarCostume>()) {
    // Only the number of lines is checked, not which pictures they name. A costume without any
    // counts as 0.
    if (costumes[fmt::to_string(costume->_id)] < 3)
      check.Wrong(costume, "assets.csv needs its front, its rear and its icon");
  }
  // Figures belong to the person, not to the row: they are looked up under CharacterAsset with
  // _character_asset_id, which want can't do. Clerk 12 needs
  // clerk/front/base/nude_clerk0000012_front and the same with rear. If several rows share a
  // person, one pair of pictures serves them all.
  const auto figures = [&](const auto& rows, const char* kind) {
    for (const auto& row : rows) {
      for (const char* view : {"front", "rear"}) {
        const std::string name =
            fmt::format("{0}/{1}/base/nude_{0}{2:07}_{1}", kind, view, row->_character_asset_id);
        if (!drawn.contains({"CharacterAsset", fmt::to_string(row->_character_asset_id), name}))
          check.Wrong(row, "assets.csv has no {} for it", name);
      }
    }
  };
  figures(check.All<wire::Card>(), "clerk");
  figures(check.All<wire::NormalCustomer>(), "customer");
  figures(check.All<wire::TakeoutCustomer>(), "customer");
  figures(check.All<wire::SpecialCustomer>(), "customer");
  figures(check.All<wire::VipCustomer>(), "customer");
  figures(check.All<wire::Passer>(), "passer");
}

}  // namespace tools
