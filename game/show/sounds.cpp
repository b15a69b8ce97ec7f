// Music, effects and voices.

#include "base/content.h"
#include "engine/figure/figure.h"
#include "engine/object/description.h"
#include "engine/sound/cue_sheets.h"
#include "engine/ui/slider.h"
#include "game/sound/chara_voice_manager.h"
#include "game/sound/cue_sound_manager.h"

namespace game {

class ShowSounds : public Component {
 public:
  static void Describe(Description& d) {
    d.Fields<&ShowSounds::Speaker_, &ShowSounds::Volumes_>();
    d.Handlers<&ShowSounds::OnMusic, &ShowSounds::OnSilence>();
    d.Handler("OnCafe", &ShowSounds::OnEffect<E_SE_Cafe>);
    d.Handler("OnPuzzle", &ShowSounds::OnEffect<E_SE_Puzzle>);
    d.Handlers<&ShowSounds::OnVoice, &ShowSounds::OnMusicVolume, &ShowSounds::OnEffectVolume,
               &ShowSounds::OnVoiceVolume>();
  }

  // The game downloads all sheets but the title's; here they come straight from what was built.
  void OnLayout() override {
    Sound().Init();
    Sound().AssetVersion = 2;  // which puts each scene's music into a sheet of its own
    Sound().AddAcbInApp();
    for (const std::string& sheet :
         {GetCueSheetName(E_BGM::Cafe), GetCueSheetName(E_BGM::Puzzle), GetCueSheetName(E_BGM::Adventure),
          GetCueSheetName(E_SE_Cafe::LevelUp), GetCueSheetName(E_SE_Puzzle::TimeUp)}) {
      AddSheet(sheet);
    }
    const float volumes[] = {Sound().BGM_Volume(), Sound().SE_Volume(), Sound().Voice_Volume()};
    for (size_t i = 0; i < Volumes_.size(); ++i) Volumes_[i]->SetValue(volumes[i]);
  }
  void OnDisable() override {
    OnSilence();
    Sound().StopSE();
  }

  void OnMusic(E_BGM id) {
    Sound().Stop();
    Sound().PlayBGM(id);
  }
  void OnSilence() { Sound().Stop(); }
  template <typename Id>
  void OnEffect(Id id) {
    Sound().PlaySE(id);
  }
  void OnVoice(CharaVoiceAllPattern words, std::string motion) {
    constexpr uint64_t kFirst = 100;  // of the staff
    const std::string sheet = CharaVoiceManager::GetSheet(kFirst);
    AddSheet(sheet);  // each voice takes it along when it ends
    Sound().PlayVO(sheet, CharaVoiceManager::GetVoiceFileId(kFirst, words), true);
    Speaker_->Play(motion, 1);
  }

  void OnMusicVolume(float volume) { Sound().SetBGM_Volume(volume); }
  void OnEffectVolume(float volume) { Sound().SetSE_Volume(volume); }
  void OnVoiceVolume(float volume) { Sound().SetVoice_Volume(volume); }

 private:
  static CueSoundManager& Sound() { return CueSoundManager::Instance(); }
  static void AddSheet(const std::string& name) {
    CueSheets::Inst().Add(name, base::ContentFolder() / "served/cue_sound/data" / (name + ".cue"));
  }

  Ref<Figure> Speaker_;
  std::vector<Ref<Slider>> Volumes_;  // music, effects, voice
};
COMPONENT(ShowSounds)

}  // namespace game
