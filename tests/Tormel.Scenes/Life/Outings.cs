using Tormel.Engine;
using Tormel.Engine.Input;
using Tormel.Game.Base.LoadingScreen;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Screens;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Modes.Endless;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Modes.Framework.Interface;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;
using Tormel.Game.Main.Dock;
using Tormel.Scenes.Builder;
using Tormel.Scenes.Modes;

namespace Tormel.Scenes.Life;

/// <summary>Whatever there is besides the main track, for the share of the time that the player likes.</summary>
sealed class Outings(TormelGame game, Player player, Random random)
{
    /// <summary>Seconds until somebody who found nothing to do looks elsewhere.</summary>
    const double Pause = 15;

    readonly BuilderPlayer builder = new(game.Host, player);
    readonly EndlessPlayer endless = new(game);
    double countedAt;
    double lookedAt;
    double wish = 60;
    bool isBetween;

    /// <summary>Seconds that the player would like to spend elsewhere by now.</summary>
    public double Owed { get; set; }

    static GameContext World => Contexts.sharedInstance.game;

    static bool IsOut =>
        !LevelService.IsMainTrack
        || BrisquellService.Instance.IsOpen
        || AutoClosePopups.Top is ModalUiScreen;

    /// <summary>To be called once the game is there.</summary>
    public void Begin() => LevelService.AttemptOver += _ => isBetween = true;

    /// <param name="share">Of the time, for other things than the main track.</param>
    public void Count(double share)
    {
        var now = game.Host.Clock.UnscaledTime;
        var passed = now - countedAt;
        countedAt = now;
        if (DockButtons.Get(ButtonType.Challenges).IsUnlocked)
            Owed = Math.Min(Owed + passed * (IsOut ? share - 1 : share), 600);
    }

    /// <summary>Opens something when it is time to; false when it isn't.</summary>
    public bool TryGoOut()
    {
        if (Owed < wish || game.Host.Clock.UnscaledTime < lookedAt + Pause)
            return false;
        lookedAt = game.Host.Clock.UnscaledTime;
        wish = random.Next(60, 240);
        var places = Enum.GetValues<Place>()
            .Where(static place => MainScreen.ButtonOf(place) != null)
            .ToArray();
        switch (random.Next(places.Length + 2) - 2)
        {
            case -2:
                Press(ButtonType.Challenges);
                break;
            case -1:
                Press(ButtonType.Endless);
                break;
            case var place:
                player.Tap(MainScreen.ButtonOf(places[place])!.ScreenRect.Center);
                break;
        }
        player.Wait(0.8);
        return true;
    }

    public void Play()
    {
        var isEndless = EndlessService.IsEndlessModeActive(Contexts.sharedInstance);
        // Whoever has begun something likes to end it. A break or a popup of the builder covers the way home.
        if (
            (
                Owed < 0 && (isBetween || isEndless || BrisquellService.Instance.IsOpen)
                || Owed < -120
            ) && !ModalService.Instance.HasAnyModalUi
        )
        {
            GoHome();
            return;
        }
        isBetween = false;
        if (BrisquellService.Instance.IsOpen)
            builder.Act();
        else if (isEndless)
        {
            endless.Act();
            player.Step(1);
        }
        else if (
            ModePlayer.All.FirstOrDefault(static mode =>
                GameModeManagementService.IsActive(mode.ModeId)
            ) is
            { } mode
        )
        {
            if (
                World is { isLevelComplete: false, isLevelFailed: false, isAllFadeInComplete: true }
            )
                mode.PlayWell();
            // The right letter or colour has to be found; in a race nobody looks for long.
            player.Wait(mode is RacePlayer ? 0.8 : 1.5);
        }
        else if (World.hasNextMemoryStep)
        {
            var next = World
                .GetGroup(GameMatcher.MemoryStep)
                .FirstOrDefault(static block =>
                    block.memoryStep.Value == World.nextMemoryStep.Value
                );
            next?.isClickedBlock = true;
            player.Wait(0.8);
        }
        else
            BlockFinder.Tap(player, random);
    }

    public void GoHome()
    {
        if (BrisquellService.Instance.IsOpen)
            LoadingScreenService.ShowLoadingScreen(
                Contexts.sharedInstance,
                BrisquellService.Instance.Stop
            );
        else if (!player.Press(Localization.Current[Localization.KeyDockHome], 0.2))
        {
            // Modes have a way out of their own, and ask first. In a challenge the key leads to the cross.
            player.Strike(Key.Escape);
            if (ChallengesService.IsPlaying)
                player.Strike(Key.Enter);
            player.Wait(0.6);
            if (AutoClosePopups.Top is GameModeQuitWarningPopup)
                player.Press(Localization.Current[Localization.KeyGameModeQuitLeave]);
        }
        player.Wait(1);
    }

    void Press(ButtonType type)
    {
        if (DockButtons.Get(type) is { IsUnlocked: true } button)
            player.Press(Localization.Current[button.Name], 0.2);
    }
}
