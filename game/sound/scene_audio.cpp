/*
 * Gives scenes their own sounds in two ways. The base controller loads a list of short sounds,
 * which its scenes play by their position in that list. The puzzle's controller uses cue sheets
 * instead: it turns its own enums into cue ids for CueSoundManager and decodes one effects sheet
 * at the start.
 */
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
  // The order of the files is the order of the indices in PlayOneShot, so it must match the
  // scene's enum.
  for (const char* file : files) sounds_.push_back(AudioManager::Inst().Load(folder, file));
}

// True until the last sound is decoded; with no sounds at all it is false.
bool AudioControllerBase::IsLoading() const {
  return !std::ranges::all_of(sounds_, [](const ShortSound& sound) { return sound->IsDecoded(); });
}

void CafeAudioController::OnCreate() {
  Init("Cafe", {"levelup.wav", "setfurniture.wav", "floorextension.wav", "uptension.mp3"});
  AudioManager::Inst().StopBgm();
}

Routine PuzzleAudioController::Unpack() {
  const std::string name = GetCueSheetName(SePuzzle::ConnectFood);
  CueSoundManager::Inst().AddCueSheet(name);
  const auto sheet = CueSheets::Inst().Find(name);
  // The entries can be walked only when the sheet is ready. Decoding then runs on a worker, which
  // keeps it off the frame, and the routine lasts until that is done.
  co_await Until([sheet] { return IsReady(sheet); });
  co_await OnWorker([sheet] {
    for (const auto& [cue, sound] : sheet.get()) sound->Decode();
  });
}

void PuzzleAudioController::PlayBgm(Track bgm) {
  // In the order of the enum in the header: value 1, the fever, picks Bgm::PuzzleFever.
  constexpr Bgm kMusic[] = {Bgm::Puzzle, Bgm::PuzzleFever, Bgm::StageSelect};
  CueSoundManager::Inst().PlayBgm(kMusic[static_cast<size_t>(bgm)]);
}

void PuzzleAudioController::PlaySe(CueSoundDefine::SePuzzle id, bool loop) {
  CueSoundManager::Inst().PlaySe(id, loop);
}

void PuzzleAudioController::PlaySe(Se se) {
  using enum CueSoundDefine::SePuzzle;
  // Fills the places of the two silent values, so that the entries after them keep their index.
  constexpr auto kSilent = UseHeart;
  // Indexed by the enum's value, with no range check: SkillMax is 5 and finds SkillEnable. A value
  // added to the enum needs its entry at the same place here.
  constexpr CueSoundDefine::SePuzzle kSounds[] = {HarvestFood,
                                                  ConnectFood,
                                                  kSilent,
                                                  PuzzleStart,
                                                  BombExplosion,
                                                  SkillEnable,
                                                  SkillCutIn,
                                                  SkillEffectWrappedInFoam,
                                                  FoodSelectShuffle,
                                                  FoodSelectEnter,
                                                  CountDown,
                                                  CueSoundDefine::SePuzzle::TimeUp,
                                                  CueSoundDefine::SePuzzle::ScoreCountUp,
                                                  GimmickFlames,
                                                  SkillEffectBombParamForFood,
                                                  GimmickRockElevation,
                                                  GimmickRockDisappear,
                                                  GimmickVortexDisappear,
                                                  kSilent,
                                                  GimmickNutsFall,
                                                  GimmickNutsDisappear,
                                                  GimmickMushroomAppear,
                                                  RankDisplay,
                                                  ScoreDisplay,
                                                  ExpEffect,
                                                  FoodAndTextDisplay};
  // Only ResultScore loops, so it goes on until the effects are stopped.
  PlaySe(kSounds[static_cast<size_t>(se)], se == Se::ResultScore);
}

}  // namespace game
