// Buttons, bars, fields: the parts of windows.

#include <algorithm>
#include <string>
#include <vector>

#include "engine/draw/label.h"
#include "engine/draw/particles.h"
#include "engine/object/description.h"
#include "engine/ui/slider.h"
#include "game/uikit/rarity_stars.h"

namespace game {

class PartsShow : public Component {
 public:
  static void Describe(Description& d) {
    d.Fields<&PartsShow::Bars_, &PartsShow::Count_, &PartsShow::Check_, &PartsShow::Stars_,
             &PartsShow::Party_>();
    d.Handlers<&PartsShow::OnFill, &PartsShow::OnMore, &PartsShow::OnCount, &PartsShow::OnCheck,
               &PartsShow::OnStars, &PartsShow::OnParty>();
  }

  // Goes through the same handler as the buttons, so the stars start out in a state that a button
  // can also set.
  void OnLayout() override { OnStars(3); }

  void OnFill(float value) {
    for (const Ref<Progress>& bar : Bars_) bar->SetValue(value);
  }
  // Reckons from the first bar and sets them all, so there must be at least one. `more` may be
  // negative; 0.95 + 0.1 stops at 1.
  void OnMore(float more) { OnFill(std::clamp(Bars_.front()->value() + more, 0.f, 1.f)); }
  void OnCount(int more) {
    // Stays within two digits: 98 + 5 gives 99, and 1 - 5 gives 0.
    count_ = std::clamp(count_ + more, 0, 99);
    Count_->SetText(std::to_string(count_));
  }
  void OnCheck() { Check_->SetActive(!Check_->IsActiveItself()); }
  void OnStars(int count) {
    Stars_->ClearRarity();
    Stars_->SetRarity(count);
  }
  void OnParty() {
    for (const Ref<Particles>& particles : Party_) particles->Emit(40);
  }

 private:
  std::vector<Ref<Progress>> Bars_;
  Ref<Label> Count_;
  Ref<Object> Check_;
  Ref<RarityStars> Stars_;
  std::vector<Ref<Particles>> Party_;
  // The label is written only in OnCount(), so the text in the layout has to match this number at
  // the start.
  int count_ = 3;
};
COMPONENT(PartsShow)

}  // namespace game
