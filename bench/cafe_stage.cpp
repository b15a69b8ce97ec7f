/*
 * Sets up a server, an app and a full café in one process, and steps the app by hand until what
 * was asked for is there. The constructor leaves the list of downloads ready, and Show can then be
 * called repeatedly. A new map is made by each call, so a caller who wants just one ends the scene
 * in between.
 */
#include "bench/cafe_stage.h"

#include <cstdlib>

#include "engine/draw/atlas.h"
#include "engine/draw/renderer.h"
#include "engine/object/world.h"
#include "engine/ui/layouts.h"
#include "game/names.h"
#include "state/reply/server.h"
#include "tests/state/full_cafe.h"

namespace bench {

using namespace game;

CafeStage::CafeStage() {
  setenv("XDG_CACHE_HOME", (base::ContentFolder() / "../bench").c_str(), 1);
  server_ = std::make_unique<server::Server>(server::Settings{});
  app_ = std::make_unique<App>(App::Options{.unlimited = true});
  AddPictures(base::ContentFolder() / "share/pictures");
  state::ReadTable<wire::Furniture>("Furniture");
  state::ReadTable<wire::Dish>("Dish");
  state::FillCafe();
  // Has to outlive the scene, because a measurement may end it between two calls of Show.
  Object::Make("_GlobalData").KeepAcrossScenes();
  // The address must be known before FindChanges asks for the lists.
  state::Server::SetDownloadsUrl(server_->Url());
  const auto lists = TheAssetBundles().FindChanges(Extent::WholeGame);
  while (!lists.IsThere()) app_->Step();
}

CafeMap& CafeStage::Show() {
  auto& map = *InstantiateAs<CafeMap>("cafe_map/CafeMap");
  const RoutineHandle showing = map.Start(map.Show());
  // Steps at least once, then goes on until the map's routine has ended, no bundle is loading and
  // the renderer reports a complete picture. One of these alone could come true too early.
  do {
    app_->Step();
  } while (showing.IsRunning() || TheAssetBundles().IsLoading() || !TheRenderer().IsComplete());
  return map;
}

}  // namespace bench
