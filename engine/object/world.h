#pragma once
// All living objects, and the steps of a frame that concern them.

#include "engine/object/object.h"

namespace engine {

// The one scene graph of the program. The frame loop calls its steps in their order; the game only searches.
class World {
 public:
  static World& Inst();

  // --- search, inactive objects included, in the order in which the roots were made ---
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
  // Every living object, for leak checks.
  size_t ObjectCount() const;

  // --- one frame, in this order ---
  void RunStarts();            // OnStart of what became active
  void RunFrame(float delta);  // OnFrame
  void RunRoutines();
  void RunAfterFrame(float delta);  // OnAfterFrame
  void RunEndOfFrame();             // after drawing: the waits for it, then the end of destroyed objects

  // Ends all roots but the kept ones, now.
  void EndScene();
  // Ends everything, kept or not; the program's last act and a test's.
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
  std::vector<Ref<Component>> waiting_;  // active, OnStart still to come
  std::vector<Ref<Component>> frames_, after_frames_;
  std::vector<Ref<Component>> routines_;  // components with routines
  std::vector<Ref<Object>> to_destroy_;
  // Ended, but perhaps still on the call stack.
  std::vector<std::unique_ptr<Object>> ended_objects_;
  std::vector<std::unique_ptr<Component>> ended_components_;
};

}  // namespace engine
