/*
 * Builds the HTML pages of the in-game panel from templates and game tables. The constructor loads
 * the frame and each listed template once and pairs every page name with a member function. Make
 * looks up the name, lets that function turn the query and the time into Values, fills the
 * template and sets the result into the frame. In Values, texts are single strings and parts are
 * lists of nested Values; a list with one empty Values merely switches a section on. A writer that
 * returns nothing makes Make return nothing too.
 */
#include "server/pages.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>
#include <type_traits>
#include <utility>
#include <vector>

#include "base/files.h"
#include "base/text.h"
#include "server/rules/festivals.h"
#include "wire/rules/periods.h"
#include "wire/rules/prizes.h"
#include "wire/symbols.h"
#include "wire/values.h"

namespace server {
namespace {

using wire::Wealth;

// Throws instead of returning an empty text, so a missing template already stops the constructor
// of Pages.
std::string ReadPage(const std::filesystem::path& file) {
  auto text = base::ReadFile(file);
  if (!text) throw std::runtime_error(file.string() + " can't be read");
  return std::move(*text);
}

// Text that isn't a number becomes 0. A missing parameter thus ends as a lookup of id 0, and the
// page is refused if no row is found.
uint64_t Number(const std::string& text) {
  return base::ReadNumber<uint64_t>(text).value_or(0);
}

// The type_identity_t keeps the id out of template deduction: Record comes from the table, and a
// plain number can convert to the id type. An id without a row gives an empty name.
template <typename Record>
std::string NameIn(const Table<Record>& table, std::type_identity_t<wire::Id<Record>> id,
                   std::string Record::*name) {
  const Record* row = table.Find(id);
  return row ? row->*name : "";
}

std::string NameOf(const Tables& tables, const wire::Reward& reward) {
  // The id has no fixed table; the reward's type decides below which one it belongs to. Gems,
  // coins and exps have constant names and ignore it.
  const uint64_t id = reward._wealth_id;
  switch (Wealth{reward._wealth_type}) {
    case Wealth::Furnitures:
      return NameIn(tables.furniture, id, &wire::Furniture::_name);
    case Wealth::Cards:
      return NameIn(tables.cards, id, &wire::Card::_card_name);
    case Wealth::Foods:
      return NameIn(tables.foods, id, &wire::Food::_name);
    case Wealth::Dishes:
      return NameIn(tables.dishes, id, &wire::Dish::_name);
    case Wealth::AvatarCostumes:
      return NameIn(tables.costumes, id, &wire::AvatarCostume::_name);
    case Wealth::Gems:
      return std::string(wire::values::Gem::Name);
    case Wealth::Coins:
      return std::string(wire::values::Coin::Name);
    case Wealth::Exps:
      return std::string(wire::values::Exp::Name);
    case Wealth::EventPoints:
      return NameIn(tables.event_points, id, &wire::EventPoint::_name);
    case Wealth::ItemBreakLimits:
      return NameIn(tables.break_limit_items, id, &wire::ItemBreakLimit::_name);
    case Wealth::ItemGachaTickets:
      return NameIn(tables.gacha_tickets, id, &wire::ItemGachaTicket::_name);
    case Wealth::ItemPuzzles:
      return NameIn(tables.puzzle_items, id, &wire::ItemPuzzle::_name);
    case Wealth::ItemCafes:
      return NameIn(tables.cafe_items, id, &wire::ItemCafe::_name);
  }
  // A kind without a case has no name, so EventPoints lists such a reward by its count alone, as
  // "×5".
  return "";
}

// The picture of this reward, or else that of its kind.
std::string PictureOf(const Tables& tables, Wealth kind, wire::AnyId id) {
  std::string picture;
  for (const auto* row :
       tables.page_pictures.Where(&wire::PagePicture::_wealth_type, static_cast<int32_t>(kind))) {
    // A row with the exact id overwrites whatever was found, while a row with id 0 stands for the
    // whole kind and only fills a gap. The order of the rows therefore doesn't matter between the
    // two.
    if (row->_wealth_id == id || (row->_wealth_id == 0 && picture.empty())) picture = row->_picture;
  }
  return picture;
}

// Morning is 5 to 9, day 10 to 16, evening 17 to 21, and night wraps around midnight. Top builds
// part names from these words, so they must match the page's template.
std::string_view PartOfDay(int hour) {
  if (hour < 5 || hour >= 22) return "night";
  return hour < 10 ? "morning" : hour < 17 ? "day" : "evening";
}

// The end of a running festival, if it is near enough to be shown.
std::vector<Values> EndOf(const Tables& tables, const wire::Event& event, base::DateTime now) {
  // The event must be running at `now`, because the result is dereferenced unchecked. Festival
  // passes the event that RunningEvent gave for the same time.
  const base::DateTime last = RunOf(tables, event, now)->end;
  if (!wire::rules::IsEndTold(last, now)) return {};
  const base::Calendar end = last.Fields();
  return {{.texts = {{"month", std::to_string(end.month)}, {"day", std::to_string(end.day)}}}};
}

// Gives one entry for a running festival and an empty list otherwise, ready to be used as a part.
std::vector<Values> Festival(const Tables& tables, base::DateTime now) {
  const wire::Event* event = RunningEvent(tables, now);
  if (!event) return {};
  const auto* points = tables.event_points.Find(&wire::EventPoint::_event_id, event->_id);
  return {{.texts = {{"name", event->_name}, {"points", points ? points->_name : ""}},
           .parts = {{"until", EndOf(tables, *event, now)}}}};
}

}  // namespace

// Keeps a reference to the tables, which must outlive this object.
Pages::Pages(const Tables& tables, const std::filesystem::path& folder, PointsOf points_of)
    : tables_(tables), points_of_(std::move(points_of)), frame_(ReadPage(folder / "frame.html")) {
  // A new page needs a row here and its own file in the folder, or the constructor throws.
  const std::pair<const char*, Writer> writers[] = {
      {"top/index", &Pages::Top},
      {"terms/index", &Pages::Plain},
      {"store/index", &Pages::Plain},
      {"official/index", &Pages::Plain},
      {"account/index", &Pages::Plain},
      {"publisher/index", &Pages::Plain},
      {"community/index", &Pages::Plain},
      {"transactions/index", &Pages::Plain},
      {"payment/index", &Pages::Plain},
      {"maintenance/index", &Pages::Plain},
      {"notification/list_view_banner", &Pages::Banner},
      {"help/index", &Pages::HelpIndex},
      {"help/view", &Pages::HelpPage},
      {"event_point/index", &Pages::EventPoints},
      {"puzzle/view_stage", &Pages::Stage},
  };
  for (const auto& [page, write] : writers) {
    // The slash becomes an underscore: "help/view" is read from help_view.html.
    pages_[page] = {ReadPage(folder / (base::Replace(page, "/", "_") + ".html")), write};
  }
}

std::optional<std::string> Pages::Make(std::string_view page, const Parameters& parameters,
                                       base::DateTime now) const {
  const auto found = pages_.find(page);
  if (found == pages_.end()) return std::nullopt;
  const auto values = (this->*found->second.write)(parameters, now);
  if (!values) return std::nullopt;
  // Only the page's own text goes through Fill. In the frame nothing but the body is replaced, so
  // any other placeholder there would stay visible.
  return base::Replace(frame_, "{{body}}", Fill(found->second.text, *values));
}

// Empty Values still count as a page; nullopt would make Make report that there is none.
std::optional<Values> Pages::Plain(const Parameters&, base::DateTime) const {
  return Values{};
}

std::optional<Values> Pages::Top(const Parameters&, base::DateTime now) const {
  Values values;
  const base::Calendar time = now.Fields();
  // A different greeting and different tips every day. The page has four greetings for each part of the day.
  constexpr size_t kGreetings = 4, kTips = 3;
  // Whole days since the zero of the clock, so greeting and tips stay the same until midnight.
  const auto day = static_cast<size_t>(now.ticks / base::Duration::WholeSeconds(86'400).ticks);
  // On day 10 at 8 o'clock this switches on "morning3", as 10 % 4 is 2 and the names start at 1.
  values.parts[fmt::format("{}{}", PartOfDay(time.hour), 1 + day % kGreetings)] = {{}};
  values.parts["festival"] = Festival(tables_, now);
  const auto tips = tables_.tips.List();
  // With fewer than three tips each appears once, and with none the loop never reaches the modulo
  // by zero.
  for (size_t i = 0; i < std::min(kTips, tips.size()); ++i) {
    // Moves on by three tips a day and wraps around: of 10 tips, day 3 shows 9, 0 and 1, and day 4
    // shows 2, 3 and 4.
    const auto& tip = tips[(day * kTips + i) % tips.size()];
    values.parts["tips"].push_back({.texts = {{"title", tip->_title_name}, {"text", tip->_detail}}});
  }
  return values;
}

std::optional<Values> Pages::Banner(const Parameters&, base::DateTime now) const {
  Values values;
  values.parts["festival"] = Festival(tables_, now);
  // Exactly one of the two parts has an entry.
  if (values.parts["festival"].empty()) values.parts["quiet"] = {{}};
  return values;
}

std::optional<Values> Pages::HelpIndex(const Parameters&, base::DateTime) const {
  std::vector<Values> groups;
  for (const auto& group : tables_.help_groups) {
    std::vector<Values> pages;
    for (const auto* page : tables_.help_pages.Where(&wire::Help::_help_group_id, group->_id)) {
      pages.push_back({.texts = {{"id", fmt::to_string(page->_id)}, {"title", page->_title}}});
    }
    groups.push_back({.texts = {{"title", group->_title}}, .parts = {{"pages", std::move(pages)}}});
  }
  return Values{.parts = {{"groups", std::move(groups)}}};
}

std::optional<Values> Pages::HelpPage(const Parameters& parameters, base::DateTime) const {
  const wire::Help* page = tables_.help_pages.Find(Number(parameters("help_id")));
  if (!page) return std::nullopt;
  Values values{.texts = {{"title", page->_title}, {"text", page->_detail}}};
  // Only this exact spelling counts; "true" or "1" leaves the button out.
  if (parameters("display_back_button_flag") == "True") values.parts["back"] = {{}};
  if (const auto* picture = tables_.page_pictures.Find(&wire::PagePicture::_help_id, page->_id))
    values.texts["picture"] = picture->_picture;
  return values;
}

std::optional<Values> Pages::EventPoints(const Parameters& parameters, base::DateTime) const {
  const wire::EventPoint* points = tables_.event_points.Find(Number(parameters("event_point_id")));
  if (!points) return std::nullopt;
  // Empty for an unknown session. The page is still made, but without the player's own count.
  const auto own = points_of_(parameters("session_token"), points->_id);
  std::vector<Values> bonuses;
  for (const auto* bonus :
       tables_.event_point_bonuses.Where(&wire::EventPointBonus::_event_point_id, points->_id)) {
    std::string rewards, picture;
    for (const auto* reward : tables_.rewards.Where(&wire::Reward::_rewardable_id, uint64_t{bonus->_id})) {
      // Rewards of other kinds of owners can carry the same id, so the id alone doesn't prove that
      // the reward belongs to this bonus.
      if (reward->_rewardable_type != wire::Rewardable::EventPointBonuses) continue;
      // The first reward that has a picture provides it for the whole bonus.
      if (picture.empty()) picture = PictureOf(tables_, Wealth{reward->_wealth_type}, reward->_wealth_id);
      rewards += fmt::format("{}{}×{}", rewards.empty() ? "" : "、", NameOf(tables_, *reward),
                             base::WithCommas(reward->_wealth_count));
    }
    bonuses.push_back(
        {.texts = {{"count", base::WithCommas(bonus->_point)}, {"rewards", rewards}, {"picture", picture}}});
    // An empty optional compares less than any number, so without a known session no bonus is
    // reached, not even one at 0 points.
    if (own >= bonus->_point) bonuses.back().parts["reached"] = {{}};
  }
  // `own` is tested for presence, not value: a player with 0 points still gets the entry.
  return Values{.texts = {{"name", NameIn(tables_.events, points->_event_id, &wire::Event::_name)},
                          {"points", points->_name}},
                .parts = {{"own", own ? std::vector<Values>{{.texts = {{"points", points->_name},
                                                                       {"count", base::WithCommas(*own)}}}}
                                      : std::vector<Values>()},
                          {"bonuses", std::move(bonuses)}}};
}

std::optional<Values> Pages::Stage(const Parameters& parameters, base::DateTime) const {
  const wire::Stage* stage = tables_.stages.Find(Number(parameters("stage_id")));
  if (!stage) return std::nullopt;
  std::vector<Values> foods, ranks;
  for (const auto piece :
       {stage->_vege_id1, stage->_vege_id2, stage->_vege_id3, stage->_vege_id4, stage->_vege_id5}) {
    // A slot whose id has no row is skipped, so a stage can list fewer than five foods.
    const wire::Vege* vege = tables_.veges.Find(piece);
    if (vege)
      foods.push_back({.texts = {{"name", NameIn(tables_.foods, vege->_food_id, &wire::Food::_name)},
                                 {"picture", PictureOf(tables_, Wealth::Foods, vege->_food_id)}}});
  }
  constexpr const char* kRanks[] = {"", "D", "C", "B", "A", "S", "SS"};
  for (const auto* score : tables_.stage_scores.Where(&wire::StageScore::_stage_id, stage->_id)) {
    // The clamp keeps the index inside the seven names: rank 6 and anything above show "SS", 0 and
    // below show nothing.
    ranks.push_back({.texts = {{"rank", kRanks[std::clamp(score->_rank, 0, 6)]},
                               {"score", base::WithCommas(score->_boundary_score)}}});
  }
  Values page{.texts = {{"name", stage->_name}, {"text", stage->_detail}},
              .parts = {{"foods", std::move(foods)}, {"ranks", std::move(ranks)}}};
  if (wire::rules::CountsChains(*stage)) page.parts["chains"] = {Values()};
  // The id becomes part of the name, so id 3 switches on "gimmick3". Equal ids in two slots set
  // the same part once.
  for (const auto gimmick : {stage->_gimmick_id1, stage->_gimmick_id2, stage->_gimmick_id3})
    page.parts["gimmick" + std::to_string(uint64_t{gimmick})] = {Values()};
  return page;
}

}  // namespace server
