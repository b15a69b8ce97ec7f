#pragma once
// The sounds that a scene has of its own.

#include <initializer_list>
#include <vector>

#include "game/sound/audio_manager.h"
#include "game/sound/cue_sound_define.h"

namespace game {

// Holds short sounds as long as its scene lives.
class AudioControllerBase : public Component {
 public:
  bool isLoading() const;

 protected:
  void Init(const char* folder, std::initializer_list<const char*> files);
  void PlayOneShot(size_t index) { AudioManager::Inst().Play(sounds_[index]); }

 private:
  std::vector<ShortSound> sounds_;
};

class TitleAudioController : public AudioControllerBase {
 public:
  enum class ESE { SetFurniture };
  void OnCreate() override { Init("Cafe", {"setfurniture.wav"}); }
  void PlaySE(ESE se) { PlayOneShot(static_cast<size_t>(se)); }
};

class CafeAudioController : public AudioControllerBase {
 public:
  enum class ESE { LevelUp, SetFurniture, FloorExtension, UpTension };
  void OnCreate() override;
  void PlaySE(ESE se) { PlayOneShot(static_cast<size_t>(se)); }
};

class GachaAudioController : public AudioControllerBase {
 public:
  enum class ESE { Open };
  void OnCreate() override { Init("Gacha", {"open.wav"}); }
  void PlaySE(ESE se) { PlayOneShot(static_cast<size_t>(se)); }
};

// The puzzle's music and effects come from the cue sheets. It unpacks the effects beforehand, so that the
// first of each is heard at once.
class PuzzleAudioController : public AudioControllerBase {
 public:
  enum class EBGM { PuzzleMain, Fever, StageSelect };
  enum class ESE {
    GetFood,
    LineConnect,
    RareFoodGet,  // silent
    ReadyGo,
    RemoveBom,
    SkillMax,
    SkillStart,
    SkillBubbleChange,
    SlotLoop,
    SlotSubmit,
    TimeUpCount,
    TimeUp,
    ScoreCountup,
    GimmickFire0,
    GimmickFire1,
    GimmickIwa,
    GimmickIwaDelete,
    Gimmick0Delete,
    GimmickButterfly,  // silent
    GimmickNutsFall,
    GimmickNutsDesappear,
    GimmickMashroom,
    ResultRankView,
    ResultScore,  // goes round
    ResultExpEffect,
    ResultFoodAndCharacterView
  };

  bool isLoading() const { return unpacking_.IsRunning(); }

  void PlayBGM(EBGM bgm);
  void PlaySE(ESE se);
  void PlaySE(CueSoundDefine::E_SE_Puzzle id, bool loop);

  void OnStart() override { unpacking_ = Start(Unpack()); }

 private:
  Routine Unpack();

  RoutineHandle unpacking_;
};

}  // namespace game
