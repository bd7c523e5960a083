using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Modes.Endless;
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.Progression.Goals;

/// <summary>What a goal can ask for.</summary>
/// <param name="Field">The name of its count in the saved game.</param>
public sealed record GoalKind(GoalType Type, string Field)
{
    /// <summary>Where the count stands now, for what was counted before the goal began, too.</summary>
    public Func<int> Now { get; private init; } = static () => 0;

    /// <summary>From the count at the end, and how much of it belongs to the goal.</summary>
    public required Func<Localization, int, int, string> Describe { get; init; }

    /// <summary>The count begins anew each day.</summary>
    public bool IsDaily => Type == GoalType.SessionsInDay;

    public bool IsEndless =>
        Type is GoalType.EndlessProgress or GoalType.EndlessBlocks or GoalType.EndlessLayerClears;

    public GoalAmounts Amounts => Configs.TormelGoals.Amounts[Type];

    /// <summary>The player can reach it as things stand.</summary>
    public bool IsPossible =>
        Type == GoalType.UnlockSkins
            ? SkinsToWin >= Amounts.After(GoalsSaves.Completed[$"{Type}"])
            : !IsEndless || EndlessService.IsEndlessAvailable;

    static GameContext Game => Contexts.sharedInstance.game;

    static int OwnedSkins => SkinService.AllSkins().Count(static skin => skin.isSkinUnlocked);

    /// <summary>Skins that the player can still win by playing or buy.</summary>
    internal static int SkinsToWin =>
        SkinService
            .GetLockedSkins(static skin =>
                skin.isSkinUnlockable
                || skin.skinUnlockType.Value
                    is SkinUnlockType.RewardedRandom
                        or SkinUnlockType.Rewarded
                        or SkinUnlockType.Money
                        or SkinUnlockType.Progress
            )
            .Length;

    public static readonly GoalKind[] All =
    [
        new(GoalType.RemoveBlocks, "BlocksRemoved")
        {
            Describe = static (texts, _, amount) => texts.GoalsRemoveBlocksDescription($"{amount}"),
        },
        new(GoalType.UnlockSkins, "SkinsUnlocked")
        {
            Now = static () => OwnedSkins,
            Describe = static (texts, _, amount) =>
                amount == 1
                    ? texts[Localization.KeyGoalsUnlockSkinsDescriptionSingle]
                    : texts.GoalsUnlockSkinsDescription($"{amount}"),
        },
        new(GoalType.LevelCompletes, "CompletedLevels")
        {
            Describe = static (texts, _, amount) =>
                amount == 1
                    ? texts[Localization.KeyGoalsLevelCompletesDescriptionSingle]
                    : texts.GoalsLevelCompletesDescription($"{amount}"),
        },
        new(GoalType.LevelProgress, "CurrentLevel")
        {
            Now = static () => LevelService.CompletedLevels,
            Describe = static (texts, end, _) => texts.GoalsLevelProgressDescription($"{end + 2}"),
        },
        new(GoalType.ChallengeCompletes, "CompletedChallenges")
        {
            Describe = static (texts, _, amount) =>
                amount == 1
                    ? texts[Localization.KeyGoalsChallengeCompletesDescriptionSingle]
                    : texts.GoalsChallengeCompletesDescription($"{amount}"),
        },
        new(GoalType.SessionsInDay, "Sessions")
        {
            Now = static () => 1,
            Describe = static (texts, end, _) => texts.GoalsSessionsInDayDescription($"{end}"),
        },
        new(GoalType.ChainTap, "SuccessfulTaps")
        {
            Describe = static (texts, _, amount) => texts.GoalsChainTapDescription($"{amount}"),
        },
        new(GoalType.ClashBlocks, "BlocksClashed")
        {
            Describe = static (texts, _, amount) => texts.GoalsClashBlocksDescription($"{amount}"),
        },
        new(GoalType.EndlessProgress, "CurrentLevel")
        {
            Now = static () => Game.hasEndlessLevel ? Game.endlessLevel.Value : 0,
            Describe = static (texts, end, _) =>
                texts.GoalsEndlessProgressDescription($"{end + 1}"),
        },
        new(GoalType.EndlessBlocks, "BlocksRemoved")
        {
            Now = static () => Game.hasEndlessClearedBlocks ? Game.endlessClearedBlocks.Value : 0,
            Describe = static (texts, _, amount) =>
                texts.GoalsEndlessBlocksDescription($"{amount}"),
        },
        new(GoalType.EndlessLayerClears, "LayerClearsActivated")
        {
            Describe = static (texts, _, amount) =>
                amount == 1
                    ? texts[Localization.KeyGoalsLayerClearsDescriptionSingle]
                    : texts.GoalsLayerClearsDescription($"{amount}"),
        },
    ];

    public static GoalKind Of(GoalType type) => All[(int)type];

    public GoalState Start() => new(this, Now(), IsDaily ? Host.Current.Clock.Today.Day : 0);

    /// <param name="reached">Goals of this kind reached so far; each asks for more than the last.</param>
    public GoalState End(GoalState start, int reached) =>
        new(this, (IsDaily ? 0 : start.Count) + Amounts.After(reached), start.Day);

    /// <summary>Coins for the way from start to end: the further, the more.</summary>
    public int GetReward(GoalState start, GoalState end)
    {
        var (min, max, _) = Amounts;
        // Skins count with all that the player had before.
        var asked = IsDaily || Type == GoalType.UnlockSkins ? end.Count : end.Count - start.Count;
        var share = min == max ? 0.5f : Math.Clamp((asked - min) / (float)(max - min), 0, 1);
        var config = Configs.TormelGoals;
        return (int)MathF.Round(float.Lerp(config.GoalMinReward, config.GoalMaxReward, share));
    }
}
