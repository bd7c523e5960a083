using Tormel.Engine.Interface.Pictures;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Popups;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Scenes.Previews;

/// <summary>Shows how a popup is written: it reads from top to bottom as it looks.</summary>
sealed class LevelCompleteSample : Popup
{
    protected override void Build()
    {
        Celebrate();
        ShowCoins();
        Figure("mascot");
        Add(
            Heading(At(0.4f, Celebration("Brilliant!")), At(0.5f, Subtitle("Level 24 complete"))),
            Pop(1, Reward(Coins(45, isGain: true))),
            Row(Progress("Next gift", 3, 5).Growing(), new Picture("chest").Sized(130, 130)),
            At(1.5f, MainButton("Continue", Close))
        );
    }
}
