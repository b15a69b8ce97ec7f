#pragma once
// The game's music and effects, and their cue sheets.

#include <string>
#include <string_view>

#include "game/names.h"

namespace game::SoundNames {

enum class Bgm { None = -1, Title, Cafe, StageSelect, Puzzle, PuzzleFever, Adventure };

enum class SeCafe {
  VipComingToStore,
  CustomerComingToStore,
  LevelUp,
  UptensionMode,
  PutFurniture,
  FloorExtension,
  BuyFurniture,
  TapClerk,
  BreakLimitBlooming,
  GachaOpenHighRarity,
  GachaOpenNormalRarity,
  GachaOpenBubble,
  GoddessBless,
  GoddessBlessParticle,
  TapGoddess,
  FoodCatering,
  FxFloorExtensionStep1,
  FxFloorExtensionStep2,
  FriendshipLevelUp
};

enum class SeCommon { ScreenShot };

enum class SePuzzle {
  EntryStage,
  UseHeart,  // silent
  FoodSelectShuffle,
  FoodSelectEnter,
  PuzzleStart,
  CountDown,
  TimeUp,
  ConnectFood,
  HarvestFood,
  BombExplosion,
  FanButton,
  SkillEnable,
  SkillCutIn,
  SkillEffectEraseFoodByTap,
  SkillEffectHugeFood,
  SkillEffectWrappedInFoam,
  SkillEffectPlayBubble,
  SkillEffectStuck,
  SkillEffectLightScatters,
  SkillEffectBombParamForFood,
  SkillEffectHarvestFood,
  SkillEffectHitTheIron1,
  SkillEffectHitTheIron2,
  SkillEffectHitTheIron3,
  SkillEffectCrashGem,
  GimmickFlames,
  GimmickVortexDisappear,
  GimmickRockElevation,
  GimmickRockDisappear,
  GimmickFoodBomb,
  ScoreCountUp,
  ScoreDisplay,
  RankDisplay,
  ExpEffect,
  FoodAndTextDisplay,
  GimmickNutsFall,
  GimmickNutsDisappear,
  GimmickMushroomAppear
};

// How many there are of each kind.
constexpr int kBgmCount = 6, kSeCafeCount = 19, kSeCommonCount = 1, kSePuzzleCount = 38;

// The cue of a sound, and the sheet that holds it.
std::string_view ToFileName(Bgm id);
std::string_view ToFileName(SeCafe id);
std::string_view ToFileName(SeCommon id);
std::string_view ToFileName(SePuzzle id);
std::string GetCueSheetName(Bgm id);
std::string GetCueSheetName(SeCafe id);
std::string GetCueSheetName(SeCommon id);
std::string GetCueSheetName(SePuzzle id);
// Whether it is a jingle that would clash with the music. The puzzle's jingles match its music.
bool IsJingle(SeCafe id);
constexpr bool IsJingle(auto) {
  return false;
}

}  // namespace game::SoundNames
