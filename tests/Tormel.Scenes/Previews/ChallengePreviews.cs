/*
 * Builds pictures and short sequences of challenges in two ways. Entries with a level play the
 * real game: Complete marks challenges as done, then Choose goes through the dock to the list, or
 * Play starts a challenge directly, and helpers such as Remember go on from there. Entries that
 * take a Host run no game: Stage fills a context with thirty made-up challenges, and a popup or
 * screen is opened over it. Challenge levels are counted from 0, and category 0 holds those
 * limited by moves.
 */
using Tormel.Engine;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Features.Challenges.Choosing;
using Tormel.Game.Features.Challenges.Ending;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Challenges.Offers;
using Tormel.Game.Features.Challenges.Playing;
using Tormel.Game.Main.Dock;

namespace Tormel.Scenes.Previews;

/// <summary>Challenges from the list to the popup at their end.</summary>
static class ChallengePreviews
{
    /// <summary>
    /// The game level at which the played entries start. The exception is the first preview, which
    /// starts at 14 with no challenge completed.
    /// </summary>
    const int Level = 60;

    [Shown]
    public static IEnumerable<Preview> List =>
        [
            new("challenges/first", 14, static player => Choose(player, 0)),
            new("challenges/groups", Level, static player => Choose(player, 14)),
            new("challenges/group", Level, OpenGroup),
            new("challenges/timed", Level, static player => Choose(player, 8, 101)),
            new("challenges/memory closed", Level, static player => Choose(player, 8, 102)),
            new("challenges/moves", Level, static player => Play(player, 11, 0)),
            new("challenges/few moves", Level, static player => RunShort(player, 11)),
            new("challenges/time", Level, static player =>
                Play(player, 9, ChallengeCategory.Timed)
            ),
            new("challenges/numbers", Level, static player =>
                Play(player, 6, ChallengeCategory.Memory)
            ),
            new("challenges/remembered", Level, static player => Remember(player, 2), 0.4),
            new("challenges/wrong block", Level, static player => Remember(player, 1, 3), 0.7),
            new("challenges/list", static host => Stage(host, 0).Open<ChallengesScreen>()),
            new("challenges/won", static host => Win(host, hasMultiplier: true), 5),
            new("challenges/won again", static host => Win(host, hasMultiplier: false), 5),
            new("challenges/lost", static host => Stage(host, 0).Open<ChallengeFailPopup>(), 6),
            new(
                "challenges/lost in time",
                static host => Stage(host, ChallengeCategory.Timed).Open<ChallengeFailPopup>(),
                6
            ),
            new("challenges/lost for good", LoseForGood, 6),
            new("challenges/day lost", LoseDay, 6),
            new("challenges/offer", Offer),
        ];

    /// <summary>
    /// In the two entries with a last tap its number decides the outcome: after 1, 2 and 3 a tap on
    /// 4 carries the sequence on, while after 1 alone it comes where 2 was due.
    /// </summary>
    [Shown]
    public static IReadOnlyList<Moment> Moments { get; } =
    [
        new("challenges/begins", Level, BeginFromList, Frames: 18, Interval: 0.08),
        new("challenges/numbers come", Level, BeginMemory, Frames: 18, Interval: 0.15),
        new("challenges/remembering", Level, static player => Remember(player, 3), 18, 0.15),
        new(
            "challenges/last of a sequence",
            Level,
            static player => Remember(player, 3, 4),
            18,
            0.1
        ),
        new("challenges/forgotten", Level, static player => Remember(player, 1, 4), 18, 0.1),
    ];

    /// <summary>
    /// Read from the shared contexts at each use, so it follows whichever game is running at that
    /// moment.
    /// </summary>
    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>
    /// The challenge must already exist: a missing one comes back as null and fails at the caller's
    /// first access.
    /// </summary>
    static GameEntity Get(int level, int category = 0) =>
        Game.GetEntityWithChallengeLevel(level, category)!;

    /// <summary>
    /// Marks challenges 0 to completed - 1 as won and their rewards as claimed. The scores run
    /// through 1, 3, 5, 2, 4 and start over, so neighbours differ: challenge 2 gets 2 * 7 % 5 + 1 =
    /// 5.
    /// </summary>
    static void Complete(Player player, int completed)
    {
        player.WaitForQuietLevel();
        CurrencyService.AddGoldCurrency(1240);
        for (var i = 0; i < completed; i++)
        {
            Get(i).ReplaceChallengeScore(i * 7 % 5 + 1);
            Get(i).isChallengeRewardClaimed = true;
            Get(i).ReplaceChallengeState(ChallengeState.Completed);
        }
        player.Wait(0.1);
    }

    /// <summary>
    /// Opens the list with the first challenges done; 14 leaves challenge 14 as the next one. The
    /// category is switched after the list has had a second to open, and 0 leaves it as it is.
    /// </summary>
    static void Choose(Player player, int completed, int category = 0)
    {
        Complete(player, completed);
        PressDock();
        player.Wait(1);
        if (category != 0)
            Game.ReplaceCurrentChallengeCategory(category);
    }

    /// <summary>As the player does it, in whatever language.</summary>
    static void PressDock()
    {
        // First throws if no dock is in view, so the level has to be ready before this runs;
        // Complete has waited for that.
        var dock = (MenuBottomBarView)
            Game.GetGroup(GameMatcher.View)
                .First(static view => view.view.Value is MenuBottomBarView)
                .view.Value;
        var buttons = new List<MenuBottomButton>();
        dock.Root.CollectInChildren(buttons);
        dock.OnClick(buttons.Find(static button => button.Type == ButtonType.Challenges)!);
    }

    /// <summary>
    /// Shows a group with mixed states: 0 to 11 are won, 12 is failed and 13 is unlocked. The
    /// screen is looked up among the open popups, so Choose must have opened it before.
    /// </summary>
    static void OpenGroup(Player player)
    {
        Choose(player, 12);
        Get(12).ReplaceChallengeState(ChallengeState.Failed);
        Get(13).isChallengeUnlock = true;
        player.Wait(0.1);
        var screen = ModalService.Instance.GetPopupEntity<ChallengesScreen>()!;
        ((ChallengesScreen)screen.view.Value).ShowGroup(ChallengeGroup.Of(0)[1]);
    }

    /// <summary>
    /// Starts a challenge without going through the list, and returns once its level is there and
    /// has had two more seconds to settle.
    /// </summary>
    static void Play(Player player, int level, int category)
    {
        Complete(player, 5);
        ChallengeStart.Play(level, category);
        player.Wait(1);
        player.WaitForLevel();
        player.Wait(2);
    }

    /// <summary>
    /// Lowers the counter after the level has started instead of playing the moves away, so the
    /// picture shows 3 left.
    /// </summary>
    static void RunShort(Player player, int level)
    {
        Play(player, level, 0);
        Game.ReplaceChallengeRemainingMoves(3);
    }

    /// <summary>Taps some blocks in their order, then perhaps one that isn't its turn.</summary>
    /// <param name="last">The number of the tap that is still to be seen.</param>
    static void Remember(Player player, int right, int last = 0)
    {
        Play(player, 6, ChallengeCategory.Memory);
        for (var step = 1; step <= right; step++)
        {
            Tap(step);
            player.Wait(1);
        }
        // No wait follows, so the time until the picture counts from this tap. With right 1 and
        // last 3, block 3 is tapped while 2 is due.
        if (last > 0)
            Tap(last);
    }

    /// <summary>
    /// Sets the click flag on the block itself, so its place on the screen doesn't matter. First
    /// throws if no block carries the step.
    /// </summary>
    static void Tap(int step) =>
        Game.GetGroup(GameMatcher.MemoryStep)
            .First(block => block.memoryStep.Value == step)
            .isClickedBlock = true;

    /// <summary>
    /// Challenges 0 to 13 are done, so 14 is the next in line. It returns right after the start,
    /// which leaves the change of scene to the frames.
    /// </summary>
    static void BeginFromList(Player player)
    {
        Choose(player, 14);
        ChallengeStart.Play(14, 0);
    }

    /// <summary>
    /// Doesn't use Play, whose waits of three seconds and more would let the numbers pass before
    /// the first frame.
    /// </summary>
    static void BeginMemory(Player player)
    {
        Complete(player, 5);
        ChallengeStart.Play(6, ChallengeCategory.Memory);
        player.Wait(0.4);
    }

    /// <summary>The popups alone, over a challenge that is half played.</summary>
    static GameContext Stage(Host host, int category)
    {
        var game = LevelPopups.Open(host);
        for (var level = 0; level < 30; level++)
        {
            var challenge = game.CreateEntity();
            challenge.AddChallengeLevel(level, category);
            challenge.AddChallengeType(
                category switch
                {
                    ChallengeCategory.Timed => ChallengeType.Time,
                    ChallengeCategory.DailyChallenges => ChallengeType.MovesAndTime,
                    _ => ChallengeType.Moves,
                }
            );
            // The values grow with the level so that the rows differ: challenge 11 gets 41 moves,
            // unlock level 43 and a cost of 22.
            challenge.AddChallengeMoves(30 + level);
            challenge.AddChallengeUnlockLevel(10 + 3 * level);
            challenge.AddChallengeCosts(2 * level);
            challenge.AddChallengeReward(45);
            // Gives 11 won challenges (0 to 10), one failed (11), two available (12 and 13) and 16
            // unavailable ones.
            challenge.AddChallengeState(
                level switch
                {
                    < 11 => ChallengeState.Completed,
                    11 => ChallengeState.Failed,
                    < 14 => ChallengeState.Available,
                    _ => ChallengeState.Unavailable,
                }
            );
        }
        game.ReplaceLevelType("Challenge");
        // Points at the one failed challenge, so the popups speak about a level that can be tried
        // again.
        game.ReplaceCurrentLevel(11);
        game.ReplaceCurrentChallengeCategory(category);
        return game;
    }

    /// <summary>
    /// A first win owes 45 coins and offers the multiplier; a repeated one owes 22, half of that
    /// rounded down. Both are set before the popup opens.
    /// </summary>
    static void Win(Host host, bool hasMultiplier)
    {
        var game = Stage(host, 0);
        Grants.Owe(new("challenge_complete", LevelUpRewardType.Coin, hasMultiplier ? 45 : 22));
        game.isInteractiveCoinMultiplierAvailable = hasMultiplier;
        if (hasMultiplier)
            LevelPopups.SetGoals(game);
        game.Open<ChallengeCompletePopup>();
    }

    /// <summary>
    /// Opens the same popup as the ordinary loss; the two bonuses already used are what sets it
    /// apart.
    /// </summary>
    static void LoseForGood(Host host)
    {
        var game = Stage(host, 0);
        game.ReplaceBonusUsedCount(2);
        game.Open<ChallengeFailPopup>();
    }

    /// <summary>
    /// Leaves no moves but a sliver of time, so the day is lost by moves and not by the clock.
    /// </summary>
    static void LoseDay(Host host)
    {
        var game = Stage(host, ChallengeCategory.DailyChallenges);
        game.ReplaceChallengeRemainingMovesAndTime(0, 0.01f);
        game.Open<DailyChallengeFailPopup>();
    }

    /// <summary>
    /// Open returns the popup's entity, so the offered category and level can be put on it only
    /// after opening.
    /// </summary>
    static void Offer(Host host) =>
        Stage(host, 0)
            .Open<ChallengeOfferPopup>()
            .AddChallengeOfferPopup(ChallengeCategory.Timed, 11);
}
