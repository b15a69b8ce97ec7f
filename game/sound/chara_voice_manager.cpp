/*
 * Chooses which line a character says in a given situation and works out the names under which it
 * is found. The Play methods turn a situation into a Pattern, by chance where several lines exist,
 * and hand it with a card or group id to CueSoundManager. GetSheet and GetVoiceFileId go the other
 * way, from group and pattern to the names of sheet and cue, using the two tables. The position of
 * a cue in kCues is its pattern's number less one, so table and enum must change together.
 */
#include "game/sound/chara_voice_manager.h"

#include <fmt/format.h>

#include <array>

#include "game/sound/cue_sound_manager.h"
#include "state/common/random.h"
#include "state/tables/master_lookups.h"

namespace game {
namespace {

using Pattern = CharaVoiceAllPattern;

// The groups with a voice of their own, and its name in sheets and cues.
constexpr std::pair<uint64_t, std::string_view> kVoices[] = {
    {1, "yuno"},     {100, "mina"},    {200, "kai"},     {300, "hana"},   {400, "riku"},   {500, "mugi"},
    {600, "roze"},   {700, "mike"},    {800, "fumi"},    {900, "ichika"}, {1000, "gaku"},  {1100, "yuki"},
    {1200, "shion"}, {1300, "nazomi"}, {1400, "hibari"}, {1500, "grace"}, {1700, "porto"}, {1800, "moka"}};

// By pattern, from 1.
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

// An empty result means that the group has no voice of its own; both name builders test for it.
std::string_view VoiceOf(uint64_t groupId) {
  const auto* voice = std::ranges::find(kVoices, groupId, &std::pair<uint64_t, std::string_view>::first);
  return voice == std::end(kVoices) ? "" : voice->second;
}

// Both ends are included, and the patterns between them must be numbered without gaps, even where
// the enum doesn't name them. CafeTap_01 to CafeTap_10 gives a count of 10, so 0 to 9 is added to
// 1 and the result lies between 1 and 10.
Pattern OneOf(Pattern first, Pattern last) {
  const int count = static_cast<int>(last) - static_cast<int>(first) + 1;
  return static_cast<Pattern>(static_cast<int>(first) +
                              static_cast<int>(CRandom::Inst().Below(static_cast<size_t>(count))));
}

void Play(uint64_t cardId, Pattern pattern) {
  CueSoundManager::Instance().PlayCharacterVoice(cardId, pattern);
}

}  // namespace

void CharaVoiceManager::PlayCafeTouchVoice(uint64_t cardId) {
  Play(cardId, OneOf(Pattern::CafeTap_01, Pattern::CafeTap_10));
}

void CharaVoiceManager::PlayPuzzleSkillVoice(uint64_t cardId) {
  Play(cardId, OneOf(Pattern::PuzzleSkill_01, Pattern::PuzzleSkill_04));
}

void CharaVoiceManager::PlayPuzzleRankVoice(uint64_t cardId, int rank) {
  constexpr Pattern kRanks[] = {Pattern::PuzzleResult_C,    Pattern::PuzzleResult_B,
                                Pattern::PuzzleResult_A,    Pattern::PuzzleResult_S_01,
                                Pattern::PuzzleResult_S_02, Pattern::PuzzleResult_SS_01,
                                Pattern::PuzzleResult_SS_02};
  // Rank 2 is the first entry, C, and rank 8 the last, SS_02; rank 5 takes kRanks[3], S_01.
  // Whatever lies outside 2 to 8 gets the line for D, which also keeps the index within the array.
  Play(cardId, rank >= 2 && rank <= 8 ? kRanks[rank - 2] : Pattern::PuzzleResult_D);
}

void CharaVoiceManager::PlayProfileVoice(uint64_t cardId) {
  Play(cardId, OneOf(Pattern::StaffDetailComment_01, Pattern::StaffDetailComment_07));
}

void CharaVoiceManager::PlayAppearGacha(uint64_t cardId) {
  Play(cardId, OneOf(Pattern::GachaAppear_01, Pattern::GachaAppear_02));
}

void CharaVoiceManager::PlayAppearGacha(uint64_t cardId, int fileNo) {
  // Any number but 2 means the first line.
  Play(cardId, fileNo == 2 ? Pattern::GachaAppear_02 : Pattern::GachaAppear_01);
}

void CharaVoiceManager::PlayAppearGachaFromRare(uint64_t cardId, int rare) {
  // Who has several cards sounds different on the rare ones.
  if (master::IsExistCharacterSpecial(cardId)) {
    // Here the line is fixed by rarity: 4 and up get the second, 3 and below the first. Other
    // cards get either by chance.
    Play(cardId, rare > 3 ? Pattern::GachaAppear_02 : Pattern::GachaAppear_01);
  } else {
    PlayAppearGacha(cardId);
  }
}

void CharaVoiceManager::PlayLoadingVoice(uint64_t groupId) {
  // Takes the id of a group, where the methods above take that of a card.
  CueSoundManager::Instance().PlayCharacterVoiceInApp(
      groupId, OneOf(Pattern::LoadingComment_01, Pattern::LoadingComment_02));
}

void CharaVoiceManager::PlayTitleCallVoice(uint64_t groupId) {
  CueSoundManager::Instance().PlayCharacterVoiceInApp(groupId, Pattern::TitleCall_01);
}

void CharaVoiceManager::PlayTitleCallVoiceFromFirstCharaRandom() {
  // These ids must be groups in kVoices; they are mina, riku and fumi.
  constexpr uint64_t kCallers[] = {100, 400, 800};
  PlayTitleCallVoice(kCallers[CRandom::Inst().Below(std::size(kCallers))]);
}

std::string CharaVoiceManager::GetSheet(uint64_t groupId) {
  std::string name(VoiceOf(groupId));
  // Named and numbered sheets differ in their underscores: group 100 gives
  // "VO_Mina16bit_CueSheet", while 1600, which isn't in kVoices, gives "VO_001600_16bit_CueSheet".
  if (name.empty()) return fmt::format("VO_{:06}_16bit_CueSheet", groupId);
  name[0] = static_cast<char>(std::toupper(name[0]));
  return "VO_" + name + "16bit_CueSheet";
}

std::string CharaVoiceManager::GetVoiceFileId(uint64_t groupId, Pattern pattern) {
  const auto number = static_cast<size_t>(pattern);
  // Numbers outside the table come back as plain text, 60 as "60". This has to come before the
  // lookup below; a negative pattern turns into a huge size_t and is caught by the upper bound.
  if (number < 1 || number > kCues.size()) return std::to_string(number);
  const std::string_view cue = kCues[number - 1], voice = VoiceOf(groupId);
  if (voice.empty()) return std::string(cue);
  const bool numbered = std::isdigit(cue.back());
  // Without a number the voice goes at the end: "title" becomes "title_mina".
  if (!numbered) return fmt::format("{}_{}", cue, voice);
  // "chara_tap_01" becomes "chara_tap_mina01"; only the first two understand in more than one way.
  const std::string_view digits = cue.substr(cue.size() - 2);
  // For this pattern group 1 gets "flavor_aiduchi_yuno01", but group 200 "flavor_aiduchi_kai",
  // with the digits left out.
  const bool single = pattern == Pattern::ADVFlavor_01 && groupId != 1 && groupId != 100;
  return fmt::format("{}{}{}", cue.substr(0, cue.size() - 2), voice, single ? "" : digits);
}

}  // namespace game
