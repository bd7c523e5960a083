/*
 * Lays out a sample challenge screen from fixed texts and numbers, with buttons and tabs that do
 * nothing. Build adds the coin chip, the tabs and then the cards, with the panel from NextUp
 * between the open and the closed groups.
 */
using Tormel.Engine.Interface.Layouts;
using Tormel.Engine.Interface.Texts;
using Tormel.Engine.Maths;
using Tormel.Game.Levels.Categories;
using Tormel.Game.Ui;
using Tormel.Game.Ui.Bars;
using Tormel.Game.Ui.Buttons;
using Tormel.Game.Ui.Look;
using Tormel.Game.Ui.Panels;
using Tormel.Game.Ui.Screens;
using Tormel.Game.Ui.Texts;
using Tormel.Game.Ui.Views;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Scenes.Previews;

/// <summary>Shows how a full screen is written.</summary>
sealed class ChallengesSample : FullScreen
{
    protected override string Title => "Challenges";
    protected override bool IsOverDock => true;

    protected override void Build()
    {
        // Creates the dock as well, since the screen is declared to lie over it.
        Contexts.game.CreateGameCanvasView("BottomMenuOverlayView");
        Corner(new Chip("coin", 1240, 88));
        Tabs(new(_ => { }, ("moves", "Moves"), ("clock", "Timed"), ("cards", "Memory")));
        // The numbers agree with each other: 4 of 10 done in the second group leaves 6 for the
        // third and 6 + 10 = 16 for the fourth. Pictures count from 0, so 9 belongs to challenge
        // 10.
        Add(
            new GroupCard("Challenges 1 – 10", LevelPicture.Of(9), 10, 10, () => { }),
            new GroupCard("Challenges 11 – 20", LevelPicture.Of(19), 4, 10, () => { }),
            NextUp(),
            new ClosedCard("Challenges 21 – 30", "Finish 6 more to open"),
            new ClosedCard("Challenges 31 – 40", "Finish 16 more to open")
        );
    }

    /// <summary>
    /// Four done after the first ten make 15 the next challenge, whose picture has index 14.
    /// </summary>
    static HeroPanel NextUp()
    {
        var price = Coins(250, size: 44);
        var unlock = Button(
            () => { },
            UiButtonStyle.Sun,
            Text("Unlock", new(52, FontWeight.Black, Tones.Ink)),
            price
        );
        return new(
            new Eyebrow("Next up"),
            Text("Challenge 15", UiLabelStyle.HeroTitle),
            Text("Clear it in 32 moves", UiLabelStyle.Copy),
            unlock.Sized(480, 124)
        )
        {
            Picture = LevelPicture.Of(14),
        };
    }
}
