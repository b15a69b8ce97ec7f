#pragma once
// What the server hears when the player taps somebody in the café on show.

#include <cstdint>
#include <functional>

namespace game::CafeModel {

// A clerk, by his master card. Tells whether the friendship has grown, and its new level if it rose, else 0.
// A clerk who was touched a moment ago isn't asked again. In a visited café this takes a help point;
// `didLackHelpPoints` is called if there is none left.
void RequestClerkTouch(uint64_t cardId, std::function<void(bool isUpIntimacy, int intimacyLv)> didEnd,
                       std::function<void()> didLackHelpPoints);

}  // namespace game::CafeModel
