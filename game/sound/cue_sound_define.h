/*
 * Gives each piece of music and each effect a typed id, and declares how an id leads to its cue
 * and its sheet. The enum's type selects the overload, so a bare number isn't enough: 0 is Title,
 * VIP_ComingToStore, ScreenShot or EntryStage, depending on the enum. The counts are written by
 * hand and have to be changed along with the enums.
 */
#pragma once
// The game's music and effects by name, and in which cue sheet each lies.

#include <string>
#include <string_view>

namespace game::CueSoundDefine {

// None lies at -1, so that real music starts at 0 and ends with Adventure at 5. kBgmCount is 6
// because it leaves None out.
enum class E_BGM { None = -1, Title, Cafe, StageSelect, Puzzle, PuzzleFever, Adventure };

// Runs from 0 to 18, which makes the 19 of kSeCafeCount.
enum class E_SE_Cafe {
  VIP_ComingToStore,
  Guest_ComingToStore,
  LevelUp,
  UpTensionMode,
  PutFurniture,
  FloorExtension,
  BuyFurniture,
  TapStaff,
  TalentBlooming,
  GachaOpen_HighReality,
  GachaOpen_NormalRealiry,
  GachaOpen_Bubble,
  GoddessBless,
  GoddessBlessParticle,
  TapGoddess,
  FoodCatering,
  FxFloorExt_step1,
  FxFloorext_step2,
  ClosenessLevelUp
};

enum class E_SE_Common { ScreenShot };

// Runs from 0 to 37. UseHart counts among the 38 although it is silent.
enum class E_SE_Puzzle {
  EntryStage,
  UseHart,  // silent
  FoodSelect_Shuffle,
  FoodSelect_Enter,
  PuzzleStart,
  CountDown,
  TimeUp,
  ConnectFood,
  HarvestFoot,
  BombExplosion,
  FanButton,
  SkillEnable,
  SkillCutIn,
  SkillEffectEraceFoodByTap,
  SkillEffectHugeFood,
  SkillEffectWrappedInForam,
  SkillEffectPlayBubble,
  SkillEffectStuck,
  SkillEffectLightScatters,
  SkillEffectBombParamForFood,
  SkillEffectHarvestFood,
  SkillEffectHitTheIron1,
  SkillEffectHitTheIron2,
  SkillEffectHitTheIron3,
  SkillEffectCrashJewel,
  GimmicFlames,
  GimmicVortexDesappear,
  GimmicRockElevation,
  GimmicRockDesappear,
  GimmicFoodBomb,
  ScoreCountup,
  ScoreDisp,
  RankDisp,
  ExpEffect,
  FoodAndTextDisp,
  GimmicNutsFall,
  GimmicNutsDesappear,
  GimmicMushRoomAppear
};

// How many there are of each kind.
constexpr int kBgmCount = 6, kSeCafeCount = 19, kSeCommonCount = 1, kSePuzzleCount = 38;

// The cue of a sound, and the sheet that holds it.
std::string_view ToFileName(E_BGM id);
std::string_view ToFileName(E_SE_Cafe id);
std::string_view ToFileName(E_SE_Common id);
std::string_view ToFileName(E_SE_Puzzle id);
std::string GetCueSheetName(E_BGM id);
std::string GetCueSheetName(E_SE_Cafe id);
std::string GetCueSheetName(E_SE_Common id);
std::string GetCueSheetName(E_SE_Puzzle id);

}  // namespace game::CueSoundDefine
