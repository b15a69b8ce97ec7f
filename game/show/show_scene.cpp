// The scene of --show: a page for each kind of thing that screens consist of. Its layout is scenes/Show.

#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "engine/ui/button.h"
#include "engine/ui/layouts.h"
#include "game/frame/scene_base.h"
#include "state/story/tutorials.h"

namespace game {

class ShowScene : public SceneBase {
 public:
  static void Describe(Description& d) {
    d.Fields<&ShowScene::Page_, &ShowScene::First_>();
    d.Handlers<&ShowScene::OnPage>();
  }

  void OnStart() override {
    state::Tutorials::FreeButtons();  // nobody has played the first tutorial here
    First_->click();
  }

  // Replaces the current page by another layout, and lights the tab that was tapped.
  void OnPage(Template page, Ref<Sprite> tab) {
    while (!Page_->children().empty()) Page_->children().front()->DestroyNow();
    Instantiate(page, Page_.get());
    if (tab_) tab_->SetLit(false);
    tab_ = tab;
    tab_->SetLit(true);
  }

 private:
  Ref<Object> Page_;
  Ref<Button> First_;
  Ref<Sprite> tab_;
};
COMPONENT(ShowScene)

}  // namespace game
