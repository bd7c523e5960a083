/*
 * Drives a running game with weighted random deeds and collects what goes wrong. Play alternates a
 * burst of deeds with FindWayOn, which must let a block go and then compares censuses for growth.
 * Begin starts a game and hangs the watchers on its host; QuitAndComeBack disposes it and begins
 * again on the same store, so progress has to survive. Logged errors, watchers and the checks here
 * all end in Blame, and the first fault stops Play. The random, the store and the diary outlive
 * each game, while the quiet censuses belong to one start.
 */
using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Pointing;
using Tormel.Engine.Storage;
using Tormel.Game.Base.App;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Features.Modes.Framework.Interface;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;

namespace Tormel.Scenes.Clumsy;

/// <summary>
/// Plays the whole game badly: presses whatever is there, taps twice, drags from blocks to buttons, resizes, pauses and
/// quits at the wrong moment. The same seed does the same things. What went wrong is in <see cref="Faults"/>.
/// </summary>
public sealed partial class ClumsyPlayer : IDisposable
{
    /// <summary>
    /// Censuses in each of the two groups that are compared, so growth is first judged at the tenth
    /// quiet moment.
    /// </summary>
    const int Moments = 5;

    readonly string content;
    readonly Random random;
    /// <summary>
    /// Handed to every game started here, which is how saved progress passes from one start to the
    /// next.
    /// </summary>
    readonly MemoryStore store = new();
    readonly (int Weight, Action Do)[] habits;
    readonly List<Element> elements = [];
    readonly HashSet<string> pressed = [];
    readonly Queue<string> diary = new();
    readonly List<Census> quiet = [];
    TormelGame game = null!;
    Player player = null!;
    static readonly DateTime begin = new(2030, 1, 1, 12, 0, 0, DateTimeKind.Utc);
    /// <summary>
    /// The time at which the next game starts; QuitAndComeBack moves it on from the clock of the
    /// game it ends.
    /// </summary>
    DateTime now = begin;

    public List<string> Faults { get; } = [];

    /// <summary>Of the calendar, since the first start.</summary>
    public int Days => (Host.Clock.UtcNow - begin).Days;

    /// <summary>Seconds of play, over all starts.</summary>
    public double Played { get; private set; }

    /// <summary>What came of it.</summary>
    public override string ToString() =>
        $"{Played:0} s, {Days} days, {LevelService.CompletedLevels} levels, {pressed.Count} different buttons"
        + string.Concat(Faults.Select(static fault => "\n" + fault));

    Host Host => game.Host;

    static GameContext World => Contexts.sharedInstance.game;

    /// <param name="levels">So many are won already: later ones open more to do wrong.</param>
    public ClumsyPlayer(int seed, string content, int levels = 0)
    {
        SavedProgress.SetWon(store, levels);
        this.content = content;
        random = new Random(seed);
        habits =
        [
            (30, TapFreeBlock),
            (10, TapAnywhere),
            (8, TapTwice),
            (25, PressAnyButton),
            (8, PressTwoAtOnce),
            (10, PressEscape),
            (6, DragAbout),
            (4, DragToButton),
            (4, TurnWheel),
            (3, PressKeys),
            (2, Resize),
            (2, Minimise),
            (1, ChangeLanguage),
            (1, ChangeTheme),
            (1, QuitAndComeBack),
        ];
        // Subscribed before the first start, so that errors logged while starting count as faults
        // too.
        Log.Written += Listen;
        Begin();
    }

    /// <summary>Plays on until so many seconds are over or something went wrong.</summary>
    public void Play(double seconds)
    {
        for (var end = Played + seconds; Played < end && Faults.Count == 0; )
        {
            for (var i = random.Next(10, 40); i > 0 && Faults.Count == 0; i--)
                DoSomething();
            FindWayOn();
        }
    }

    void DoSomething()
    {
        // Takes weights off the dice until it falls below zero. The weights add up to 115, so the
        // dice is 0 to 114: with 45 it goes to 15, then 5, then -3, and TapTwice is done.
        var dice = random.Next(habits.Sum(static habit => habit.Weight));
        foreach (var (weight, act) in habits)
            if ((dice -= weight) < 0)
            {
                // Noted before the deed, so that a fault during it has the deed in its diary.
                Note($"{act.Method.Name} at {Host.Clock.UnscaledTime:0.00}");
                act();
                break;
            }
        if (random.Next(3) == 0)
            player.Wait(random.NextDouble() * 1.5);
        if (CorvaneService.Instance.StartsOver)
            QuitAndComeBack();
    }

    void Begin()
    {
        Start();
        // The watchers subscribe to this game's host, so each start needs new ones, and they begin
        // only once the game is ready.
        if (player.WaitFor(() => game.IsReady && World.hasCompletedLevels, 20))
        {
            _ = new Unrest(Host, Blame);
            _ = new Progress(Host, Blame);
            _ = new Intruders(Host, Blame);
        }
        else
            Blame($"The game doesn't start: {game.Failure?.Message}");
    }

    void Start()
    {
        quiet.Clear();
        game = TormelGame.Start(
            new()
            {
                Store = store,
                ContentFolder = content,
                UtcNow = now,
                OnError = Log.Exception,
            }
        );
        player = new Player(game);
        // Adds to the total of all starts, since Played is not reset with the game.
        Host.Updated += () => Played += Host.StepSeconds;
    }

    void Listen(LogLevel level, string line)
    {
        if (level == LogLevel.Error)
            Blame(line);
    }

    void Blame(string fault) =>
        Faults.Add($"{fault}\n  {Situation.Describe(Host)}\n  after: {string.Join(", ", diary)}");

    void Note(string deed)
    {
        // Keeps the latest 15 entries, which Blame prints as the way to the fault.
        diary.Enqueue(deed);
        if (diary.Count > 15)
            diary.Dequeue();
    }

    /// <summary>Now with sense: there must be a way back to a pile in which a block can be let go.</summary>
    void FindWayOn()
    {
        if (Faults.Count > 0)
            return;
        Note("FindWayOn");
        // Undoes any odd size that the Resize deed left behind.
        Host.Screen.Resize(1280, 800);
        for (var tries = 0; tries < 60; tries++)
        {
            // LetBlockGo comes last because it acts: it taps only when the blocks are there and no
            // modal covers them.
            if (World.isAllFadeInComplete && !ModalService.Instance.HasAnyModalUi && LetBlockGo())
            {
                CheckGrowth();
                return;
            }
            // Who can't solve a mode's level leaves it.
            if (AutoClosePopups.Top is GameModeQuitWarningPopup)
                player.Press(Localization.Current[Localization.KeyGameModeQuitLeave], 0.5);
            // Most buttons of the builder lead further into it.
            else if (tries % 3 == 0 || (BrisquellService.Instance.IsOpen && tries % 3 == 1))
                PressEscape();
            else
                PressAnyButton();
            player.Wait(0.7);
        }
        Blame("There is no way on.");
    }

    /// <summary>Compares quiet moments, some at a time: in one of them something is always on its way.</summary>
    void CheckGrowth()
    {
        // The first five censuses of this start stay the baseline. With twelve taken, numbers 1 to
        // 5 are compared with 8 to 12, by the least of each count.
        quiet.Add(Census.Take(Host));
        if (quiet.Count < 2 * Moments)
            return;
        var before = Census.Least(quiet.Take(Moments));
        var growth = Census.Least(quiet.TakeLast(Moments)).GrowthSince(before);
        if (growth.Length > 0)
            Blame($"More and more: {growth}.");
    }

    bool LetBlockGo()
    {
        // Success is a smaller number of blocks or a requested level end within the time. A tap
        // that turned into a drag usually gives neither, and FindWayOn tries again.
        var before = BlocksLeft();
        TapFreeBlock();
        return player.WaitFor(() => BlocksLeft() < before || World.isLevelCompleteRequested, 1);
    }

    static int BlocksLeft() =>
        World
            .GetGroup(GameMatcher.BlockType)
            .Count(static block => block is { isMovedOut: false, isDestroyed: false });

    void QuitAndComeBack()
    {
        // Read before the game is disposed. When the game starts over, losing progress is
        // expected, and zeros keep both comparisons below from complaining.
        var (level, coins) = CorvaneService.Instance.StartsOver
            ? (0, 0)
            : (LevelService.CompletedLevels, CurrencyService.GetGoldCurrencyBalance());
        now = Host.Clock.UtcNow.AddMinutes(random.Next(0, 3000));
        game.Dispose();
        // With a chance of one in three, repeatedly, a game is started and ended within a moment,
        // without watchers and without waiting until it is ready.
        while (random.Next(3) == 0)
        {
            Start();
            player.Wait(random.NextDouble());
            game.Dispose();
        }
        Begin();
        // After a failed start there is nothing sound to compare, and the fault is already noted.
        if (Faults.Count > 0)
            return;
        if (LevelService.CompletedLevels < level)
            Blame(
                $"Level {level + 1} was reached, and now it is {LevelService.CompletedLevels + 1}."
            );
        else if (CurrencyService.GetGoldCurrencyBalance() < coins)
            Blame($"There were {coins} coins.");
    }

    /// <summary>Rather one that was never pressed.</summary>
    Element? AnyButton()
    {
        elements.Clear();
        foreach (var root in Host.Interface.Roots)
            root.CollectInChildren(elements);
        // Keeps what takes focus and is also what the pointer would find at its centre, so covered
        // buttons are left out.
        var ready = elements.FindAll(element =>
            element is IFocusable { TakesFocus: true }
            && element.Holds(Host.Interface.Find(element.ScreenRect.Center))
        );
        if (ready.Count == 0)
            return null;
        var fresh = ready.FindAll(element => !pressed.Contains(Path(element)));
        // Two times in three the choice is among buttons never picked, if there are some;
        // otherwise among all that are ready.
        var choice = fresh.Count > 0 && random.Next(3) > 0 ? fresh : ready;
        var button = choice[random.Next(choice.Count)];
        // Counts as pressed once chosen, even if the caller only drags to it.
        pressed.Add(Path(button));
        Note(Path(button));
        return button;
    }

    static string Path(Element button)
    {
        var texts = new List<Engine.Interface.Texts.Label>();
        button.CollectInChildren(texts);
        var view = button.Parent;
        // Climbs to the view just below the top, so the path reads as view, button name and first
        // label. A changed label makes the same button count as new.
        while (view?.Parent is { Parent: not null } above && above is not InterfaceRoot)
            view = above;
        return $"{view?.Name}/{button.Name} {texts.FirstOrDefault()?.Text}".Trim();
    }

    public void Dispose()
    {
        // Unsubscribes first: the static event would otherwise keep this player alive, and errors
        // from the closing game would still be added.
        Log.Written -= Listen;
        game.Dispose();
    }
}
