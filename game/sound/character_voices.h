#pragma once
// The voices of the clerks.

#include <string>

#include "game/names.h"
#include "wire/id.h"

namespace wire {
struct Card;
struct Clerk;
}  // namespace wire

namespace game {

// The situations of a voice sheet, 1 to 54. Some have several lines to choose from.
enum class VoiceSituation {
  CafeTap01 = 1,  // to 10
  CafeTap10 = 10,
  PuzzleSkill01 = 11,  // to 14
  PuzzleSkill04 = 14,
  PuzzleResultSS01 = 15,
  PuzzleResultSS02,
  PuzzleResultS01,
  PuzzleResultS02,
  PuzzleResultA,
  PuzzleResultB,
  PuzzleResultC,
  PuzzleResultD,
  LoadingComment01,
  LoadingComment02,
  ClerkDetailComment01 = 25,  // to 31
  ClerkDetailComment07 = 31,
  SweetDelicious01 = 32,
  SweetDelicious02,
  SweetFight,
  SweetGoBack,
  SweetHomesick,
  SweetJealousy,
  SweetKind,
  SweetLunch,
  SweetSerious,
  SweetSick,
  GachaAppear01 = 42,
  GachaAppear02,
  AdventureFlavor01 = 44,  // understands
  AdventureFlavor02,       // doubts
  AdventureFlavor03,       // laughs
  AdventureFlavor04,       // sighs
  AdventureFlavor05,       // wonders
  CallMasterFlavorAngry = 49,
  CallMasterFlavorLove,
  CallMasterFlavorNormal,
  CallMasterFlavorSerious,
  CallMasterFlavorWhy,
  TitleCall01 = 54
};

// Each call stops the voice before it. Does nothing for a card without a voice.
class CharacterVoices {
 public:
  static void PlayCafeTouchVoice(wire::Id<wire::Card> card_id);
  static void PlayPuzzleSkillVoice(wire::Id<wire::Card> card_id);
  static void PlayPuzzleRankVoice(wire::Id<wire::Card> card_id, int rank);
  static void PlayProfileVoice(wire::Id<wire::Card> card_id);
  static void PlayAppearGachaFromRare(wire::Id<wire::Card> card_id, int rare);
  // From the sheet that comes with the game, by the ids of voice groups.
  static void PlayLoadingVoice(wire::Id<wire::Clerk> group_id);
  static void PlayTitleCallVoice(wire::Id<wire::Clerk> group_id);
  static void PlayTitleCallVoiceFromFirstCharacterRandom();

  // Names of a group's sheet, and of a cue in it.
  static std::string GetSheet(wire::Id<wire::Clerk> group_id);
  static std::string GetVoiceFileId(wire::Id<wire::Clerk> group_id, VoiceSituation situation);
};

}  // namespace game
