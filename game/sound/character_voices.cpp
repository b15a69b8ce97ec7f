/*
 * Maps game situations to lines of a voice sheet, and groups to the names of their sheets and
 * cues. The Play methods pick a VoiceSituation, partly at random, and leave the playing to
 * TheCueSounds(), by card id or, for the sheet in the app, by group id. GetSheet and
 * GetVoiceFileId only build strings, so a caller can also load a sheet and play a cue by itself,
 * as SoundsShow does. Both rest on kVoices, and kCues has to keep the order of the enum, since the
 * situation's number is the index plus one.
 */
#include "game/sound/character_voices.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cstdint>
#include <string_view>
#include <utility>

#include "game/sound/cue_sounds.h"
#include "state/common/random.h"
#include "state/tables/master_lookups.h"

namespace game {
namespace {

using enum VoiceSituation;

// The groups with a voice of their own, and its name in sheets and cues.
constexpr std::pair<wire::Id<wire::Clerk>, std::string_view> kVoices[] = {
    {1, "yuno"},     {100, "mina"},    {200, "kai"},     {300, "hana"},   {400, "riku"},   {500, "mugi"},
    {600, "roze"},   {700, "mike"},    {800, "fumi"},    {900, "ichika"}, {1000, "gaku"},  {1100, "yuki"},
    {1200, "shion"}, {1300, "nazomi"}, {1400, "hibari"}, {1500, "grace"}, {1700, "porto"}, {1800, "moka"}};

// By VoiceSituation, from 1.
constexpr std::array<std::string_view, 54> kCues = {
    "chara_tap_01",   "chara_tap_02",      "chara_tap_03",
    "chara_tap_04",   "chara_tap_05",      "chara_tap_06",
    "chara_tap_07",   "chara_tap_08",      "chara_tap_09",
    "chara_tap_10",   "skill_01",          "skill_02",
    "skill_03",       "skill_04",          "score_SS_01",
    "score_SS_02",    "score_S_01",        "score_S_02",
    "score_A",        "score_B",           "score_C",
    "score_D",        "sample_01",         "sample_02",
    "profile_03",     "profile_04",        "profile_05",
    "profile_06",     "profile_07",        "profile_08",
    "profile_09",     "sweet_delicous_01", "sweet_delicious_02",
    "sweet_fight",    "sweet_goback",      "sweet_homesick",
    "sweet_jealousy", "sweet_kind",        "sweet_lunch",
    "sweet_serious",  "sweet_sick",        "profile_01",
    "profile_02",     "flavor_aiduchi_01", "flavor_angry",
    "flavor_happy",   "flavor_sad",        "flavor_surprise",
    "tencho_angry",   "tencho_love",       "tencho_normal",
    "tencho_serious", "tencho_why",        "title"};

// Groups that aren't in the table yield an empty view, which GetSheet and GetVoiceFileId take as
// the sign to use their fallback names.
std::string_view VoiceOf(wire::Id<wire::Clerk> group_id) {
  const auto* voice =
      std::ranges::find(kVoices, group_id, &std::pair<wire::Id<wire::Clerk>, std::string_view>::first);
  return voice == std::end(kVoices) ? "" : voice->second;
}

// Picks from first to last, both included, by number. That works only for a run without gaps:
// PuzzleSkill01 to PuzzleSkill04 is 11 to 14, a count of 4, so 0 to 3 is added to 11. 12 and 13
// have no enumerator but do have a cue in kCues.
VoiceSituation OneOf(VoiceSituation first, VoiceSituation last) {
  const int count = static_cast<int>(last) - static_cast<int>(first) + 1;
  return static_cast<VoiceSituation>(static_cast<int>(first) +
                                     static_cast<int>(state::TheRandom().Below(static_cast<size_t>(count))));
}

void Play(wire::Id<wire::Card> card_id, VoiceSituation situation) {
  TheCueSounds().PlayCharacterVoice(card_id, situation);
}

}  // namespace

void CharacterVoices::PlayCafeTouchVoice(wire::Id<wire::Card> card_id) {
  Play(card_id, OneOf(CafeTap01, CafeTap10));
}

void CharacterVoices::PlayPuzzleSkillVoice(wire::Id<wire::Card> card_id) {
  Play(card_id, OneOf(PuzzleSkill01, PuzzleSkill04));
}

void CharacterVoices::PlayPuzzleRankVoice(wire::Id<wire::Card> card_id, int rank) {
  constexpr VoiceSituation kRanks[] = {PuzzleResultC,   PuzzleResultB,    PuzzleResultA,   PuzzleResultS01,
                                       PuzzleResultS02, PuzzleResultSS01, PuzzleResultSS02};
  // The table begins at rank 2, hence the subtraction: rank 4 reads kRanks[2], the line for A, and
  // rank 7 reads kRanks[5], the first for SS. Ranks below 2 or above 8 fall back to D instead of
  // reading past the array.
  Play(card_id, rank >= 2 && rank <= 8 ? kRanks[rank - 2] : PuzzleResultD);
}

void CharacterVoices::PlayProfileVoice(wire::Id<wire::Card> card_id) {
  Play(card_id, OneOf(ClerkDetailComment01, ClerkDetailComment07));
}

void CharacterVoices::PlayAppearGachaFromRare(wire::Id<wire::Card> card_id, int rare) {
  // Characters with several cards have a different line for the rare ones.
  if (state::master::HasAnotherCard(card_id)) {
    // Rarity decides only for these characters, with 4 as the lowest that gets the second line;
    // for the others it is ignored and chance decides.
    Play(card_id, rare > 3 ? GachaAppear02 : GachaAppear01);
  } else {
    Play(card_id, OneOf(GachaAppear01, GachaAppear02));
  }
}

void CharacterVoices::PlayLoadingVoice(wire::Id<wire::Clerk> group_id) {
  // Loading and title lines go through the InApp call, which is given a group and not a card.
  TheCueSounds().PlayCharacterVoiceInApp(group_id, OneOf(LoadingComment01, LoadingComment02));
}

void CharacterVoices::PlayTitleCallVoice(wire::Id<wire::Clerk> group_id) {
  TheCueSounds().PlayCharacterVoiceInApp(group_id, TitleCall01);
}

void CharacterVoices::PlayTitleCallVoiceFromFirstCharacterRandom() {
  constexpr uint64_t kCallers[] = {100, 400, 800};
  // The bound is the size of the array, so callers can be added or removed without touching this
  // line.
  PlayTitleCallVoice(kCallers[state::TheRandom().Below(std::size(kCallers))]);
}

std::string CharacterVoices::GetSheet(wire::Id<wire::Clerk> group_id) {
  std::string name(VoiceOf(group_id));
  // The fallback pads the id to six digits, 1600 to "VO_001600_16bit_CueSheet". A known voice is
  // capitalised instead and has no underscore before "16bit": "VO_Kai16bit_CueSheet" for 200.
  if (name.empty()) return fmt::format("VO_{:06}_16bit_CueSheet", group_id);
  name[0] = static_cast<char>(std::toupper(name[0]));
  return "VO_" + name + "16bit_CueSheet";
}

std::string CharacterVoices::GetVoiceFileId(wire::Id<wire::Clerk> group_id, VoiceSituation situation) {
  const auto number = static_cast<size_t>(situation);
  // Guards the index below. 0 and numbers above 54 have no cue, and their number itself is
  // returned as text.
  if (number < 1 || number > kCues.size()) return std::to_string(number);
  const std::string_view cue = kCues[number - 1], voice = VoiceOf(group_id);
  // A group without a voice gets the cue as it stands in the table, such as "skill_01".
  if (voice.empty()) return std::string(cue);
  const bool numbered = std::isdigit(cue.back());
  // Cues that don't end in a digit take the voice as a suffix, "score_A" as "score_A_kai" for
  // group 200.
  if (!numbered) return fmt::format("{}_{}", cue, voice);
  // "chara_tap_01" becomes "chara_tap_mina01". AdventureFlavor01 has a number only for the first two groups.
  const std::string_view digits = cue.substr(cue.size() - 2);
  // Group 100 therefore gets "flavor_aiduchi_mina01", and group 300 just "flavor_aiduchi_hana".
  const bool single = situation == AdventureFlavor01 && group_id != 1 && group_id != 100;
  return fmt::format("{}{}{}", cue.substr(0, cue.size() - 2), voice, single ? "" : digits);
}

}  // namespace game
