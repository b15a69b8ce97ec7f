/*
 * Drives the components through the steps of a frame and takes the scene graph apart again. The
 * lists hold Refs, which turn empty once their target is gone, so a step tests an entry before it
 * uses it and tidies the list after its loop. What ends during a frame stays in memory until
 * RunEndOfFrame.
 */
#include "engine/object/world.h"

namespace engine {
namespace {

bool IsGone(const Ref<Component>& component) {
  return !component;
}

}  // namespace

World& TheWorld() {
  static World& world = *new World;  // never destroyed, because objects may outlive static data
  return world;
}

Object* World::Find(std::string_view name) const {
  for (const auto& root : roots_) {
    if (Object* found = root->Find(name)) return found;
  }
  return nullptr;
}

size_t World::ObjectCount() const {
  // The lambda gets itself as an argument because it can't name itself. A root with two childless
  // children gives 1 + 2 = 3.
  const auto count = [](const auto& self, const auto& objects) -> size_t {
    size_t sum = objects.size();
    for (const auto& object : objects) sum += self(self, object->children());
    return sum;
  };
  return count(count, roots_);
}

void World::RunStarts() {
  // OnStart may create further objects; these are started in the same step.
  for (size_t i = 0; i < waiting_.size(); ++i) {
    Component* component = waiting_[i].get();
    if (!component || component->started_ || !component->object().IsActive()) continue;
    // Set before the call, so a second entry for the same component doesn't start it again.
    component->started_ = true;
    component->OnStart();
  }
  // Skipped entries go too: a component whose object is inactive now needs a new entry to start
  // later.
  waiting_.clear();
}

void World::RunFrame(float delta) {
  // Entries added during the loop wait for the next frame. An index stays valid when the vector
  // grows, an iterator might not.
  const size_t count = frames_.size();
  for (size_t i = 0; i < count; ++i) {
    Component* component = frames_[i].get();
    if (component && component->enabled_ && component->started_ && component->object().IsActive()) {
      component->OnFrame(delta);
    }
  }
  std::erase_if(frames_, IsGone);
}

void World::RunRoutines() {
  const size_t count = routines_.size();
  for (size_t i = 0; i < count; ++i) {
    if (Component* component = routines_[i].get()) component->routines_.Step(false);
  }
  std::erase_if(routines_, [](const Ref<Component>& component) {
    if (!component) return true;
    // The flag tells whether the component is still in this list, so both must change together.
    component->is_stepped_ = !component->routines_.IsEmpty();
    return !component->is_stepped_;
  });
}

void World::RunAfterFrame(float delta) {
  const size_t count = after_frames_.size();
  for (size_t i = 0; i < count; ++i) {
    Component* component = after_frames_[i].get();
    if (component && component->enabled_ && component->started_ && component->object().IsActive()) {
      component->OnAfterFrame(delta);
    }
  }
  std::erase_if(after_frames_, IsGone);
}

void World::RunEndOfFrame() {
  const size_t count = routines_.size();
  for (size_t i = 0; i < count; ++i) {
    if (Component* component = routines_[i].get()) component->routines_.Step(true);
  }
  // The size is read anew each time, so objects that are added by a DestroyNow still go in this
  // pass.
  for (size_t i = 0; i < to_destroy_.size(); ++i) {
    if (Object* object = to_destroy_[i].get()) object->DestroyNow();
  }
  to_destroy_.clear();
  ended_components_.clear();
  ended_objects_.clear();
}

void World::EndScene() {
  // Counts on DestroyNow to take the root out of roots_: the next one then moves to index i, so i
  // only grows past kept roots.
  for (size_t i = 0; i < roots_.size();) {
    if (roots_[i]->kept_) {
      ++i;
    } else {
      roots_[i]->DestroyNow();
    }
  }
}

void World::EndAll() {
  while (!roots_.empty()) roots_.back()->DestroyNow();
  RunEndOfFrame();
}

template <typename Call>
void World::TellAll(Call call) {
  // Refs rather than plain pointers, because a call may destroy components that come later in the
  // list.
  std::vector<Ref<Component>> all;
  for (Component* component : FindComponents<Component>()) all.push_back(component);
  for (const Ref<Component>& component : all) {
    if (component && component->object().IsActive()) call(*component);
  }
}

void World::TellPause(bool paused) {
  TellAll([paused](Component& c) { c.OnPause(paused); });
}
void World::TellQuit() {
  TellAll([](Component& c) { c.OnQuit(); });
}
void World::TellLowMemory() {
  TellAll([](Component& c) { c.OnLowMemory(); });
}

}  // namespace engine
