using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Features.BattlePass;
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Features.Tutorials.Overlays;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;
using Tormel.Game.Main.Dock;
using Tormel.Scenes.Clumsy;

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
    readonly DateTime firstDay;
    readonly Discoveries discoveries = new();
    readonly PaidCoins paid = new();

    /// <summary>Popups of this run.</summary>
    readonly List<string> diary = [];

    MemoryStore store = new();
    TormelGame game = null!;
    Player player = null!;
    Newcomer newcomer = null!;
    Answers answers = null!;
    Outings outings = null!;
    int wonLevels;
    int coins;
    string season = "";
    int seasonLeft;
    int seasonDays;
    int skinsToBuy;

    /// <summary>When the player last had a look at the skins.</summary>
    double shoppedAt;

    /// <summary>Blocks, popup and level, and since when they are the same.</summary>
    (int, string?, int) state;
    double since;

    /// <summary>When the purse held last what was paid.</summary>
    double exactAt;

    public List<string> Faults { get; } = [];

    /// <summary>Where coins came from and went to since the first day.</summary>
    public IEnumerable<string> Purse => paid.Places;

    /// <summary>Where tokens of seasons came from since the first day.</summary>
    public IEnumerable<string> Tokens => paid.Tokens;

    Host Host => game.Host;

    static GameContext World => Contexts.sharedInstance.game;

    /// <param name="seed">Each begins in another month, and so in another season: 5 in June, with the longest.</param>
    /// <param name="shareOfTrack">Of the time, for the main track; the rest goes to whatever else is open.</param>
    /// <param name="wonLevels">For somebody who has played before.</param>
    /// <param name="firstDay">In place of the seed's own.</param>
    public PlayerOfDays(
        int seed,
        string content,
        double shareOfTrack,
        int wonLevels = 0,
        DateTime? firstDay = null
    )
    {
        this.firstDay = firstDay ?? FindFirstMonday(month: seed % 12 + 1);
        if (wonLevels > 0)
            SavedProgress.SetWon(store, wonLevels);
        random = new(seed);
        this.content = content;
        this.shareOfTrack = shareOfTrack;
        Log.Written += Listen;
    }

    /// <summary>What a day has brought.</summary>
    /// <param name="Earned">Coins since the first day.</param>
    /// <param name="Spent">Coins since the first day.</param>
    /// <param name="Season">The one that is on, "" between two.</param>
    /// <param name="SeasonLeft">Levels of it that are still to be reached.</param>
    /// <param name="SeasonDays">Days until it ends.</param>
    /// <param name="SkinsToBuy">Those for coins that the player doesn't have yet.</param>
    public sealed record Day(
        int Number,
        int Level,
        int Earned,
        int Spent,
        string Season,
        int SeasonLeft,
        int SeasonDays,
        int SkinsToBuy,
        IReadOnlyList<string> New
    )
    {
        public override string ToString() =>
            $"day {Number, 2}: level {Level, 3}, {Earned, 6} coins earned, {Spent, 6} spent, {SkinsToBuy} skins to buy, "
            + $"{(Season == "" ? "no season" : $"{SeasonLeft} levels of {Season} left")}; new: {string.Join(", ", New)}";
    }

    /// <summary>Plays so many minutes of a day, counted from 1.</summary>
    /// <param name="levels">Who wins so many before that closes the game as soon as the next one is there.</param>
    public Day Play(int day, double minutes, int levels = int.MaxValue)
    {
        var enough = levels == int.MaxValue ? levels : wonLevels + levels;
        discoveries.BeginDay();
        var now = firstDay.AddDays(day - 1).AddMinutes(random.Next(240));
        var left = minutes * 60;
        while (left > 0 && wonLevels < enough && Faults.Count == 0)
        {
            // Some come back a while later on the same day, and some because the power went.
            var session = random.Next(4) == 0 ? left * random.NextDouble() : left;
            Begin(now);
            while (Host.Clock.UnscaledTime < session && !HasWon(enough) && Faults.Count == 0)
                Act();
            left -= Math.Max(30, Host.Clock.UnscaledTime);
            now = Host.Clock.UtcNow.AddMinutes(random.Next(1, 30));
            End();
        }
        return new(
            day,
            wonLevels + 1,
            paid.Earned,
            paid.Spent,
            season,
            seasonLeft,
            seasonDays,
            skinsToBuy,
            discoveries.Today
        );
    }

    static bool HasWon(int levels) =>
        LevelService.CompletedLevels >= levels
        && World is { isAllFadeInComplete: true, isLevelComplete: false }
        && !ModalService.Instance.HasAnyModalUi;

    static DateTime FindFirstMonday(int month)
    {
        var day = new DateTime(2030, month, 1, 17, 0, 0, DateTimeKind.Utc);
        return day.AddDays((8 - (int)day.DayOfWeek) % 7);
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
        newcomer = new(game, player);
        answers = new(Host, player, random);
        outings = new(game, player, random) { Owed = outings?.Owed ?? 0 };
        (shoppedAt, since, exactAt) = (0, 0, 0);
        diary.Clear();
        paid.Listen();
        if (!player.WaitFor(() => game.IsReady && World.hasCompletedLevels, 20))
            Blame($"The game doesn't start: {game.Failure?.Message}");
        else
        {
            outings.Begin();
            _ = new Progress(Host, Blame);
        }
    }

    void End()
    {
        (wonLevels, coins) = (
            LevelService.CompletedLevels,
            CurrencyService.GetGoldCurrencyBalance()
        );
        var pass = BattlePassService.Current;
        season = pass?.battlePassId.Value ?? "";
        seasonLeft = pass?.battlePassConfig.Value.Levels.Count - pass?.battlePassLevel.Value ?? 0;
        seasonDays = (int)((pass?.battlePassCountdown.Value ?? 0) / TimeSpan.SecondsPerDay);
        skinsToBuy = SkinService.GetLockedSkins(SkinUnlockType.Money).Length;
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
        outings.Count(1 - shareOfTrack);
        if (!ModalService.Instance.HasAnyModalUi)
            answers.Forget();
        if (random.Next(60) == 0)
            Fumble();
        else if (Host.Clock.UnscaledTime - since > 8 && newcomer.Imitate())
            player.Wait(0.3);
        else if (ModalService.Instance.HasAnyModalUi && !BrisquellService.Instance.IsOpen)
            answers.Give(goesHome: outings.Owed < 0);
        else if (OverlayTutorialService.HasActiveOverlayTutorial)
        {
            if (!player.CloseNote())
                newcomer.Imitate();
            player.Wait(0.3);
        }
        else if (!LevelService.IsMainTrack || BrisquellService.Instance.IsOpen)
            outings.Play();
        else if (World is not { isAllFadeInComplete: true, isLevelComplete: false })
            player.Wait(0.2);
        else if (!TryShop() && !outings.TryGoOut())
            BlockFinder.Tap(player, random);
    }

    /// <summary>Goes where the dock says that there is a skin to have.</summary>
    bool TryShop()
    {
        var skins = DockButtons.Get(ButtonType.Skins);
        if (
            Host.Clock.UnscaledTime < shoppedAt + 120
            || !skins.IsUnlocked
            || !skins.HasNews()
            || !player.Press(Localization.Current[skins.Name], 0.2)
        )
            return false;
        shoppedAt = Host.Clock.UnscaledTime;
        player.Wait(0.8);
        return true;
    }

    void Fumble()
    {
        var point = new Vector2(random.Next(100, 980), random.Next(300, 1700));
        var isSlow = random.Next(3) == 0;
        player.Drag(point, default, isSlow ? 0.8 : 0);
        if (random.Next(2) == 0)
            player.Tap(point);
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
            outings.GoHome();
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
