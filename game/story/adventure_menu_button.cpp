#include <vector>

#include "engine/object/component.h"
#include "engine/object/description.h"
#include "game/names.h"

namespace game {

// Opens and closes the small menu in a story's corner.
class AdventureMenuButton : public Component {
 public:
  HANDLER(OnClick) { Open(!is_open_); }
  void OnStart() override { Open(false); }

 private:
  void Open(bool on) {
    is_open_ = on;
    for (const Ref<Object>& target : HideTargets_) target->SetActive(on);
  }

  FIELDS(std::vector<Ref<Object>>, HideTargets_);
  bool is_open_ = false;
};
COMPONENT(AdventureMenuButton)

}  // namespace game
