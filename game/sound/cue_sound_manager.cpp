/*
 * Plays music, effects and voices through three cue players that Init creates. A play call picks a
 * sheet by name on its player and then starts a cue from it. PlayBGM(id) needs its sheet to be
 * loaded already, while effects and voices ask for theirs on the way, and a voice's sheet is
 * unloaded with the last voice counted on it. Until Init has run the player slots are empty, so
 * play calls return early and volume calls only store the number.
 */
#include "game/sound/cue_sound_manager.h"

#include "base/content.h"
#include "engine/files/places.h"
#include "engine/object/object.h"
#include "game/sound/audio_manager.h"
#include "state/tables/master.h"
#include "wire/structures/master_cards.h"

namespace game {
namespace {

constexpr auto kSheetTitle = "BGM_Title_CueSheet";
// The values index CueSource_ and volume_, so their order must match kWho in Init and the fixed
// indices 0, 1 and 2 in the volume getters.
enum Source { Music, Effects, Voice };

}  // namespace

CueSoundManager& CueSoundManager::Instance() {
  static Ref<CueSoundManager> instance;
  if (!instance) {
    Object& object = Object::Make("CueSoundManagerObj");
    object.KeepAcrossScenes();
    instance = object.Add<CueSoundManager>();
  }
  return *instance;
}

void CueSoundManager::Init() {
  if (Initialized_) return;
  Initialized_ = true;
  Object& sources = Object::Make("Cue_SoundObject");
  sources.KeepAcrossScenes();
  constexpr Voices kWho[] = {Voices::Music, Voices::Effects, Voices::Speech};
  for (size_t i = 0; i < CueSource_.size(); ++i) {
    CuePlayer& source = sources.Add<CuePlayer>();
    source.SetVoices(kWho[i]);
    CueSource_[i] = source;
  }
  const AudioManager& options = AudioManager::Inst();
  // The options count in percent: 80 becomes 0.8. The players must exist by now, since the setters
  // pass the volume on only to a player that is there.
  SetBGM_Volume(static_cast<float>(options.BgmVolume()) / 100);
  SetSE_Volume(static_cast<float>(options.SeVolume()) / 100);
  SetVoice_Volume(static_cast<float>(options.VoiceVolume()) / 100);
}

// --- music ---

void CueSoundManager::PlayBGM(E_BGM id) {
  // Drops a change that still waits for its beat, even if this call then does nothing; otherwise
  // the older request would replace this piece a moment later.
  next_bgm_.Stop();
  if (!CueSource_[Music] || id == curBgmId_ || id == E_BGM::None) return;
  const std::string cueSheet = GetCueSheetName(id);
  if (!CueSheets::Inst().Has(cueSheet)) return;
  PlayBGM(cueSheet, std::string(ToFileName(id)), true);
  // Set only once the piece has been started. If the sheet was missing, the old id stays and a
  // later call can try again.
  curBgmId_ = id;
}

void CueSoundManager::PlayBGMOnBeat(E_BGM id) {
  next_bgm_.Stop();
  next_bgm_ = Start(WaitForBeat(id));
}

Routine CueSoundManager::WaitForBeat(E_BGM id) {
  constexpr double kBeat = 0.4;  // seconds
  // Counts whole beats since the piece began: 1.3 s gives 3 and 1.7 s gives 4, so a wait begun at
  // 1.3 s ends at 1.6 s. Music that isn't playing ends the wait too.
  const auto beats = [this] { return static_cast<int64_t>(bgm_.Position() / kBeat); };
  co_await Until([this, beats, now = beats()] { return beats() != now || !bgm_.IsPlaying(); });
  PlayBGM(id);
}

void CueSoundManager::PlayBGM(const std::string& cueSheet, const std::string& cue, bool isLoop) {
  if (!CueSource_[Music]) return;
  CueSource_[Music]->Stop();
  CueSource_[Music]->SetSheet(cueSheet);
  CueSource_[Music]->SetLoop(isLoop);
  bgm_ = CueSource_[Music]->Start(cue);
}

void CueSoundManager::PlayBGMInAppTitle(bool isLoop) {
  AddAcbInApp();
  PlayBGM(kSheetTitle, std::string(ToFileName(E_BGM::Title)), isLoop);
  // With None, a later PlayBGM(id) is not mistaken for a repeat, not even for the title piece.
  curBgmId_ = E_BGM::None;
}

void CueSoundManager::Stop() {
  // Must come before the music stops: WaitForBeat takes silence as its signal and would start the
  // waiting piece.
  next_bgm_.Stop();
  bgm_.Stop();
  curBgmId_ = E_BGM::None;
}

void CueSoundManager::Pause() {
  bgm_.SetPaused(true);
}

void CueSoundManager::Resume() {
  bgm_.SetPaused(false);
}

// --- effects ---

void CueSoundManager::PlaySE(const std::string& cueSheet, const std::string& cue, bool isLoop) {
  if (!CueSource_[Effects]) return;
  AddCueSheet(cueSheet);
  CueSource_[Effects]->SetSheet(cueSheet);
  CueSource_[Effects]->SetLoop(isLoop);
  CueSource_[Effects]->Start(cue);
}

void CueSoundManager::StopSE() {
  if (CueSource_[Effects]) CueSource_[Effects]->Stop();
}

// --- voices ---

void CueSoundManager::PlayVO(const std::string& cueSheet, const std::string& cue, bool isStop) {
  if (!CueSource_[Voice]) return;
  if (isStop) StopVO();
  // Reduces a path to the bare sheet name, "Voice/VO_A.cue" to "VO_A", because AddCueSheet adds
  // the folder and the ending itself.
  const std::string name = std::filesystem::path(cueSheet).stem();
  AddCueSheet(name);
  CueSource_[Voice]->SetSheet(name);
  Start(RemoveAfterVoice(name, CueSource_[Voice]->Start(cue)));
}

// Counts the voices on each sheet, so that a sheet goes only with its last voice: of two, the
// first to end leaves 1 and returns, the second leaves 0 and unloads. The name is taken by value
// because the routine outlives the call that started it.
Routine CueSoundManager::RemoveAfterVoice(std::string cueSheet, Playback voice) {
  ++voices_[cueSheet];
  co_await Until([voice] { return !voice.IsPreparing() && !voice.IsPlaying(); });
  if (--voices_[cueSheet] > 0) co_return;
  voices_.erase(cueSheet);
  RemoveSound(cueSheet);
}

void CueSoundManager::StopVO() {
  if (CueSource_[Voice]) CueSource_[Voice]->Stop();
}

void CueSoundManager::PlayCharacterVoice(uint64_t cardId, CharaVoiceAllPattern pattern) {
  // The neighbour has no card: his number is that of his group.
  const auto* card = cardId == 1 ? nullptr : master::Get<wire::Card>(cardId);
  const uint64_t group = cardId == 1 ? 1 : card ? uint64_t{card->_clerk_id} : 0;
  // 0 means that no card was found or that it names no group. The voice before it then goes on, as
  // only PlayVO would stop it.
  if (group == 0) return;
  const auto named = voiceCueSheet_.find(group);
  PlayVO(named == voiceCueSheet_.end() ? CharaVoiceManager::GetSheet(group) : named->second,
         CharaVoiceManager::GetVoiceFileId(group, pattern), true);
}

void CueSoundManager::PlayCharacterVoiceInApp(uint64_t groupId, CharaVoiceAllPattern pattern) {
  // Needed before each line, since RemoveAfterVoice unloads this sheet when the last voice on it
  // has ended.
  AddAcbInApp();
  PlayVO(kSheetInApp, CharaVoiceManager::GetVoiceFileId(groupId, pattern), true);
}

// --- volumes ---

void CueSoundManager::SetBGM_Volume(float volume) {
  volume_[Music] = volume;
  if (CueSource_[Music]) CueSource_[Music]->SetVolume(volume);
}

void CueSoundManager::SetSE_Volume(float volume) {
  volume_[Effects] = volume;
  if (CueSource_[Effects]) CueSource_[Effects]->SetVolume(volume);
}

void CueSoundManager::SetVoice_Volume(float volume) {
  volume_[Voice] = volume;
  if (CueSource_[Voice]) CueSource_[Voice]->SetVolume(volume);
}

// --- sheets ---

void CueSoundManager::AddCueSheet(const std::string& name) {
  CueSheets::Inst().Add(name, CacheFolder() / "cue_sound" / (name + ".cue"));
}

void CueSoundManager::AddAcbInApp() {
  const std::filesystem::path share = base::ContentFolder() / "share";
  CueSheets::Inst().Add(kSheetInApp, share / "InAppVoice/VO_InApp16bit_CueSheet.cue");
  CueSheets::Inst().Add(kSheetTitle, share / "Sound/BGM_Title_CueSheet.cue");
}

void CueSoundManager::RemoveSound(const std::string& name) {
  CueSheets::Inst().Remove(name);
}

// Stops nothing by itself; a scene change stops music, effects and voices before calling it.
void CueSoundManager::RemoveAllSound() {
  CueSheets::Inst().RemoveAll();
}

}  // namespace game
