#pragma once
// A word from one screen to the next scene, where no list of arguments goes along.

#include <memory>
#include <utility>

namespace game {

class SceneArgumentManager {
 public:
  // Base of what can be handed over.
  struct Arg {
    virtual ~Arg() = default;
  };

  static SceneArgumentManager& Inst() {
    static SceneArgumentManager instance;
    return instance;
  }

  // Replaces an earlier one.
  void Attach(std::unique_ptr<Arg> arg) { arg_ = std::move(arg); }
  // What was attached if it is a T, else null. Either way it is gone afterwards.
  template <typename T>
  std::unique_ptr<T> Receive() {
    std::unique_ptr<Arg> arg = std::move(arg_);
    std::unique_ptr<T> wanted(dynamic_cast<T*>(arg.get()));
    if (wanted) static_cast<void>(arg.release());
    return wanted;
  }

 private:
  std::unique_ptr<Arg> arg_;
};

}  // namespace game
