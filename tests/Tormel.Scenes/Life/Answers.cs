using Tormel.Engine;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Screens;
using Tormel.Game.Base.Ui.Settings;
using Tormel.Game.Features.Skins.Paintballs;
using Tormel.Game.Features.Skins.Selection;
using Tormel.Game.Main.Developer;

namespace Tormel.Scenes.Life;

/// <summary>
/// What somebody presses who likes the game: the yellow button, half of the breaks that are offered, whatever skin the purse
/// allows, and now and then anything at all.
/// </summary>
sealed class Answers(Host host, Player player, Random random)
{
    /// <summary>After so many presses the player has seen enough of it.</summary>
    const int Enough = 6;

    /// <summary>Seconds for what a popup brings in last.</summary>
    const double Patience = 2;

    ModalStageView? asked;
    double askedAt;
    int presses;
    bool takesBreak;

    public void Forget() => asked = null;

    /// <param name="goesHome">The player has been elsewhere for long enough.</param>
    public void Give(bool goesHome)
    {
        player.Wait(0.5);
        // Whoever has begun a break stays to its end.
        if (player.IsInBreak)
            return;
        var top = AutoClosePopups.Top;
        if (top != asked)
            (asked, askedAt, presses, takesBreak) = (
                top,
                host.Clock.UnscaledTime,
                0,
                random.Next(2) == 0
            );
        if (top is SkinScreenView)
            BuySkins();
        else if (top is ModalUiScreen && goesHome)
            player.GoOn();
        else if (top is not SettingsScreenView && presses < Enough && Press())
            presses++;
        else if (presses > 0 || !takesBreak || host.Clock.UnscaledTime - askedAt > Patience)
            player.GoOn();
    }

    bool Press()
    {
        var wanted = player.FindButtons(button =>
            Player.OffersBreak(button) ? takesBreak : button.IsFirstChoice
        );
        if (random.Next(20) == 0)
            wanted = player.FindButtons();
        if (wanted.Count == 0)
            return false;
        var button = wanted.Find(Player.OffersBreak) ?? wanted[random.Next(wanted.Count)];
        var place = button.ScreenRect.Center;
        if (asked is PaintballsScreen)
            // Paint flows while the button is held.
            player.Drag(place, default, seconds: 3);
        else
            player.Tap(place);
        return true;
    }

    /// <summary>Looks through all pages. Coins for a break come first.</summary>
    void BuySkins()
    {
        const int Pages = 4;
        const double BreakSeconds = 4;
        if (takesBreak && player.FindBiggestButton(Player.OffersBreak) is { } coins)
        {
            player.Tap(coins);
            player.Wait(BreakSeconds);
        }
        for (var page = 0; page < Pages; page++)
        {
            for (var i = 0; i < Enough && BuySkin(); i++)
                player.Wait(4);
            player.Drag(new(900, 1000), new(-700, 0), seconds: 0.15);
            player.Wait(0.8);
        }
        player.GoOn();
    }

    bool BuySkin()
    {
        if (
            player.FindBiggestButton(button =>
                button.IsFirstChoice && (takesBreak || !Player.OffersBreak(button))
            )
            is not { } place
        )
            return false;
        player.Tap(place);
        return true;
    }
}
