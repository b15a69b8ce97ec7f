// The scene for playing all music, effects and voices.

#include <fmt/format.h>

#include <cstdint>
#include <string>

#include "engine/draw/label.h"
#include "engine/object/description.h"
#include "game/debug/screens.h"
#include "game/frame/scene_base.h"
#include "game/frame/the_game.h"
#include "game/sound/cue_sounds.h"
#include "game/uikit/member_names.h"
#include "state/tables/master.h"
#include "wire/structures/master_cards.h"

namespace game {
namespace {

using namespace SoundNames;

// Adds `steps` to a value, and wraps around between `first` and `last`.
int Step(int value, int steps, int first, int last) {
  // The remainder of a negative number is negative in C++, so count is added before a second
  // remainder. One step back from 100 in 100 to 2099: -1 becomes 1999, which gives 2099.
  const int count = last - first + 1;
  return first + ((value - first + steps) % count + count) % count;
}

template <typename Id>
Id Next(Id id, int count) {
  // Needs ids that run from 0 to count - 1 without gaps.
  return Id{Step(static_cast<int>(id), 1, 0, count - 1)};
}

template <typename Id>
std::string NameOf(Id id) {
  return fmt::format("{}:\n{}", GetCueSheetName(id), ToFileName(id));
}

}  // namespace

// Each button shows a sound. The large ones switch to the next one; after the last comes the first.
class SoundsScene : public SceneFor<TestSounds> {
 public:
  HANDLER(OnCueSoundChange);
  HANDLER(OnCafeSeNext);
  HANDLER(OnCafeSePlay) { TheCueSounds().PlaySe(cafe_se_id_); }
  HANDLER(OnPuzzleSeNext);
  HANDLER(OnPuzzleSePlay) { TheCueSounds().PlaySe(puzzle_se_id_); }
  HANDLER(OnPattern, int steps);
  HANDLER(OnCharacter, int steps);
  HANDLER(OnVoicePlay);
  HANDLER(OnCueIcon);

  void Show(TestSounds) override { ShowChoice(); }

 private:
  // The labels don't follow the fields by themselves, so each handler that changes a choice calls
  // this afterwards.
  void ShowChoice();

  FIELDS(Ref<Label>, Music_, Cafe_, Puzzle_, Pattern_, Character_);
  SeCafe cafe_se_id_{};
  SePuzzle puzzle_se_id_{};
  // Starts at 1, the lower end of the range in which OnPattern wraps.
  VoiceSituation pattern_{1};
  int character_ = 100;  // a card; those without a voice are silent
};
COMPONENT(SoundsScene)

void SoundsScene::ShowChoice() {
  // The music has no field here; it is asked from the player, so music started elsewhere is shown
  // too.
  const Bgm music = TheCueSounds().GetCurrentBgmId();
  Music_->SetText(fmt::format("Cue Sound:\n{}", music == Bgm::None ? "-" : ToFileName(music)));
  Cafe_->SetText(NameOf(cafe_se_id_));
  Puzzle_->SetText(NameOf(puzzle_se_id_));
  // A situation without a member name appears as its number.
  Pattern_->SetText(NameOfMember(pattern_).empty() ? fmt::to_string(static_cast<int>(pattern_))
                                                   : std::string(NameOfMember(pattern_)));
  // Not every number has a card; without one the number stands alone.
  const auto* card = state::master::Find(&wire::Card::_id, static_cast<uint64_t>(character_));
  Character_->SetText(card ? fmt::format("{} {}", character_, card->_card_name) : fmt::to_string(character_));
}

void SoundsScene::OnCueSoundChange() {
  CueSounds& sound = TheCueSounds();
  const Bgm next = Next(sound.GetCurrentBgmId(), kBgmCount);
  // The sheet that holds the music is added before the music is played.
  sound.AddCueSheet(GetCueSheetName(next));
  sound.PlayBgm(next);
  // Comes after PlayBgm because ShowChoice reads the current music from the player.
  ShowChoice();
}

void SoundsScene::OnCafeSeNext() {
  cafe_se_id_ = Next(cafe_se_id_, kSeCafeCount);
  ShowChoice();
}

void SoundsScene::OnPuzzleSeNext() {
  puzzle_se_id_ = Next(puzzle_se_id_, kSePuzzleCount);
  ShowChoice();
}

void SoundsScene::OnPattern(int steps) {
  constexpr int kLast = static_cast<int>(VoiceSituation::TitleCall01);
  pattern_ = VoiceSituation{Step(static_cast<int>(pattern_), steps, 1, kLast)};
  ShowChoice();
}

void SoundsScene::OnCharacter(int steps) {
  // Steps through numbers, not through cards, so it can stop where there is no card. After 2099
  // comes 100.
  character_ = Step(character_, steps, 100, 2099);
  ShowChoice();
}

void SoundsScene::OnVoicePlay() {
  // Looks the card up first, so a number without one plays nothing.
  if (state::master::Find(&wire::Card::_id, static_cast<uint64_t>(character_)))
    TheCueSounds().PlayCharacterVoice(static_cast<uint64_t>(character_), pattern_);
}

void SoundsScene::OnCueIcon() {
  TheGame::Reboot();
}

}  // namespace game
