using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Input;
using Tormel.Engine.Interface;
using Tormel.Engine.Storage;
using Tormel.Entities;
using Tormel.Game;
using Tormel.Game.App;
using Tormel.Game.App.LoadingScreen;
using Tormel.Game.Blocks.Roles;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Levels.Flow;
using Tormel.Game.Modes.Endless;
using Tormel.Game.Modes.Framework;
using Tormel.Game.Modes.Framework.Interface;
using Tormel.Game.Progression.Wallet;
using Tormel.Game.Services.Analytics;
using Tormel.Game.Services.Developer;
using Tormel.Game.Services.Texts;
using Tormel.Game.Services.Tutorials.Overlays;
using Tormel.Game.Skins.Collection;
using Tormel.Game.Ui.Buttons;
using Tormel.Game.Ui.FeatureButtons;
using Tormel.Game.Ui.Modals;
using Tormel.Scenes.Builder;
using Tormel.Scenes.Clumsy;
using Tormel.Scenes.Modes;

namespace Tormel.Scenes.Life;

/// <summary>
/// Plays day after day on one saved game, from its very first minute: mostly level after level, now and then whatever else
/// there is. Takes half of what is offered for a break, misses and taps twice at times, and loses the power now and then.
/// What went wrong is in <see cref="Faults"/>.
/// </summary>
public sealed class PlayerOfDays : IDisposable
{
    /// <summary>Seconds without anything new on the board after which the player tries to get away, and then gives up.</summary>
    const double Restless = 60;
    const double Lost = 400;

    readonly string content;
    readonly double shareOfTrack;
    readonly Random random;
    readonly DateTime firstDay = new(2030, 1, 7, 17, 0, 0, DateTimeKind.Utc);
    readonly Discoveries discoveries = new();
    readonly PaidCoins paid = new();

    /// <summary>Popups of this run.</summary>
    readonly List<string> diary = [];

    MemoryStore store = new();
    TormelGame game = null!;
    Player player = null!;
    BuilderPlayer builder = null!;
    Newcomer newcomer = null!;
    EndlessPlayer endless = null!;
    int wonLevels;
    int coins;

    /// <summary>Second of this run at which the player goes back to the main track.</summary>
    double outingEnds;

    /// <summary>Blocks, popup and level, and since when they are the same.</summary>
    (int, string?, int) state;
    double since;

    /// <summary>When the purse held last what was paid.</summary>
    double exactAt;

    public List<string> Faults { get; } = [];

    Host Host => game.Host;

    static GameContext World => Contexts.sharedInstance.game;

    /// <param name="shareOfTrack">Of the time, for the main track; the rest goes to whatever else is open.</param>
    public PlayerOfDays(int seed, string content, double shareOfTrack)
    {
        random = new(seed);
        this.content = content;
        this.shareOfTrack = shareOfTrack;
        Log.Written += Listen;
    }

    /// <summary>What a day has brought.</summary>
    /// <param name="Earned">Coins since the first day.</param>
    public sealed record Day(
        int Number,
        int Level,
        int Coins,
        int Earned,
        IReadOnlyList<string> New
    )
    {
        public override string ToString() =>
            $"day {Number, 2}: level {Level, 3}, {Coins, 6} coins, {Earned, 6} earned; new: {string.Join(", ", New)}";
    }

    /// <summary>Plays so many minutes of a day, counted from 1.</summary>
    public Day Play(int day, double minutes)
    {
        discoveries.BeginDay();
        var now = firstDay.AddDays(day - 1).AddMinutes(random.Next(240));
        var left = minutes * 60;
        while (left > 0 && Faults.Count == 0)
        {
            // Some come back a while later on the same day, and some because the power went.
            var session = random.Next(4) == 0 ? left * random.NextDouble() : left;
            Begin(now);
            while (Host.Clock.UnscaledTime < session && Faults.Count == 0)
                Act();
            left -= Math.Max(30, Host.Clock.UnscaledTime);
            now = Host.Clock.UtcNow.AddMinutes(random.Next(1, 30));
            End();
        }
        return new(day, wonLevels + 1, coins, paid.Earned, discoveries.Today);
    }

    void Begin(DateTime now)
    {
        game = TormelGame.Start(
            new()
            {
                Store = store,
                ContentFolder = content,
                UtcNow = now,
                OnError = Log.Exception,
            }
        );
        player = new(game);
        builder = new(Host, player);
        newcomer = new(game, player);
        endless = new(game);
        (outingEnds, since, exactAt) = (0, 0, 0);
        diary.Clear();
        paid.Listen();
        if (!player.WaitFor(() => game.IsReady && World.hasCompletedLevels, 20))
            Blame($"The game doesn't start: {game.Failure?.Message}");
        else
            _ = new Progress(Host, Blame);
    }

    void End()
    {
        (wonLevels, coins) = (
            LevelService.CompletedLevels,
            CurrencyService.GetGoldCurrencyBalance()
        );
        var crashes = random.Next(5) == 0;
        var left = crashes ? store.AfterCrash() : store;
        game.Dispose();
        store = left;
        if (crashes)
            coins = store.GetInt(WalletSaves.Coins.Key, 0);
        if (crashes && !paid.ForgetUnsaved(coins))
            Faults.Add($"After a power cut there are {coins} coins, and {paid.Sum} were paid.");
        paid.IsSaved();
    }

    void Act()
    {
        Watch();
        if (random.Next(60) == 0)
            Fumble();
        else if (Host.Clock.UnscaledTime - since > 8 && newcomer.Imitate())
            player.Wait(0.3);
        else if (ModalService.Instance.HasAnyModalUi && !BrisquellService.Instance.IsOpen)
            Answer();
        else if (OverlayTutorialService.HasActiveOverlayTutorial)
        {
            if (!player.CloseNote())
                newcomer.Imitate();
            player.Wait(0.3);
        }
        else if (!LevelService.IsMainTrack || BrisquellService.Instance.IsOpen)
            PlayElsewhere();
        else if (World.isAllFadeInComplete && !World.isLevelComplete)
            PlayOrLookAround();
        else
            player.Wait(0.2);
    }

    void PlayOrLookAround()
    {
        // Between two levels is the time for something else.
        if (
            BlockService.BlockGroup.Count > 0
            && Host.Clock.UnscaledTime > outingEnds + 60
            && random.NextDouble() < (1 - shareOfTrack) / 60
        )
            GoOut();
        else
            TapBlock();
    }

    /// <summary>Opens something at the edge of the screen and presses what looks like the way in.</summary>
    void GoOut()
    {
        var minutes = random.Next(1, 5);
        outingEnds = Host.Clock.UnscaledTime + minutes * 60;
        if (AnyButton() is { } button)
            player.Tap(button);
        player.Wait(0.8);
    }

    void PlayElsewhere()
    {
        // A break or a popup of the builder covers the way home.
        if (Host.Clock.UnscaledTime > outingEnds && !ModalService.Instance.HasAnyModalUi)
        {
            GoHome();
            return;
        }
        if (BrisquellService.Instance.IsOpen)
            builder.Act();
        else if (EndlessService.IsEndlessModeActive(Contexts.sharedInstance))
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
            player.Wait(0.8);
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
            TapBlock();
    }

    void GoHome()
    {
        if (BrisquellService.Instance.IsOpen)
            LoadingScreenService.ShowLoadingScreen(
                Contexts.sharedInstance,
                BrisquellService.Instance.Stop
            );
        else if (!player.Press(Localization.Current[Localization.KeyDockHome], 0.2))
        {
            // Modes have a way out of their own, and ask first.
            player.Strike(Key.Escape);
            player.Wait(0.6);
            if (AutoClosePopups.Top is GameModeQuitWarningPopup)
                player.Press(Localization.Current[Localization.KeyGameModeQuitLeave]);
        }
        player.Wait(1);
    }

    /// <summary>Somebody who looks well taps a free block about every second.</summary>
    void TapBlock()
    {
        if (World.hasPlaceablePowerUpRequest && !player.TapFreeBlock())
            player.TurnPile(random.Next(4));
        var block = BlockService.BlockGroup.FirstOrDefault(BlockService.CanLeave)
            ?? BlockService.BlockGroup.FirstOrDefault(static block =>
                !block.hasMove && BlockService.IsWorthATap(block)
            )
            ?? BlockService.BlockGroup.ElementAtOrDefault(random.Next(200));
        block?.isClickedBlock = true;
        player.Wait(0.75 + random.NextDouble() * 0.5);
    }

    void Answer()
    {
        if (
            random.Next(3) == 0
            && AnyButton(static button => button.Style == UiButtonStyle.Sun) is { } yes
        )
            player.Tap(yes);
        else if (random.Next(6) == 0 && AnyButton() is { } some)
            player.Tap(some);
        else
            player.GoOn();
        player.Wait(0.5);
    }

    void Fumble()
    {
        var point = new Vector2(random.Next(100, 980), random.Next(300, 1700));
        player.Tap(point);
        if (random.Next(2) == 0)
            player.Tap(point);
    }

    Vector2? AnyButton(Predicate<UiButtonBase>? isWanted = null)
    {
        var ready = player.FindButtons(isWanted);
        return ready.Count == 0 ? null : ready[random.Next(ready.Count)].ScreenRect.Center;
    }

    /// <summary>Notes what is met for the first time, and whether anything moves on.</summary>
    void Watch()
    {
        var top = AutoClosePopups.Top?.GetType().Name;
        if (top != null)
            discoveries.Meet(top);
        if (top != null && diary.LastOrDefault() != top)
            diary.Add(top);
        var coinsNow = CurrencyService.GetGoldCurrencyBalance();
        if (coinsNow == paid.Sum)
            exactAt = Host.Clock.UnscaledTime;
        else if (Host.Clock.UnscaledTime - exactAt > 3)
            Blame($"{paid.Sum} coins were paid, and there are {coinsNow}. Last: {paid}");
        if (random.Next(10) == 0)
            discoveries.LookAround();
        var now = (BlockService.BlockGroup.Count, top, LevelService.CompletedLevels);
        if (now != state || BrisquellService.Instance.IsOpen)
            (state, since) = (now, Host.Clock.UnscaledTime);
        var idle = Host.Clock.UnscaledTime - since;
        if (idle > Lost)
            Blame("There is no way on.");
        else if (idle > Restless && random.Next(20) == 0)
            GoHome();
    }

    void Listen(LogLevel level, string line)
    {
        if (level == LogLevel.Error)
            Blame(line);
    }

    void Blame(string fault) =>
        Faults.Add(
            $"{fault}\n  {Situation.Describe(Host)}\n  {DescribeBlocks()}\n  after: {string.Join(", ", diary.TakeLast(12))}"
        );

    static string DescribeBlocks()
    {
        var blocks = BlockService.BlockGroup;
        return $"{blocks.Count} blocks, {blocks.Count(BlockService.CanLeave)} free, "
            + $"{blocks.Count(BlockService.IsWorthATap)} worth a tap, {blocks.Count(static b => b.isClickedBlock)} pressed"
            + (Contexts.sharedInstance.gameState.isPause ? ", in a pause" : "")
            + (World.isHideGameUi ? ", interface hidden" : "")
            + (World.hasPlaceablePowerUpRequest ? ", aiming" : "")
            + (World.isPowerUpBlockInteractionLocked ? ", locked by a tool" : "");
    }

    public void Dispose() => Log.Written -= Listen;
}
