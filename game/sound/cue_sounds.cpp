/*
 * Plays music, effects and voices through three cue players, which are missing until Init has run;
 * play calls return early until then. Music also remembers where a piece was left on a beat, so
 * that it can go on from there, and gets quieter under a jingle. All music ends up in the private
 * Play that takes a sheet and a starting second. Effects and voices load their own sheets, and a
 * voice's sheet is unloaded after the last voice counted on it.
 */
#include "game/sound/cue_sounds.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <filesystem>

#include "base/content.h"
#include "engine/files/places.h"
#include "engine/object/clock.h"
#include "engine/object/object.h"
#include "game/sound/short_sounds.h"
#include "state/tables/master.h"
#include "wire/structures/master_cards.h"

namespace game {
namespace {

constexpr auto kSheetTitle = "BGM_Title_CueSheet";
// Indexes cue_source_ and volume_; kWho in Init and the volume getters rely on the same order.
enum Source { Music, Effects, Voice };

}  // namespace

CueSounds& TheCueSounds() {
  static Ref<CueSounds> instance;
  if (!instance) {
    Object& object = Object::Make("CueSounds");
    object.KeepAcrossScenes();
    instance = object.Add<CueSounds>();
  }
  return *instance;
}

void CueSounds::Init() {
  if (initialized_) return;
  initialized_ = true;
  Object& sources = Object::Make("Cue_SoundObject");
  sources.KeepAcrossScenes();
  constexpr Voices kWho[] = {Voices::Music, Voices::Effects, Voices::Speech};
  for (size_t i = 0; i < cue_source_.size(); ++i) {
    CuePlayer& source = sources.Add<CuePlayer>();
    source.SetVoices(kWho[i]);
    cue_source_[i] = source;
  }
  cue_source_[Voice]->SetVariety(0.03);  // the same line sounds a little different each time
  const ShortSounds& options = TheShortSounds();
  // Percent becomes a share, 50 giving 0.5. This replaces whatever volume was set before Init.
  SetBgmVolume(static_cast<float>(options.BgmVolume()) / 100);
  SetSeVolume(static_cast<float>(options.SeVolume()) / 100);
  SetVoiceVolume(static_cast<float>(options.VoiceVolume()) / 100);
}

// --- music ---

void CueSounds::PlayBgm(Bgm id) {
  next_bgm_.Stop();
  // An outright change forgets where pieces were left, so the next change on a beat starts its
  // piece from 0. This holds even if Play then finds that the piece is already on.
  left_at_.clear();
  Play(id, 0);
}

void CueSounds::Play(Bgm id, double from) {
  if (!cue_source_[Music] || id == cur_bgm_id_ || id == Bgm::None) return;
  const std::string cue_sheet = GetCueSheetName(id);
  if (!TheCueSheets().Has(cue_sheet)) return;
  Play(cue_sheet, std::string(ToFileName(id)), true, from);
  cur_bgm_id_ = id;
}

void CueSounds::PlayBgmOnBeat(Bgm id) {
  // At most one change waits at a time; the latest request wins.
  next_bgm_.Stop();
  next_bgm_ = Start(WaitForBeat(id));
}

Routine CueSounds::WaitForBeat(Bgm id) {
  constexpr double kBeat = 0.4;  // seconds
  const auto beats = [this] { return static_cast<int64_t>(bgm_.Position() / kBeat); };
  // The beat number is taken once, when the wait begins. Begun at 1.3 s (beat 3), the wait ends at
  // 1.6 s (beat 4), or at once if no music plays.
  co_await Until([this, beats, now = beats()] { return beats() != now || !bgm_.IsPlaying(); });
  if (id == cur_bgm_id_) co_return;
  // Must be read before Play, which replaces bgm_ with the new piece.
  left_at_[cur_bgm_id_] = bgm_.Position();
  const double phrase = id == Bgm::PuzzleFever ? 8 : 1.6;  // seconds: five bars in a fever, else one
  // Goes to the nearest start of a phrase, earlier or later: a normal piece left at 10 s resumes
  // at 9.6 s (6.25 phrases, rounded to 6), a fever left at 21 s at 24 s (2.625, rounded to 3). A
  // piece with no saved position gets 0 from the map and starts at the beginning.
  Play(id, std::round(left_at_[id] / phrase) * phrase);
}

void CueSounds::PlayBgm(const std::string& cue_sheet, const std::string& cue, bool is_loop) {
  Play(cue_sheet, cue, is_loop, 0);
}

void CueSounds::Play(const std::string& cue_sheet, const std::string& cue, bool is_loop, double from) {
  if (!cue_source_[Music]) return;
  cue_source_[Music]->Stop();
  cue_source_[Music]->SetSheet(cue_sheet);
  cue_source_[Music]->SetLoop(is_loop);
  bgm_ = cue_source_[Music]->Start(cue, from);
}

void CueSounds::PlayBgmInAppTitle() {
  AddAcbInApp();
  PlayBgm(kSheetTitle, std::string(ToFileName(Bgm::Title)), true);
  // The string overload leaves the id alone. None makes sure that the next PlayBgm(id) isn't
  // skipped as a repeat.
  cur_bgm_id_ = Bgm::None;
}

void CueSounds::Stop() {
  // Cancelled first, because WaitForBeat would take the silence as its cue and start the waiting
  // piece. The places in left_at_ are kept.
  next_bgm_.Stop();
  bgm_.Stop();
  cur_bgm_id_ = Bgm::None;
}

void CueSounds::Pause() {
  bgm_.SetPaused(true);
}

void CueSounds::Resume() {
  bgm_.SetPaused(false);
}

// --- effects ---

Playback CueSounds::PlaySe(const std::string& cue_sheet, const std::string& cue, bool is_loop) {
  if (!cue_source_[Effects]) return {};
  AddCueSheet(cue_sheet);
  cue_source_[Effects]->SetSheet(cue_sheet);
  cue_source_[Effects]->SetLoop(is_loop);
  return cue_source_[Effects]->Start(cue);
}

// A new jingle takes over from the one before. presence_ keeps its value, so the music moves on
// from its present level without a jump.
void CueSounds::StepBackFor(Playback jingle) {
  stepping_back_.Stop();
  stepping_back_ = Start(StepBack(std::move(jingle)));
}

// Moves presence_ a little each frame, down to 0.32 while the jingle sounds and back to 1
// afterwards. A frame of 0.02 s takes off 0.136, so the way down lasts 5 frames; the way up adds
// 0.017 a frame and lasts 40. The loop tests at its end because presence_ is normally 1 at the
// start, and the clamp makes it reach exactly 1 to finish.
Routine CueSounds::StepBack(Playback jingle) {
  constexpr float kBehind = 0.32f;           // 10 dB less
  constexpr float kBack = 0.1f, kUp = 0.8f;  // seconds from one to the other
  do {
    const bool sounds = jingle.IsPreparing() || jingle.IsPlaying();
    const float way = (1 - kBehind) * TheClock().UnscaledDelta();
    presence_ = std::clamp(presence_ + (sounds ? -way / kBack : way / kUp), kBehind, 1.f);
    // Hands the unchanged volume back in, only to have it multiplied by the new presence_. A
    // volume set by the player during a jingle is therefore respected.
    SetBgmVolume(volume_[Music]);
    co_await NextFrame();
  } while (presence_ < 1);
}

void CueSounds::StopSe() {
  if (cue_source_[Effects]) cue_source_[Effects]->Stop();
}

// --- voices ---

void CueSounds::PlayVoice(const std::string& cue_sheet, const std::string& cue) {
  if (!cue_source_[Voice]) return;
  StopVoice();
  // Leaves the bare name, "VO_A" from "Voice/VO_A.cue", as AddCueSheet puts the folder and ".cue"
  // around it.
  const std::string name = std::filesystem::path(cue_sheet).stem();
  AddCueSheet(name);
  cue_source_[Voice]->SetSheet(name);
  Start(RemoveAfterVoice(name, cue_source_[Voice]->Start(cue)));
}

Routine CueSounds::RemoveAfterVoice(std::string cue_sheet, Playback voice) {
  ++voices_[cue_sheet];
  // A voice that is still preparing isn't playing yet; without the first test its sheet could be
  // unloaded before it is heard.
  co_await Until([voice] { return !voice.IsPreparing() && !voice.IsPlaying(); });
  if (--voices_[cue_sheet] > 0) co_return;
  voices_.erase(cue_sheet);
  RemoveSound(cue_sheet);
}

void CueSounds::StopVoice() {
  if (cue_source_[Voice]) cue_source_[Voice]->Stop();
}

void CueSounds::PlayCharacterVoice(wire::Id<wire::Card> card_id, VoiceSituation situation) {
  // The neighbour has no card: 1 is the id of his group.
  const auto* card = card_id == 1 ? nullptr : state::master::Find<wire::Card>(card_id);
  // A card that isn't found gives group 0, which plays nothing and leaves the current voice alone.
  const wire::Id<wire::Clerk> group = card_id == 1 ? 1 : card ? card->_clerk_id : 0;
  if (group == 0) return;
  const auto named = voice_sheets.find(group);
  PlayVoice(named == voice_sheets.end() ? CharacterVoices::GetSheet(group) : named->second,
            CharacterVoices::GetVoiceFileId(group, situation));
}

void CueSounds::PlayCharacterVoiceInApp(wire::Id<wire::Clerk> group_id, VoiceSituation situation) {
  // Asked for every time, because the sheet is unloaded once its last voice has ended.
  AddAcbInApp();
  PlayVoice(kSheetInApp, CharacterVoices::GetVoiceFileId(group_id, situation));
}

// --- volumes ---

void CueSounds::SetBgmVolume(float volume) {
  volume_[Music] = volume;
  // volume_ keeps the full value for BgmVolume(), while the player gets the lowered one: 0.5 under
  // a jingle is heard as 0.16.
  if (cue_source_[Music]) cue_source_[Music]->SetVolume(volume * presence_);
}

void CueSounds::SetSeVolume(float volume) {
  volume_[Effects] = volume;
  if (cue_source_[Effects]) cue_source_[Effects]->SetVolume(volume);
}

void CueSounds::SetVoiceVolume(float volume) {
  volume_[Voice] = volume;
  if (cue_source_[Voice]) cue_source_[Voice]->SetVolume(volume);
}

// --- sheets ---

void CueSounds::AddCueSheet(const std::string& name) {
  TheCueSheets().Add(name, CacheFolder() / "cue_sound" / (name + ".cue"));
}

void CueSounds::AddAcbInApp() {
  const std::filesystem::path share = base::ContentFolder() / "share";
  TheCueSheets().Add(kSheetInApp, share / "InAppVoice/VO_InApp16bit_CueSheet.cue");
  TheCueSheets().Add(kSheetTitle, share / "Sound/BGM_Title_CueSheet.cue");
}

void CueSounds::RemoveSound(const std::string& name) {
  TheCueSheets().Remove(name);
}

void CueSounds::RemoveAllSound() {
  TheCueSheets().RemoveAll();
}

}  // namespace game
