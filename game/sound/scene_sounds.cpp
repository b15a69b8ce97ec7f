/*
 * Loads the effects of a scene when its component is created, or, for the puzzle, decodes its cue
 * sheet when the component starts. The other scenes pass file names to Init, which keeps the
 * loaded sounds in sounds_; their Se values are indexes into that list. PuzzleSounds leaves
 * sounds_ empty and goes through TheCueSounds for music and effects. Its IsLoading therefore
 * follows the Unpack routine, not the list.
 */
#include "game/sound/scene_sounds.h"

#include <algorithm>
#include <string>

#include "engine/object/description.h"
#include "engine/routine/worker.h"
#include "game/sound/cue_sounds.h"

namespace game {

COMPONENT(TitleSounds)
COMPONENT(CafeSounds)
COMPONENT(GachaSounds)
COMPONENT(PuzzleSounds)

void SceneSounds::Init(const char* folder, std::initializer_list<const char*> files) {
  // Appends in the order given, so each file must stand at the place of its Se value. Holding the
  // returned pointers keeps the sounds loaded; a file that another component still holds is
  // shared, not loaded again.
  for (const char* file : files) sounds_.push_back(TheShortSounds().Load(folder, file));
}

bool SceneSounds::IsLoading() const {
  // True while at least one sound is not decoded. An empty list counts as loaded, because all_of
  // is true for it.
  return !std::ranges::all_of(sounds_, [](const ShortSound& sound) { return sound->IsDecoded(); });
}

void CafeSounds::OnCreate() {
  // Same order as CafeSounds::Se: FloorExtension is 2 and picks the third file.
  Init("Cafe", {"levelup.wav", "setfurniture.wav", "floorextension.wav", "uptension.mp3"});
  TheShortSounds().StopBgm();
}

Routine PuzzleSounds::Unpack() {
  // ConnectFood is just an example: each SePuzzle value gives the same sheet.
  const std::string name = GetCueSheetName(SePuzzle::ConnectFood);
  TheCueSounds().AddCueSheet(name);
  const auto sheet = TheCueSheets().Find(name);
  // The sheet's sounds can be walked through only once it is ready, so this wait must come before
  // the decoding.
  co_await Until([sheet] { return IsReady(sheet); });
  // Decoding a whole sheet takes long, so it leaves the main thread. The routine, and with it
  // IsLoading, ends when the last sound is done.
  co_await OnWorker([sheet] {
    for (const auto& [cue, sound] : sheet.get()) sound->Decode();
  });
}

void PuzzleSounds::PlayBgm(Track bgm) {
  // In the order of Track, which differs from that of Bgm: PuzzleMain is 0 here, while Bgm::Puzzle
  // is 3.
  constexpr Bgm kMusic[] = {Bgm::Puzzle, Bgm::PuzzleFever, Bgm::StageSelect};
  TheCueSounds().PlayBgm(kMusic[static_cast<size_t>(bgm)]);
}

void PuzzleSounds::PlaySe(SoundNames::SePuzzle id, bool loop) {
  TheCueSounds().PlaySe(id, loop);
}

void PuzzleSounds::PlaySe(Se se) {
  using enum SoundNames::SePuzzle;
  // Fills the places of the two silent effects, so that the entries after them keep their index.
  constexpr auto kSilent = UseHeart;
  // One entry for each Se, in the same order: ReadyGo is 3 and picks PuzzleStart. A new Se needs
  // its entry at the same place.
  constexpr SoundNames::SePuzzle kSounds[] = {HarvestFood,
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
                                              SoundNames::SePuzzle::TimeUp,
                                              SoundNames::SePuzzle::ScoreCountUp,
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
  PlaySe(kSounds[static_cast<size_t>(se)], se == Se::ResultScore);
}

}  // namespace game
