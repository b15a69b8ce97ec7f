#pragma once
// All existing objects, and their steps in a frame.

#include <memory>
#include <string_view>
#include <vector>

#include "engine/object/object.h"

namespace engine {

// The program's scene graph. The frame loop calls its steps in order; the game only searches it.
class World {
 public:
  // --- search in the order in which the roots were created, including inactive objects ---
  Object* Find(std::string_view name) const;
  template <typename T>
  T* FindComponent() const {
    for (const auto& root : roots_) {
      if (T* found = root->GetBelow<T>()) return found;
    }
    return nullptr;
  }
  template <typename T>
  std::vector<T*> FindComponents() const {
    std::vector<T*> all;
    for (const auto& root : roots_) {
      const std::vector<T*> found = root->GetAllBelow<T>();
      all.insert(all.end(), found.begin(), found.end());
    }
    return all;
  }
  const std::vector<std::unique_ptr<Object>>& roots() const { return roots_; }
  // The number of existing objects, to check for leaks.
  size_t ObjectCount() const;

  // --- one frame, in this order ---
  void RunStarts();            // OnStart of newly active components
  void RunFrame(float delta);  // OnFrame
  void RunRoutines();
  void RunAfterFrame(float delta);  // OnAfterFrame
  void RunEndOfFrame();  // after drawing: resumes routines that wait for it, then frees destroyed objects

  // Immediately destroys all roots except those that are kept.
  void EndScene();
  // Destroys everything, including kept roots. Called at the end of the program and of a test.
  void EndAll();
  void TellPause(bool paused);
  void TellQuit();
  void TellLowMemory();

 private:
  friend class Object;
  friend class Component;

  template <typename Call>
  void TellAll(Call call);

  std::vector<std::unique_ptr<Object>> roots_;
  std::vector<Ref<Component>> waiting_;  // active, OnStart not called yet
  std::vector<Ref<Component>> frames_, after_frames_;
  std::vector<Ref<Component>> routines_;  // components with routines
  std::vector<Ref<Object>> to_destroy_;
  // Destroyed, but possibly still on the call stack.
  std::vector<std::unique_ptr<Object>> ended_objects_;
  std::vector<std::unique_ptr<Component>> ended_components_;
};

World& TheWorld();

}  // namespace engine
