#pragma once
// Easing curves: map time from 0 to 1 to progress. Outside this range they continue, except Linear and
// Spring, which are clamped.

#include <string_view>

namespace engine {

using Ease = float (*)(float share);

namespace ease {

float Linear(float v);
float Spring(float v);
float QuadIn(float v);
float QuadOut(float v);
float QuadInOut(float v);
float CubicIn(float v);
float CubicOut(float v);
float CubicInOut(float v);
float QuartIn(float v);
float QuartOut(float v);
float QuartInOut(float v);
float QuintIn(float v);
float QuintOut(float v);
float QuintInOut(float v);
float SineIn(float v);
float SineOut(float v);
float SineInOut(float v);
float ExpoIn(float v);
float ExpoOut(float v);
float ExpoInOut(float v);
float CircIn(float v);
float CircOut(float v);
float CircInOut(float v);
float BounceIn(float v);
float BounceOut(float v);
float BounceInOut(float v);
float BackIn(float v);
float BackOut(float v);
float BackInOut(float v);
float ElasticIn(float v);
float ElasticOut(float v);
float ElasticInOut(float v);

}  // namespace ease

// Finds a curve by its name in layouts: "linear", "sine-in", "back-in-out" …; null if it is unknown.
Ease FindEase(std::string_view name);

}  // namespace engine
