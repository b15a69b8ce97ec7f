/*
 * Holds scripts of short commands, one to a line, that tap through the game and take pictures on
 * the way. The long walks are fixed texts, while the parts that repeat one pattern are built by
 * functions that return a new string. Show joins the fixed pages and the puzzle into one script.
 * Order matters throughout: a tap relies on the screen that the lines before it have opened, so a
 * line that is moved or left out can upset those after it.
 */
#pragma once
// The scripts that the game plays by itself if no other one is given. engine/app/rehearsal.h explains how to
// write them.

#include <fmt/format.h>

#include <string>
#include <string_view>

#include "game/names.h"

namespace game::tours {

// From the title into the café. A new player also goes through the first tutorial.
constexpr std::string_view kStart = R"(
wait 2
shot notice
tap 0,0
wait 1
perhaps Button_Agree
wait 1
shot title
tap Button_Start
perhaps Button_Yes
wait 1.5
shot loading
until Cafe past Touch_Stamp
wait 4
shot news
perhaps Button_Close
wait 3
shot cafe

only TouchPanel              # the first steps: a letter and a name
tap Field past Item(Clone) TouchPanel
type ことり
shot name
tap Button_Enter
tap Button_Yes

until TargetMark(Clone) past TouchPanel TapSheet(Clone)
tap Button_Parts             # a face
wait 1
tap ButtonSave past TapSheet(Clone)
shot face
tap Button_Yes
wait 2

until YesNoWindow(Clone) past TouchPanel
tap Button_Yes               # a chair
wait 1
tap Button_Edit
wait 1
tap Tab_All
wait 1
tap Button_Next
tap Button_Next
wait 1
until TargetMark(Clone) past TouchPanel
wait 0.5
touch 0 began Item1
touch 0 moved PlaceMark(Clone)
touch 0 moved PlaceMark(Clone)
wait 0.3
shot chair
touch 0 ended PlaceMark(Clone)
wait 1
until TargetMark(Clone) past TouchPanel
tap Button_Save
wait 1
tap Button_Yes
wait 1
tap Button_Yes
wait 1

until TargetMark(Clone) past TouchPanel
tap Button_Shop              # a friend
wait 2
tap Button_Play past TouchPanel
tap Button_Yes
wait 2
tap 0,-100
wait 4
shot friend
tap Button_Close past Button_No GachaReveal(Clone)
wait 1
until TargetMark(Clone) past TouchPanel
tap Button_Cafe
wait 3

until YesNoWindow(Clone) past TouchPanel
tap Button_Yes               # a loaf of bread
wait 1.5
tap Furniture_000004
wait 1
tap Button_Cook
wait 1
until TargetMark(Clone) past TouchPanel
wait 0.5
tap Furniture_000004
wait 1
tap OnTheFire
wait 1
tap Button_Yes
wait 2
until TargetMark(Clone) past TouchPanel
wait 0.5
tap Furniture_000004
wait 1
shot bread
tap Button_Tray
wait 1
tap Button_Ok
wait 1
tap Button_Yes

tap Button_Next past TouchPanel               # what there is to do
wait 1
tap Button_Next past Item(Clone) TouchPanel   # a day in the café
wait 1
tap Button_Yes
until Touch_Stamp
until Cafe past Touch_Stamp
wait 3
perhaps Button_Close
wait 3
shot own-cafe
)";

// The first bubbles of --story.
inline std::string Story() {
  // Stands in front of the loop, so the wait for the first message happens once and not for each
  // picture.
  std::string script = "until Message\n";
  // The string_view leaves out the zero at the end of the literal, which a loop over the bare
  // array would take as a tenth bubble. Each character goes straight into the name, which gives
  // story-1 to story-9.
  for (const char bubble : std::string_view("123456789"))
    script += fmt::format("wait 2\nshot story-{}\nperhaps TouchPanel\n", bubble);
  return script;
}

// Through the pages of --show.
constexpr std::string_view kPages = R"(
wait 4
tap Button_Party
wait 0.5
shot parts
tap Tab_People
wait 2.6
shot people
tap Tab_Food
wait 1.6
shot food
tap Tab_Lists
wait 0.5
touch 0 began 100,-2
touch 0 moved 40,-2
touch 0 moved -100,-2
touch 0 ended -100,-2
wait 1
shot lists
tap Tab_Motions
wait 0.4
shot motions
tap Tab_Sounds
tap Button_Music
wait 0.5
tap Button_Effects
tap Button_Voice
wait 0.6
shot sounds
tap Tab_Windows
wait 0.5
shot windows
tap Button_Question
wait 0.5
shot question
tap Button_Yes
tap Button_OnceOnly
wait 0.5
shot question-with-box
tap Button_No
tap Button_Hearts
wait 0.5
shot hearts
tap Button_No
tap Button_Story
wait 0.5
shot story
tap Button_Skip
tap Button_Menu
wait 0.5
shot menu
tap Button_Cake
wait 0.5
shot dish
tap Button_Back
tap Button_Close
tap Button_Slide
wait 0.3
shot wipe
wait 1
tap Tab_Gacha
wait 0.5
shot gacha
tap Button_Rare
until Dome_Tap
wait 1
shot dome
tap 0,-100
wait 2.6
shot goddess
wait 2
shot white
wait 1
shot ball
wait 0.8
shot burst
wait 1.5
shot prize
tap Skip
wait 1
)";

// Three pictures of each skill and each gimmick of the puzzle: at its beginning, in the middle, and after it.
inline std::string Puzzle() {
  // The tab is opened once; the blocks that follow all rely on it.
  std::string script = "tap Tab_Puzzle\n";
  const auto add = [&](std::string_view button, float begins, float middle, float after) {
    // The three times count from the moment Now appears, but waits add up, so the second and third
    // are written as differences. Times of 0.7, 2.1 and 5 become waits of about 0.7, 1.4 and 2.9.
    // They must therefore be given in rising order. The button's name also names the pictures, as
    // in Card_100_1 to Card_100_3.
    script += fmt::format(
        "tap {0}\nwait 0.2\nuntil Now\n"
        "wait {1}\nshot {0}_1\nwait {2}\nshot {0}_2\nwait {3}\nshot {0}_3\n",
        button, begins, middle - begins, after - middle);
  };
  // Thirteen cards with three pictures each make 39. The numbers become part of the button names,
  // so each needs a button of that name on the tab.
  for (const int card : {100, 200, 300, 400, 500, 600, 700, 800, 900, 1000, 1100, 1200, 1800})
    add(fmt::format("Card_{}", card), 0.7f, 2.1f, 5);
  // These run longer than the cards: the waits are 0.5, 4.5 and 6, so the last picture comes 11
  // seconds in.
  for (const auto* trouble : {"Fire", "Stones", "Whirlwind", "FoodBomb", "Rain", "Mushroom"})
    add(fmt::format("Stage_{}", trouble), 0.5f, 5, 11);
  return script;
}

// Through everything in --show.
inline std::string Show() {
  // The copy into a std::string is needed to append to the view. The pages end with a line break,
  // so the first command of the puzzle gets a line of its own.
  return std::string(kPages) + Puzzle();
}

}  // namespace game::tours
