#pragma once
// The sounds of single scenes.

#include <initializer_list>
#include <vector>

#include "game/sound/short_sounds.h"
#include "game/sound/sound_names.h"

namespace game {

// Keeps short sounds loaded while its scene exists.
class SceneSounds : public Component {
 public:
  bool IsLoading() const;

 protected:
  void Init(const char* folder, std::initializer_list<const char*> files);
  void PlayOneShot(size_t index) { TheShortSounds().Play(sounds_[index]); }

 private:
  std::vector<ShortSound> sounds_;
};

class TitleSounds : public SceneSounds {
 public:
  enum class Se { SetFurniture };
  void OnCreate() override { Init("Cafe", {"setfurniture.wav"}); }
  void PlaySe(Se se) { PlayOneShot(static_cast<size_t>(se)); }
};

class CafeSounds : public SceneSounds {
 public:
  enum class Se { LevelUp, SetFurniture, FloorExtension, Uptension };
  void OnCreate() override;
  void PlaySe(Se se) { PlayOneShot(static_cast<size_t>(se)); }
};

class GachaSounds : public SceneSounds {
 public:
  enum class Se { Open };
  void OnCreate() override { Init("Gacha", {"open.wav"}); }
  void PlaySe(Se se) { PlayOneShot(static_cast<size_t>(se)); }
};

// The puzzle's music and effects are in the cue sheets. This decodes the effects in advance, so that each
// plays without delay.
class PuzzleSounds : public SceneSounds {
 public:
  enum class Track { PuzzleMain, Fever, StageSelect };
  enum class Se {
    GetFood,
    LineConnect,
    RareFoodGet,  // silent
    ReadyGo,
    RemoveBomb,
    SkillMax,
    SkillStart,
    SkillBubbleChange,
    SlotLoop,
    SlotSubmit,
    TimeUpCount,
    TimeUp,
    ScoreCountUp,
    GimmickFire0,
    GimmickFire1,
    GimmickStone,
    GimmickStoneDelete,
    Gimmick0Delete,
    GimmickButterfly,  // silent
    GimmickNutsFall,
    GimmickNutsDisappear,
    GimmickMushroom,
    ResultRankView,
    ResultScore,  // loops
    ResultExpEffect,
    ResultFoodAndCharacterView
  };

  bool IsLoading() const { return unpacking_.IsRunning(); }

  void PlayBgm(Track bgm);
  void PlaySe(Se se);
  void PlaySe(SoundNames::SePuzzle id, bool loop);

  void OnStart() override { unpacking_ = Start(Unpack()); }

 private:
  Routine Unpack();

  RoutineHandle unpacking_;
};

}  // namespace game
