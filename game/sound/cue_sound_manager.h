#pragma once
// Music, effects and voices of the whole game. Button taps are in audio_manager.h.

#include <array>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/sound/cue_player.h"
#include "game/sound/chara_voice_manager.h"
#include "game/sound/cue_sound_define.h"
#include "state/names.h"

namespace game {

using CueSoundDefine::E_BGM;
using CueSoundDefine::E_SE_Cafe;
using CueSoundDefine::E_SE_Common;
using CueSoundDefine::E_SE_Puzzle;

// Three players: music, effects, voices. A sound that hasn't been downloaded is silence, never an error.
class CueSoundManager : public Component {
 public:
  // Made at the first call; outlives all scenes. Silent until Init.
  static CueSoundManager& Instance();
  // Takes the volumes from the options. The second call does nothing.
  void Init();
  bool IsInitialized() const { return Initialized_; }

  // --- music, one piece at a time, going round ---

  // Nothing happens if it plays already, or if its sheet is not loaded.
  void PlayBGM(E_BGM id);
  // The same at the next beat of what plays, for pieces of the puzzle's tempo.
  void PlayBGMOnBeat(E_BGM id);
  // Any cue, for stories; GetCurrentBgmID stays as it was.
  void PlayBGM(const std::string& cueSheet, const std::string& cue, bool isLoop);
  // From the sheet that comes with the game, before anything is downloaded.
  void PlayBGMInAppTitle(bool isLoop);
  void Stop();
  void Pause();
  void Resume();
  // What PlayBGM(id) started last; None after Stop.
  E_BGM GetCurrentBgmID() const { return curBgmId_; }

  // --- effects, which sound together ---

  //   CueSoundManager::Instance().PlaySE(E_SE_Cafe::LevelUp);
  template <typename Id>
  void PlaySE(Id id, bool isLoop = false) {
    PlaySE(GetCueSheetName(id), std::string(ToFileName(id)), isLoop);
  }
  // Loads the sheet if need be.
  void PlaySE(const std::string& cueSheet, const std::string& cue, bool isLoop);
  void StopSE();

  // --- voices; CharaVoiceManager knows what the staff say when ---

  // Loads the sheet, and unloads it when the voice has ended. `isStop` ends the voice before it.
  void PlayVO(const std::string& cueSheet, const std::string& cue, bool isStop);
  void StopVO();
  // What a card's character says, ending the voice before it; nothing for a card without a voice.
  void PlayCharacterVoice(uint64_t cardId, CharaVoiceAllPattern pattern);
  // The same from the sheet that comes with the game, which has the voices of few groups.
  void PlayCharacterVoiceInApp(uint64_t groupId, CharaVoiceAllPattern pattern);

  // --- volumes from 0 to 1; heard at once ---
  void SetBGM_Volume(float volume);
  void SetSE_Volume(float volume);
  void SetVoice_Volume(float volume);
  float BGM_Volume() const { return volume_[0]; }
  float SE_Volume() const { return volume_[1]; }
  float Voice_Volume() const { return volume_[2]; }

  // --- sheets, swapped between scenes by SceneSoundLoadManager ---

  // From what has been downloaded.
  void AddCueSheet(const std::string& name);
  // The two that come with the game: the title's music and the first voices.
  void AddAcbInApp();
  static constexpr auto kSheetInApp = "VO_InApp16bit_CueSheet";
  void RemoveSound(const std::string& name);
  void RemoveAllSound();

  // --- downloads at the start of the game, in this order ---

  struct SoundFile {
    std::string name;  // of the cue sheet
    std::string hash;  // what the server says of it
    int64_t size = 0;  // bytes
  };
  // Fetches the list of sheets and finds what is missing or has changed; nothing if the player has given up.
  // Until the first tutorial has been played the list is a shorter one.
  void HashFileDownload(bool tutorial, std::function<void(std::optional<std::vector<SoundFile>>)> didEnd);
  // Fetches those. `didProgress` hears how many are done and how much of the next one, `didEnd` whether all
  // have come.
  void CueFileDownload(std::vector<SoundFile> files, std::function<void(size_t, float)> didProgress,
                       std::function<void(bool)> didEnd);
  // Forgets everything that was downloaded.
  static void CacheClear();

  // How the server keeps the music: 1 all in one sheet, from 2 on in several.
  int AssetVersion = 1;

  void OnPause(bool paused) override { Speaker::Inst().Suspend(paused); }

 private:
  Routine WaitForBeat(E_BGM id);
  Routine RemoveAfterVoice(std::string cueSheet, Playback voice);
  void CompareHashes(const std::string& list,
                     std::function<void(std::optional<std::vector<SoundFile>>)> didEnd);

  bool Initialized_ = false;
  std::array<Ref<CuePlayer>, 3> CueSource_;
  std::array<float, 3> volume_{};
  Playback bgm_;
  RoutineHandle next_bgm_;                         // waits for its beat
  std::map<std::string, int> voices_;              // by their sheets, which go with the last of them
  std::map<uint64_t, std::string> voiceCueSheet_;  // by character group, as the server names them
  E_BGM curBgmId_ = E_BGM::None;
};

}  // namespace game
