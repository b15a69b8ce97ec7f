#include "game/sound/scene_audio.h"

#include "engine/object/description.h"
#include "engine/routine/worker.h"
#include "game/sound/cue_sound_manager.h"

namespace game {

COMPONENT(TitleAudioController)
COMPONENT(CafeAudioController)
COMPONENT(GachaAudioController)
COMPONENT(PuzzleAudioController)

void AudioControllerBase::Init(const char* folder, std::initializer_list<const char*> files) {
  for (const char* file : files) sounds_.push_back(AudioManager::Inst().Load(folder, file));
}

bool AudioControllerBase::isLoading() const {
  return !std::ranges::all_of(sounds_, [](const ShortSound& sound) { return sound->IsDecoded(); });
}

void CafeAudioController::OnCreate() {
  Init("Cafe", {"levelup.wav", "setfurniture.wav", "floorextension.wav", "uptension.mp3"});
  AudioManager::Inst().StopBGM();
}

Routine PuzzleAudioController::Unpack() {
  const std::string name = GetCueSheetName(E_SE_Puzzle::ConnectFood);
  CueSoundManager::Instance().AddCueSheet(name);
  const auto sheet = CueSheets::Inst().Find(name);
  co_await Until([sheet] { return IsReady(sheet); });
  co_await OnWorker([sheet] {
    for (const auto& [cue, sound] : sheet.get()) sound->Decode();
  });
}

void PuzzleAudioController::PlayBGM(EBGM bgm) {
  constexpr E_BGM kMusic[] = {E_BGM::Puzzle, E_BGM::PuzzleFever, E_BGM::StageSelect};
  CueSoundManager::Instance().PlayBGM(kMusic[static_cast<size_t>(bgm)]);
}

void PuzzleAudioController::PlaySE(CueSoundDefine::E_SE_Puzzle id, bool loop) {
  CueSoundManager::Instance().PlaySE(id, loop);
}

void PuzzleAudioController::PlaySE(ESE se) {
  using enum CueSoundDefine::E_SE_Puzzle;
  constexpr auto kSilent = UseHart;
  constexpr CueSoundDefine::E_SE_Puzzle kSounds[] = {HarvestFoot,
                                                     ConnectFood,
                                                     kSilent,
                                                     PuzzleStart,
                                                     BombExplosion,
                                                     SkillEnable,
                                                     SkillCutIn,
                                                     SkillEffectWrappedInForam,
                                                     FoodSelect_Shuffle,
                                                     FoodSelect_Enter,
                                                     CountDown,
                                                     CueSoundDefine::E_SE_Puzzle::TimeUp,
                                                     CueSoundDefine::E_SE_Puzzle::ScoreCountup,
                                                     GimmicFlames,
                                                     SkillEffectBombParamForFood,
                                                     GimmicRockElevation,
                                                     GimmicRockDesappear,
                                                     GimmicVortexDesappear,
                                                     kSilent,
                                                     GimmicNutsFall,
                                                     GimmicNutsDesappear,
                                                     GimmicMushRoomAppear,
                                                     RankDisp,
                                                     ScoreDisp,
                                                     ExpEffect,
                                                     FoodAndTextDisp};
  PlaySE(kSounds[static_cast<size_t>(se)], se == ESE::ResultScore);
}

}  // namespace game
