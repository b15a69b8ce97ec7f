// Stories and people: checks that tables, scripts and drawings are consistent.

#include <algorithm>
#include <cstdint>
#include <map>
#include <set>
#include <string>
#include <utility>
#include <vector>

#include "tools/build/first_steps.h"
#include "tools/build/plain_table.h"
#include "tools/check/rules.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/master_customers.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_npc.h"
#include "wire/structures/master_rewards.h"
#include "wire/structures/master_stories.h"

namespace tools {
namespace {

const char* const kScripts = "scripts/index.csv";
const char* const kStage = "scripts/stage.csv";

// What unlocks a story according to the index.
struct Opening {
  // The script that should be named, and the two texts that the index must show for it.
  std::string script, condition, theme;
};

// Works out for each story, from the table that opens it, what its script must be called and what
// the index must say. The names are built from the numbers in those tables, so changing a level,
// card or festival number also asks for another script name. If several tables open one story, the
// last one written here counts: levels, then cards, then festivals.
std::map<wire::Id<wire::Adventure>, Opening> Openings(const Checked& check) {
  const auto& stories = check.All<wire::Adventure>();
  const auto& themes = check.All<wire::AdventureTheme>();
  const auto& staff = check.All<wire::Clerk>();
  const auto& festivals = check.All<wire::Event>();
  const auto& bonuses = check.All<wire::EventPointBonus>();
  std::map<wire::Id<wire::Adventure>, Opening> openings;
  for (const auto& level : check.All<wire::Level>()) {
    if (!level->_adventure_id) continue;
    const auto* theme = ById(themes, (*ById(stories, level->_adventure_id))->_adventure_theme_id);
    // Level 5 gives the script Lv/5 and the condition カフェレベル5. A story without a theme gets an
    // empty one, which the index must then have too.
    openings[level->_adventure_id] = {fmt::format("Lv/{}", level->_level),
                                      fmt::format("カフェレベル{}", level->_level),
                                      theme ? (*theme)->_theme_name : ""};
  }
  for (const auto& story : check.All<wire::CardAdventure>()) {
    // Card 12 at level 3 gives Card/12/3 and 親密度3; the theme is the name of the clerk with the
    // card's number.
    openings[story->_adventure_id] = {fmt::format("Card/{}/{}", story->_card_id, story->_card_level),
                                      fmt::format("親密度{}", story->_card_level),
                                      (*ById(staff, story->_card_id))->_name};
  }
  for (const auto& [festival, rows] :
       By(check.All<wire::EventAdventure>(), &wire::EventAdventure::_event_id)) {
    // The number in the script's name is the position among the rows of its festival, counted from
    // 1, and not a column. Moving or inserting a row renames the scripts after it.
    for (size_t i = 0; i < rows.size(); ++i) {
      const auto* bonus = ById(bonuses, rows[i]->_event_adventure_fireable_id);
      const bool is_first = rows[i]->_event_adventure_fireable_type == wire::EventAdventureFireable::Opening;
      openings[rows[i]->_adventure_id] = {
          fmt::format("Event/{}/{}", festival, i + 1),
          is_first || !bonus ? "イベント開始" : fmt::format("イベントポイント{}", (*bonus)->_point),
          (*ById(festivals, festival))->_name};
    }
  }
  return openings;
}

// The scripts that the first steps load by name.
std::vector<std::string> TutorialScripts() {
  std::vector<std::string> names;
  for (const char* name :
       {"OpeningScenario10", "PlayerName10", "CreateUserAvator10", "CreateUserAvator20", "ChangeCafeLayout10",
        "ChangeCafeLayout30", "Gacha10", "Gacha20", "Gacha30", "CreateDish10", "CreateDish20", "CreateDish30",
        "CreateDish50", "Mission10", "Mission20", "Mission30", "EndingScenario10"}) {
    names.push_back(std::string("Tutorial/First/") + name);
  }
  // Gives the names FoodAndPuzzle10 to FoodAndPuzzle70 in steps of ten.
  for (int i = 1; i <= 7; ++i) names.push_back(fmt::format("Tutorial/Achieve/FoodAndPuzzle{}0", i));
  return names;
}

}  // namespace

// Follows each story from Adventure to its script, its opening and its row in the index, then goes
// the other way to find index rows and themes that no story uses. Texts are compared exactly, so
// the index and the tables have to be changed together.
void CheckStoryRows(const Checked& check) {
  const auto& scripts = check.All<wire::AdventureScript>();
  std::set<std::string> with_row;
  for (const auto& script : scripts) with_row.insert(script->_script_name);
  for (const std::string& name : TutorialScripts()) {
    if (!with_row.contains(name))
      check.Lacks<wire::AdventureScript>("{} is missing: the first steps ask for it by name", name);
  }

  std::map<std::string, PlainRow> listed;
  for (PlainRow& row : ReadPlainTable(check.content / kScripts)) {
    // Samples are the only kind that may do without a row in AdventureScript.
    if (row["kind"] != "sample" && !with_row.contains(row["script"])) {
      check.mistakes.Add(kScripts, row.line, "AdventureScript has no row for " + row["script"]);
    }
    // The key is read before the row's cells move, because std::move itself moves nothing until
    // the assignment. The row must not be used after this.
    listed[row["script"]] = std::move(row);
  }

  const auto openings = Openings(check);
  const auto& stories = check.All<wire::Adventure>();
  std::set<std::string> told;
  for (const auto& story : stories) {
    // Everything below looks up by the story's id alone, the script included, so a story with two
    // different numbers is left here.
    if (story->_id != uint64_t{story->_adventure_script_id}) {
      check.Wrong(story,
                  "id and adventure_script_id are the same number: the game finds the first story by it in "
                  "both tables");
      continue;
    }
    const std::string& name = (*ById(scripts, story->_id))->_script_name;
    told.insert(name);
    const auto opening = openings.find(story->_id);
    // A script that the index doesn't list gets an empty row here, so its title and other texts
    // show up as differences. The loop over the index below doesn't report it again, because its
    // name is already in told.
    const PlainRow& row = listed[name];
    // Being opened isn't enough: the script's name must also be the one built from the opening. A
    // story opened by level 5 but told by Lv/6 stops here, before its texts are compared.
    if (opening == openings.end() || opening->second.script != name) {
      check.Wrong(story, "{} is opened by nothing, or by what should open {}", name,
                  opening == openings.end() ? "it" : opening->second.script);
      continue;
    }
    const auto same = [&](const std::string& mine, const char* column) {
      if (mine != row[column])
        check.Wrong(story, "{} says {} \"{}\", the tables \"{}\"", kScripts, column, row[column], mine);
    };
    same(story->_title_name, "title");
    same(story->_detail, "detail");
    same(opening->second.condition, "condition");
    same(opening->second.theme, "theme");
    // Both sides must agree: a main story without a theme is as wrong as another kind with one.
    if ((story->_adventure_theme_id != 0) != (row["kind"] == "main"))
      check.Wrong(story, "main stories, and only they, have a theme");
  }
  // Tutorial scripts are loaded by name and samples aren't told in the game, so neither needs a
  // row in Adventure.
  for (const auto& [name, row] : listed) {
    if (row["kind"] != "sample" && row["kind"] != "tutorial" && !told.contains(name)) {
      check.mistakes.Add(kScripts, row.line, "Adventure has no row for " + name);
    }
  }
  for (const auto& theme : check.All<wire::AdventureTheme>()) {
    if (!Find(stories, &wire::Adventure::_adventure_theme_id, theme->_id))
      check.Wrong(theme, "a heading without a story below it");
  }

  // Both maps go from level to story, so the order of the rows doesn't matter, but each pair must
  // be in both tables.
  std::map<uint64_t, wire::Id<wire::Adventure>> by_level, by_cafe;
  for (const auto& level : check.All<wire::Level>()) {
    if (level->_adventure_id) by_level[static_cast<uint64_t>(level->_level)] = level->_adventure_id;
  }
  for (const auto& story : check.All<wire::CafeAdventure>())
    by_cafe[story->_cafe_level] = story->_adventure_id;
  if (by_level != by_cafe) check.Lacks<wire::CafeAdventure>("must name the same stories as Level");
  auto card_stories = By(check.All<wire::CardAdventure>(), &wire::CardAdventure::_card_id);
  for (const auto& card : check.All<wire::Card>()) {
    const auto& own = card_stories[card->_id];
    // Cards with the secret flag may lack these stories. For the others, stories at further levels
    // are allowed but don't replace those at 1 and 3.
    if (!card->_secret_flag && (!Find(own, &wire::CardAdventure::_card_level, 1) ||
                                !Find(own, &wire::CardAdventure::_card_level, 3))) {
      check.Wrong(card, "everybody on the staff has a story at intimacy 1 and at 3");
    }
  }
}

void CheckPeople(const Checked& check) {
  // All names that the tables give to one number. A person may stand in several tables, and a set
  // with more than one name shows that they disagree.
  std::map<wire::Id<wire::CharacterAsset>, std::set<std::string>> names;
  for (const auto& person : check.All<wire::Clerk>()) names[uint64_t{person->_id}].insert(person->_name);
  for (const auto& person : check.All<wire::SpecialCustomer>())
    names[person->_character_asset_id].insert(person->_name);
  for (const auto& person : check.All<wire::VipCustomer>())
    names[person->_character_asset_id].insert(person->_name);
  // The files of a bundle in their listed order. A missing bundle gives an empty list, which
  // differs from any expected one, so the callers need no separate test for it.
  const auto drawn = [&](const std::string& kind, const std::string& bundle) -> std::vector<std::string> {
    const auto asset = std::ranges::find_if(
        check.assets, [&](const Asset& a) { return a.kind == kind && a.bundle == bundle; });
    return asset == check.assets.end() ? std::vector<std::string>{} : asset->files;
  };

  const auto& assets = check.All<wire::CharacterAsset>();
  const FirstSteps first_steps(check.content);
  std::set<uint64_t> early;
  for (const PlainRow& row : ReadPlainTable(check.content / kStage)) {
    const auto wrong = [&](std::string text) { check.mistakes.Add(kStage, row.line, std::move(text)); };
    const std::string& file = row["file"];
    const bool is_early = !row["early"].empty();
    if (row["kind"] == "place" && is_early && !first_steps.Need("background", row["name"])) {
      wrong("tables/first_steps.txt doesn't bring it");
    }
    // The bundle must hold exactly this one file; a further picture in it is a mistake too.
    if (row["kind"] == "place" &&
        drawn("background", row["name"]) != std::vector{"art/bg/" + file + ".svg"}) {
      wrong(fmt::format("assets.csv has no bundle {} with bg/{}.svg", row["name"], file));
    }
    if (row["kind"] != "person") continue;
    // A cell that doesn't start with a number becomes 0 and goes through the same lookups.
    const uint64_t number = std::strtoull(row["number"].c_str(), nullptr, 10);
    const auto& known = names[number];
    if (!ById(assets, number)) wrong(fmt::format("CharacterAsset has no {}", number));
    // Somebody unknown to the three tables may have any name here. If the tables disagree among
    // themselves, no single name can match, and the message lists them all.
    if (!known.empty() && known != std::set{row["name"]})
      wrong(fmt::format("{} is {} in the tables", number, fmt::join(known, ", ")));
    // What is left in names after the loop is missing on the stage. The reference known ends with
    // this entry, so it must not be used below.
    names.erase(number);
    // Person 12 needs the bundle tex_chara00000012 with the body first and then the face, and no
    // other files.
    if (drawn("charastand", fmt::format("tex_chara{:08}", number)) !=
        std::vector{"art/portrait/" + file + "_body.svg", "art/portrait/" + file + "_face_00.svg"}) {
      wrong(fmt::format("assets.csv has no portrait of {}, or that of another person", number));
    }
    if (is_early) early.insert(number);
    if (is_early && !first_steps.Need("charastand", fmt::format("pref_charastand{:08}", number))) {
      wrong("tables/first_steps.txt doesn't bring the pictures");
    }
  }
  for (const auto& [number, people] : names) {
    if (!people.empty())
      check.mistakes.Add(kStage, 1, fmt::format("{} {} is missing here", number, *people.begin()));
  }
  // Only the first row is compared, so the order of the table matters.
  const auto& neighbours = check.All<wire::Npc>();
  if (neighbours.empty() || neighbours[0]->_user_name != "ユノ")
    check.Lacks<wire::Npc>("the game itself calls the neighbour ユノ");
  for (const auto& reward : check.All<wire::Reward>()) {
    // The card's id is compared with the numbers of the people marked early: if person 7 is early,
    // card 7 can't be in the first draw.
    if (reward->_rewardable_type == wire::Rewardable::TutorialGachaLotteryResults &&
        reward->_wealth_type == wire::Wealth::Cards && early.contains(reward->_wealth_id)) {
      check.Wrong(reward, "leads through the first steps and can't be the first draw");
    }
  }
}

}  // namespace tools
