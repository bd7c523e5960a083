/*
 * Shows the name and limits of the running challenge and offers the way out of it. Build makes the
 * title, the chips, the memory counter and the cross a single time; Begin then sets them up at
 * each change of level, so nothing is built anew. The type of the challenge decides which limits
 * are active, its category what the title says. The cross leads to GiveUp, which hands over to
 * RunningChallenge, while the back key only moves the focus to or from the cross.
 */
using Tormel.Game.Base.Ui.BackKey;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Features.Challenges.Bonus;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Challenges.Memory;
using Tormel.Game.Features.MainTrack.Ending;

namespace Tormel.Game.Features.Challenges.Playing;

/// <summary>Around the pile of a challenge: its name, what it can be lost by, and the way out.</summary>
[ViewAsset("Tormel ChallengeGameUi")]
public sealed class ChallengeGameUiView
    : ModeOverlay,
        IAnyLevelTypeListener,
        IAnyCurrentLevelListener
{
    UiLabel title = null!;
    LimitChip moves = null!;
    LimitChip time = null!;
    MemoryCounter memory = null!;
    UiButton cross = null!;

    public override bool IsVisible => base.IsVisible && ChallengesService.IsPlaying;

    /// <summary>
    /// Read from whichever component holds the limit. A pure limit of moves is looked for before
    /// the combined one, and 0 stands for no such limit.
    /// </summary>
    int Moves =>
        Contexts.game switch
        {
            { hasChallengeRemainingMoves: true } game => game.challengeRemainingMoves.Value,
            { hasChallengeRemainingMovesAndTime: true } game =>
                game.challengeRemainingMovesAndTime.Moves,
            _ => 0,
        };

    /// <summary>
    /// The cast cuts off the fraction: 59.9 seconds left read as 59, and the last part of a second
    /// as 0.
    /// </summary>
    int Seconds =>
        Contexts.game switch
        {
            { hasChallengeRemainingTime: true } game => (int)game.challengeRemainingTime.Value,
            { hasChallengeRemainingMovesAndTime: true } game => (int)
                game.challengeRemainingMovesAndTime.Time,
            _ => 0,
        };

    protected override void Build()
    {
        // Empty for now, since Begin gives the title its source.
        title = Title("");
        moves = new LimitChip(
            "moves",
            () => Moves,
            static moves => Localization.Current.ChallengeMovesMovesLeft($"{moves}")
        );
        time = new LimitChip(
            "clock",
            () => Seconds,
            static seconds => TimeText.Clock(TimeSpan.FromSeconds(seconds))
        )
        {
            Few = 10,
            IsCalm = true,
        };
        memory = new MemoryCounter();
        cross = Kit.IconButton("close", GiveUp, 48);
        Places.Put(
            new LimitRow(title, moves, time, memory),
            cross.On(Spots.Settings),
            new BonusMovesButton().On(Spots.Dock),
            new Live().Show(() => HasNumbers, HowToRemember).Sized(1000, 140).On(Spots.Dock)
        );
        Scope.Listen<IAnyLevelTypeListener>(this);
        Scope.Listen<IAnyCurrentLevelListener>(this);
        // A challenge may be under way already when this is built. It comes after the parts are
        // made, because Begin sets their fields.
        Begin();
    }

    /// <summary>
    /// IsVisible depends on whether a challenge is being played, so it has to be worked out again
    /// when the type of level changes.
    /// </summary>
    public void OnAnyLevelType(GameEntity entity, string value) => UpdateVisible();

    public void OnAnyCurrentLevel(GameEntity entity, int value) => Begin();

    /// <summary>
    /// Runs for levels of the main track too. There it stops at once and leaves the chips as they
    /// were, out of sight through IsVisible.
    /// </summary>
    void Begin()
    {
        if (!ChallengesService.IsPlaying)
            return;
        // Tied to the scope of the level and not to that of this view, so it is asked for again
        // with each level.
        LevelService.Scope.OnBackKey(ShowWayOut);
        title.Source = static () => LevelName;
        // With moves and time together both chips are active, but only while the game allows that
        // kind to be shown; without that flag neither is. The other types turn on one element
        // each.
        var type = ChallengesService.CurrentType;
        var isDay =
            type == ChallengeType.MovesAndTime
            && Contexts.game.isCanShowDailyChallengesMovesAndTime;
        moves.Active = isDay || type == ChallengeType.Moves;
        time.Active = isDay || type == ChallengeType.Time;
        memory.Active = type == ChallengeType.Memory;
        moves.CountUp(0.5f);
        time.CountUp(0.5f);
        // Two limits beside it leave less room.
        title.Width = isDay ? 480 : 640;
    }

    /// <summary>The first numbers of a memory challenge are seen.</summary>
    static bool HasNumbers =>
        MemoryService.IsMemoryChallenge
        && MemoryService.ClearedMemorySteps == 0
        && Contexts.sharedInstance.game
            is { isMemoryOrderHidden: false, isLevelFailed: false, hasNextMemoryStep: true };

    /// <summary>
    /// Asks HasNumbers itself and gives an element without height when there is nothing to
    /// remember. The panel lets the pointer through, so it doesn't block what lies beneath.
    /// </summary>
    static Element HowToRemember()
    {
        if (!HasNumbers)
            return Kit.Gap(0);
        var text = Kit.Text(
            Localization.KeyChallengeMemoryHint,
            new(46, FontWeight.Black, Tones.Ink),
            TextAlign.Center
        );
        text.Wraps = true;
        return new Panel(text) { Padding = new(40, 20), CatchesPointer = false };
    }

    static string LevelName
    {
        get
        {
            var texts = Localization.Current;
            // Levels count from 0 inside the game and from 1 for the player: level 4 is read as 5.
            var number = texts.ChallengeGameUiChallengeLevel($"{LevelService.CurrentLevel + 1}");
            return ChallengesService.CurrentCategory switch
            {
                ChallengeCategory.Hard => Name(Localization.KeyChallengeScreenHeaderHard),
                ChallengeCategory.Timed => Name(Localization.KeyChallengeScreenHeaderTime),
                ChallengeCategory.Memory => Name(Localization.KeyChallengeScreenHeaderMemory),
                ChallengeCategory.DailyChallenges => DayName,
                _ => number,
            };

            string Name(string kind) => texts.ChallengeGameUiKind(texts[kind], number);
        }
    }

    static string DayName
    {
        get
        {
            var game = Contexts.sharedInstance.game;
            // The date may not be set yet; the title stays empty then.
            if (!game.hasLastDailyChallengePlayedMetadata)
                return "";
            var date = game.lastDailyChallengePlayedMetadata.Date;
            return Localization.Current.ChallengeGameUiTrial(
                DayText.Of(date),
                LocalizationService.Instance.Dates.GetMonthName(date.Month)
            );
        }
    }

    /// <summary>One key is too little to lose a challenge by: it leads to the button that does so, and back.</summary>
    void ShowWayOut()
    {
        var focus = Host.Current.Interface.Focus;
        if (focus.Current == cross)
            focus.Leave();
        else
            focus.Set(cross, byKeys: true);
    }

    /// <summary>It counts as lost, unless it was over already.</summary>
    void GiveUp()
    {
        if (!LevelRestart.IsPossible)
            return;
        // A day that was left is not lost.
        if (ChallengesService.CurrentCategory == ChallengeCategory.DailyChallenges)
        {
            // Returns before the advertisement as well, so a day is left at once.
            RunningChallenge.Leave();
            return;
        }
        // An event challenge isn't recorded as lost here; it is only left, and the advertisement
        // gets other parameters.
        var isEvent = ChallengesService.CurrentCategory == ChallengeCategory.Event;
        // Has to come before Leave: that one starts the main track, and GiveUp does nothing when
        // no challenge is being played.
        if (!isEvent)
            RunningChallenge.GiveUp(Contexts);
        AdService.Instance.ShowInterstitial(
            isEvent
                ? new AdCallParameters("event_close", "restart", "event_challenge_difficulty")
                : new AdCallParameters("challenge", "challenge_give_up"),
            static _ => RunningChallenge.Leave()
        );
    }
}
