#pragma once
// Music, effects and voices of the whole game. Button taps are in short_sounds.h.

#include <array>
#include <map>
#include <string>
#include <utility>

#include "engine/sound/cue_player.h"
#include "game/sound/character_voices.h"
#include "game/sound/sound_names.h"

namespace wire {
struct Card;
struct Clerk;
}  // namespace wire

namespace game {

using SoundNames::Bgm;
using SoundNames::SeCafe;
using SoundNames::SeCommon;
using SoundNames::SePuzzle;

// Three players: music, effects, voices. A sound that hasn't been downloaded is silent; this is no error.
class CueSounds : public Component {
 public:
  // Takes the volumes from the options. The second call does nothing.
  void Init();
  bool IsInitialized() const { return initialized_; }

  // --- music, one piece at a time, looped ---

  // Does nothing if it is already playing, or if its sheet isn't loaded.
  void PlayBgm(Bgm id);
  // The same, but starts at the next beat of the current piece; for music in the puzzle's tempo. A piece that
  // was left this way later continues at the start of the phrase where it stopped.
  void PlayBgmOnBeat(Bgm id);
  // Any cue, for stories; GetCurrentBgmId stays as it was.
  void PlayBgm(const std::string& cue_sheet, const std::string& cue, bool is_loop);
  // From the sheet that comes with the game, before anything is downloaded.
  void PlayBgmInAppTitle();
  void Stop();
  void Pause();
  void Resume();
  // The last one started by PlayBgm(id); None after Stop.
  Bgm GetCurrentBgmId() const { return cur_bgm_id_; }

  // --- effects, several at a time ---

  //   TheCueSounds().PlaySe(SeCafe::LevelUp);
  // The music is quieter while a jingle plays.
  template <typename Id>
  void PlaySe(Id id, bool is_loop = false) {
    Playback playback = PlaySe(GetCueSheetName(id), std::string(ToFileName(id)), is_loop);
    if (SoundNames::IsJingle(id)) StepBackFor(std::move(playback));
  }
  // Loads the sheet if needed.
  Playback PlaySe(const std::string& cue_sheet, const std::string& cue, bool is_loop);
  void StopSe();

  // --- voices; CharacterVoices chooses the lines of the clerks ---

  // Loads the sheet, and unloads it when the voice has ended. Stops the voice before it.
  void PlayVoice(const std::string& cue_sheet, const std::string& cue);
  void StopVoice();
  // Plays a line of a card's character, and stops the voice before it. Some cards have no voice.
  void PlayCharacterVoice(wire::Id<wire::Card> card_id, VoiceSituation situation);
  // The same from the sheet that comes with the game, which has the voices of few groups.
  void PlayCharacterVoiceInApp(wire::Id<wire::Clerk> group_id, VoiceSituation situation);

  // --- volumes from 0 to 1; they apply at once ---
  void SetBgmVolume(float volume);
  void SetSeVolume(float volume);
  void SetVoiceVolume(float volume);
  float BgmVolume() const { return volume_[0]; }
  float SeVolume() const { return volume_[1]; }
  float VoiceVolume() const { return volume_[2]; }

  // --- sheets, swapped between scenes by SceneSheets ---

  // Loads a downloaded sheet.
  void AddCueSheet(const std::string& name);
  // Loads the two sheets that come with the game: the title's music and the first voices.
  void AddAcbInApp();
  static constexpr auto kSheetInApp = "VO_InApp16bit_CueSheet";
  void RemoveSound(const std::string& name);
  void RemoveAllSound();

  // Set by SoundDownloads from the server's list: whether all music is in one sheet (1) or in several (2 and
  // higher), and the voice sheets by character group.
  int asset_version = 1;
  std::map<wire::Id<wire::Clerk>, std::string> voice_sheets;

  void OnPause(bool paused) override { TheSpeaker().Suspend(paused); }

 private:
  void Play(Bgm id, double from);
  void Play(const std::string& cue_sheet, const std::string& cue, bool is_loop, double from);
  Routine WaitForBeat(Bgm id);
  void StepBackFor(Playback jingle);
  Routine StepBack(Playback jingle);
  Routine RemoveAfterVoice(std::string cue_sheet, Playback voice);

  bool initialized_ = false;
  std::array<Ref<CuePlayer>, 3> cue_source_;
  std::array<float, 3> volume_{};
  Playback bgm_;
  RoutineHandle next_bgm_;             // waits for its beat
  std::map<Bgm, double> left_at_;      // second at which each piece was left
  RoutineHandle stepping_back_;        // lowers and raises the music's volume
  float presence_ = 1;                 // the current share of the music's volume
  std::map<std::string, int> voices_;  // playing voices by sheet, which is unloaded with the last one
  Bgm cur_bgm_id_ = Bgm::None;
};

// Created by the first call; outlives all scenes. Silent until Init.
CueSounds& TheCueSounds();

}  // namespace game
