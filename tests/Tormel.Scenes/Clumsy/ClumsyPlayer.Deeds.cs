/*
 * Carries out the single deeds that the habits table picks by weight, through the player's taps
 * and keys or directly on the host. Points, buttons and amounts come from the one seeded random,
 * so an added or removed draw changes all that follows for a seed. The deeds judge nothing
 * themselves; FindWayOn reuses some of them to get back to the pile.
 */
using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Input;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Themes;

namespace Tormel.Scenes.Clumsy;

/// <summary>All that somebody can do who does anything.</summary>
public sealed partial class ClumsyPlayer
{
    void TapFreeBlock()
    {
        if (!World.isAllFadeInComplete || World.isLevelComplete)
            return;
        // Drags from beside the column when no block could be tapped, which may bring another one
        // into reach.
        if (!player.TapFreeBlock())
            player.Drag(new(-200, 900), new(random.Next(-500, 500), random.Next(-300, 300)));
    }

    void TapAnywhere() => player.Tap(AnyPoint());

    void TapTwice()
    {
        var point = AnyPoint();
        player.Tap(point);
        player.Tap(point);
    }

    void PressAnyButton()
    {
        if (AnyButton() is { } button)
            player.Tap(button.ScreenRect.Center);
    }

    /// <summary>Two buttons within two steps, or one twice: the second press comes while the first one's popup opens.</summary>
    void PressTwoAtOnce()
    {
        // Both are chosen before the first tap. A null or a button that died from an earlier tap
        // fails the pattern and is skipped.
        var (one, other) = (AnyButton(), AnyButton());
        foreach (var button in new[] { one, other, one })
            if (button is { IsAlive: true })
                player.Tap(button.ScreenRect.Center);
    }

    void PressEscape() => player.Strike(Key.Escape);

    void PressKeys() =>
        player.Strike(Key.Tab, Key.Tab, Key.Enter, Key.Down, Key.Space, Key.Left, Key.Enter);

    void DragAbout() => player.Drag(AnyPoint(), AnyPoint() - AnyPoint(), random.NextDouble());

    void DragToButton()
    {
        if (AnyButton() is not { } button)
            return;
        var from = AnyPoint();
        // The way is the centre minus the start, so the drag ends on the button.
        player.Drag(from, button.ScreenRect.Center - from, 0.1);
    }

    void TurnWheel()
    {
        Host.Pointer.Move(AnyPoint());
        Host.Pointer.Turn(random.Next(-5, 6));
        game.Step();
    }

    void Resize()
    {
        for (var i = random.Next(1, 6); i > 0; i--)
        {
            Host.Screen.Resize(random.Next(200, 2600), random.Next(200, 1600));
            game.Step();
        }
    }

    void Minimise()
    {
        game.Pause();
        game.Step();
        // The clock jumps while the game is paused, by up to 2999 minutes, just under 50 hours.
        Host.Clock.SetUtcNow(Host.Clock.UtcNow.AddMinutes(random.Next(0, 3000)));
        game.Resume();
    }

    void ChangeLanguage()
    {
        var languages = LanguageUtil.GetImplementedLanguages();
        LocalizationService.Instance.Language = languages[random.Next(languages.Count)];
    }

    void ChangeTheme() =>
        ThemesService.Instance.Use(random.Next(2) == 0 ? "DarkSkin" : ThemesService.DefaultThemeId);

    /// <summary>Mostly in the column, sometimes beside it or at its very edge.</summary>
    Vector2 AnyPoint() => new(random.Next(-300, 1380), random.Next(0, 1921));
}
