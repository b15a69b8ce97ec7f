#pragma once
// What the staff say, and when.

#include <cstdint>
#include <string>

namespace game {

// The situations of a voice sheet, 1 to 54; several choices stand side by side.
enum class CharaVoiceAllPattern {
  CafeTap_01 = 1,  // to 10
  CafeTap_10 = 10,
  PuzzleSkill_01 = 11,  // to 14
  PuzzleSkill_04 = 14,
  PuzzleResult_SS_01 = 15,
  PuzzleResult_SS_02,
  PuzzleResult_S_01,
  PuzzleResult_S_02,
  PuzzleResult_A,
  PuzzleResult_B,
  PuzzleResult_C,
  PuzzleResult_D,
  LoadingComment_01,
  LoadingComment_02,
  StaffDetailComment_01 = 25,  // to 31
  StaffDetailComment_07 = 31,
  SweetDelicous_01 = 32,
  SweetDelicous_02,
  SweetFight,
  SweetGoback,
  SweetHomesick,
  SweetJealousy,
  SweetKind,
  SweetLunch,
  SweetSerious,
  SweetSick,
  GachaAppear_01 = 42,
  GachaAppear_02,
  ADVFlavor_01 = 44,  // understands
  ADVFlavor_02,       // doubts
  ADVFlavor_03,       // laughs
  ADVFlavor_04,       // sighs
  ADVFlavor_05,       // wonders
  CallMasterFlavor_Angry = 49,
  CallMasterFlavor_Love,
  CallMasterFlavor_Normal,
  CallMasterFlavor_Serious,
  CallMasterFlavor_Why,
  TitleCall_01 = 54
};

// Each call ends the voice before it. A card without a voice says nothing.
class CharaVoiceManager {
 public:
  static void PlayCafeTouchVoice(uint64_t cardId);
  static void PlayPuzzleSkillVoice(uint64_t cardId);
  static void PlayPuzzleRankVoice(uint64_t cardId, int rank);
  static void PlayProfileVoice(uint64_t cardId);
  static void PlayAppearGacha(uint64_t cardId);
  static void PlayAppearGacha(uint64_t cardId, int fileNo);
  static void PlayAppearGachaFromRare(uint64_t cardId, int rare);
  // From the sheet that comes with the game; ids are those of groups.
  static void PlayLoadingVoice(uint64_t groupId);
  static void PlayTitleCallVoice(uint64_t groupId);
  static void PlayTitleCallVoiceFromFirstCharaRandom();

  // Names of a group's sheet, and of a cue in it.
  static std::string GetSheet(uint64_t groupId);
  static std::string GetVoiceFileId(uint64_t groupId, CharaVoiceAllPattern pattern);
};

}  // namespace game
