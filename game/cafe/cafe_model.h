#pragma once
// What the server hears when the player taps somebody in the café on show.

#include <cstdint>
#include <functional>

namespace game::CafeModel {

// A clerk, by his master card. Tells whether the friendship has grown, and its new level if it rose, else 0.
// A clerk who was touched a moment ago isn't asked again. In a visited café this takes a help point;
// `did_lack_help_points` is called if there is none left.
void RequestClerkTouch(uint64_t card_id,
                       std::function<void(bool is_up_friendship, int friendship_level)> did_end,
                       std::function<void()> did_lack_help_points);

}  // namespace game::CafeModel
