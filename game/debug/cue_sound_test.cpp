/*
 * Lets a tester step through music, effects and voices. The buttons change the chosen ids,
 * wrapping at both ends, and Show then writes all labels anew. The current music is not stored
 * here but asked of the sound manager, so the label follows what it reports.
 */
#include "game/debug/cue_sound_test.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "game/frame/app_mng.h"
#include "game/uikit/member_names.h"
#include "state/tables/master.h"
#include "wire/structures/master_cards.h"

namespace game {
namespace {

using namespace CueSoundDefine;

// Goes round within first … last.
int Step(int value, int steps, int first, int last) {
  // The second % is for steps backwards, where C++ gives a negative remainder. From 100 one step
  // back within 100 … 2099: count is 2000, -1 % 2000 is -1, plus 2000 is 1999, which gives 2099.
  // One step on from 2099 gives 2000 % 2000 = 0, so 100.
  const int count = last - first + 1;
  return first + ((value - first + steps) % count + count) % count;
}

// Expects ids that run from 0 to count - 1 without gaps.
template <typename Id>
Id Next(Id id, int count) {
  return Id{Step(static_cast<int>(id), 1, 0, count - 1)};
}

template <typename Id>
std::string NameOf(Id id) {
  return fmt::format("{}:\n{}", GetCueSheetName(id), ToFileName(id));
}

}  // namespace

void CueSoundTest::Describe(Description& d) {
  using C = CueSoundTest;
  d.Fields<&C::Music_, &C::Cafe_, &C::Puzzle_, &C::Pattern_, &C::Chara_>();
  d.Handlers<&C::OnCueSoundChange, &C::OnCafeSeNext, &C::OnCafeSePlay, &C::OnPuzzleSeNext, &C::OnPuzzleSePlay,
             &C::OnPattern, &C::OnChara, &C::OnVoicePlay, &C::OnCueIconPush>();
}
COMPONENT(CueSoundTest)

void CueSoundTest::Show() {
  const E_BGM music = CueSoundManager::Instance().GetCurrentBgmID();
  Music_->SetText(fmt::format("Cue Sound:\n{}", music == E_BGM::None ? "-" : ToFileName(music)));
  Cafe_->SetText(NameOf(_cafeSeID));
  Puzzle_->SetText(NameOf(_puzzleSeID));
  // Values without a member name are shown as their number.
  Pattern_->SetText(NameOfMember(_pattrn).empty() ? fmt::to_string(static_cast<int>(_pattrn))
                                                  : std::string(NameOfMember(_pattrn)));
  // Not every number in the range need be a card; without one the bare number is shown.
  const auto* card = master::First(&wire::Card::_id, static_cast<uint64_t>(_chara));
  Chara_->SetText(card ? fmt::format("{} {}", _chara, card->_card_name) : fmt::to_string(_chara));
}

void CueSoundTest::OnCueSoundChange() {
  CueSoundManager& sound = CueSoundManager::Instance();
  const E_BGM next = Next(sound.GetCurrentBgmID(), kBgmCount);
  // The sheet is added first, since the music to play is a cue from it.
  sound.AddCueSheet(GetCueSheetName(next));
  sound.PlayBGM(next);
  Show();
}

void CueSoundTest::OnCafeSeNext() {
  _cafeSeID = Next(_cafeSeID, kSeCafeCount);
  Show();
}

void CueSoundTest::OnPuzzleSeNext() {
  _puzzleSeID = Next(_puzzleSeID, kSePuzzleCount);
  Show();
}

void CueSoundTest::OnPattern(int steps) {
  // Patterns start at 1, as the field's first value does, so 0 is never reached by stepping.
  constexpr int kLast = static_cast<int>(CharaVoiceAllPattern::TitleCall_01);
  _pattrn = CharaVoiceAllPattern{Step(static_cast<int>(_pattrn), steps, 1, kLast)};
  Show();
}

void CueSoundTest::OnChara(int steps) {
  _chara = Step(_chara, steps, 100, 2099);
  Show();
}

void CueSoundTest::OnVoicePlay() {
  // Numbers without a card are passed over, so stepping through gaps asks for no voice.
  if (master::First(&wire::Card::_id, static_cast<uint64_t>(_chara)))
    CueSoundManager::Instance().PlayCharacterVoice(static_cast<uint64_t>(_chara), _pattrn);
}

void CueSoundTest::OnCueIconPush() {
  AppMng::Reboot();
}

}  // namespace game
