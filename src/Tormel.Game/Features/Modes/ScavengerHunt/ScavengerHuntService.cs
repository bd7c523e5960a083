using Tormel.Game.Blocks.Camera;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.Modes.ScavengerHunt;

/// <summary>
/// The hunt of a level: things hide behind its last blocks, and the clock runs from the next tap on. It is offered once an
/// attempt, and only on levels that were never won.
/// </summary>
public static class ScavengerHuntService
{
    public const string Place = "scavengerhunt_end";
    const string TimerId = "ScavengerHunt";

    /// <summary>A hunt that was begun isn't offered again before its level is won or begun anew.</summary>
    static readonly PerLevel<int> begun = new("ScavengerHuntTriggeredInLevel_");

    /// <summary>A hunt that the player left half-way goes on with its level.</summary>
    static readonly LevelRecord<SavedHunt> saved = new("ScavengerHuntLeft_");

    /// <summary>Hunts won so far.</summary>
    static readonly Saved<int> won = new("ScavengerHuntLastReward", 0);

    static readonly Matcher<GameEntity> groups = GameMatcher
        .AllOf(GameMatcher.ScavengerHuntCollectableGroup)
        .NoneOf(GameMatcher.Destroyed);

    static GameContext Game => Contexts.sharedInstance.game;

    static IScavengerHuntConfig Config => Configs.ScavengerHunt;

    public static bool IsRunning => Game.isScavengerHuntActive;

    public static GameEntity[] Groups => Game.GetGroup(groups).GetEntities();

    static bool IsAllFound =>
        Array.TrueForAll(Groups, static group => group.isScavengerHuntCollected);

    public static CountdownTimer? Clock =>
        TimerService.Instance.FindTimerById(TimerId) as CountdownTimer;

    static int Level => Game.currentLevelMetaData.Level;

    /// <summary>The hunt of the present level, if it has one.</summary>
    static ScavengerHuntLevelSetting? Setting =>
        Config.Enabled
        && LevelService.IsMainTrack
        && Level >= Config.UnlockLevel
        && !LevelService.IsLevelComplete(Level)
        && Config
            .ScavengerHuntConfigurationSet.ElementAtOrDefault(Config.ActiveConfigurationSet)
            ?.GetValueOrDefault(LevelService.CurrentLevel + 1)
            is { Enabled: true } setting
        && Array.Exists(setting.NumberOfCollectables, static count => count > 0)
            ? setting
            : null;

    /// <summary>Blocks that a thing can hide behind.</summary>
    static GameEntity[] Candidates =>
        Array.FindAll(Game.GetGroup(BlockService.BlockMatcher).GetEntities(), BlockRoles.IsPlain);

    /// <summary>Few enough blocks are left.</summary>
    internal static bool IsDue =>
        !IsRunning
        && !Game.isScavengerModeAlreadyTriggeredForTheLevel
        && Setting is { } setting
        && begun[Level] != 1
        && Candidates.Length is var left
        && left <= setting.NumberOfRemainingBlocksToTriggerTheMode
        && left >= setting.MinNumberOfRemainingBlocksToTriggerTheMode;

    internal static void Offer()
    {
        Game.isScavengerModeAlreadyTriggeredForTheLevel = true;
        Game.Open<ScavengerHuntIntroPopup>();
    }

    /// <summary>Hides the things. Where there are fewer blocks than things, fewer are hidden.</summary>
    public static void Begin()
    {
        if (Setting is not { } setting || IsRunning)
            return;
        var blocks = Candidates.ToList();
        var kinds = Enumerable.Range(0, Config.CollectableSprites.Length).ToList();
        foreach (var wanted in setting.NumberOfCollectables)
        {
            var count = Math.Min(wanted, blocks.Count);
            if (count < 1 || kinds.Count == 0)
                continue;
            Hide(TakeOne(kinds), [.. Enumerable.Range(0, count).Select(_ => TakeOne(blocks))]);
        }
        if (Groups.Length == 0)
            return;
        if (!Config.LevelDesignMode)
            begun[Level] = 1;
        Start(setting.ModeDurationInSeconds);
    }

    /// <summary>What is still hidden is where it was, and no second is lost.</summary>
    internal static void Resume()
    {
        if (Setting == null || IsRunning || !saved.Read(Level, out var hunt))
            return;
        foreach (var things in (hunt.Things ?? []).GroupBy(static thing => thing.Kind))
        {
            var blocks = things
                .Select(static thing => BlockService.FindInPlay(thing.Cell))
                .OfType<GameEntity>()
                .Where(BlockRoles.IsPlain)
                .Distinct()
                .ToArray();
            if (
                blocks.Length > 0
                && things.Key >= 0
                && things.Key < Config.CollectableSprites.Length
            )
                Hide(things.Key, blocks);
        }
        if (Groups.Length > 0)
            Start(hunt.Seconds);
    }

    static void Start(float seconds)
    {
        Game.ReplaceScavengerHuntData(
            Level,
            LevelService.CompletedLevels,
            Groups.Sum(static group => group.scavengerHuntCollectableGroup.Count),
            seconds
        );
        SetClock(seconds);
        Game.isScavengerHuntFinished = false;
        Game.isScavengerHuntActive = true;
        Tracking.Instance.TrackHuntStart(Game.scavengerHuntData);
        Save();
    }

    /// <summary>
    /// With every block that leaves, so that it costs a player nothing if the power goes. A lost level begins without it.
    /// </summary>
    internal static void Save()
    {
        if (IsRunning && !IsAllFound && !Game.isLevelFailed && Clock is { Seconds: > 0 } clock)
            saved.Write(
                Level,
                new(
                    clock.Seconds,
                    [
                        .. Game.GetGroup(GameMatcher.ScavengerHuntBlockBridge)
                            .Select(static block => new SavedThing(
                                block.orientation.Position,
                                block
                                    .scavengerHuntBlockBridge
                                    .Value
                                    .scavengerHuntBlock
                                    .CollectableID
                            )),
                    ]
                )
            );
    }

    static T TakeOne<T>(List<T> from)
    {
        var one = RandomService.Game.Element(from);
        from.Remove(one);
        return one;
    }

    static void Hide(int kind, GameEntity[] blocks)
    {
        Game.CreateEntity().AddScavengerHuntCollectableGroup(kind, blocks.Length);
        foreach (var block in blocks)
        {
            var item = BlockAttachment.Create<HuntItemView>(block);
            item.AddScavengerHuntBlock(kind, block);
            block.AddScavengerHuntBlockBridge(item);
        }
    }

    /// <summary>The clock waits for the next tap.</summary>
    static void SetClock(float seconds)
    {
        Clock?.Destroy();
        var clock = new CountdownTimer(TimerId, seconds);
        clock.OnCountdownComplete += RunOut;
    }

    internal static void StartClock()
    {
        if (IsRunning && Clock is { State: not TimerState.Started } clock)
            clock.Start();
    }

    /// <summary>A block with a thing behind it has left.</summary>
    internal static void Collect(GameEntity block)
    {
        var item = block.scavengerHuntBlockBridge.Value;
        var kind = item.scavengerHuntBlock.CollectableID;
        block.RemoveScavengerHuntBlockBridge();
        if (!IsRunning || Game.GetEntityWithScavengerHuntCollectableGroup(kind) is not { } group)
            return;
        var left = group.scavengerHuntCollectableGroup.Count - 1;
        group.ReplaceScavengerHuntCollectableGroup(kind, left);
        group.isScavengerHuntCollected = left <= 0;
        var from = Host.Current.Scene.MainCamera?.WorldToScreen(block.orientation.Position)
            ?? default;
        Game.CreateEntity()
            .AddScavengerHuntCollectionAnimation(from, default, Config.CollectableSprites[kind]);
        if (IsAllFound)
            Win();
    }

    /// <summary>The coins are owed from this step on; the level waits until they were shown.</summary>
    static void Win()
    {
        saved.Delete(Level);
        Tracking.Instance.TrackHuntEnd("complete");
        Clock?.Destroy();
        var coins = Math.Clamp(
            Config.BaseReward + won.Value * Config.RewardIncreaseAmount,
            0,
            Config.RewardCap
        );
        won.Value++;
        Grants.Owe(new(Place, LevelUpRewardType.Coin, coins));
        var wait = Game.CreateEntity();
        wait.isLevelCompleteBlocker = true;
        wait.isCleanUpWithLevel = true;
        ShowWin(wait).FireAndForget();
    }

    /// <summary>Not over the popup of a level that was lost with the same move.</summary>
    static async Task ShowWin(GameEntity wait)
    {
        await LevelService.Scope.Delay(0.8f, unscaled: true);
        await LevelService.Scope.Until(static () =>
            !Game.isLevelFailed && !ModalService.Instance.HasAnyModalUi
        );
        End();
        wait.isDestroyed = true;
        Game.Open<ScavengerHuntCompletePopup>().isLevelCompleteBlocker = true;
    }

    static void RunOut()
    {
        if (!IsRunning)
            return;
        saved.Delete(Level);
        Tracking.Instance.TrackHuntEnd("fail");
        Game.Open<ScavengerHuntFailPopup>();
    }

    /// <summary>After a break.</summary>
    public static void AddTime()
    {
        SetClock(Config.RewardedVideoAwardedSeconds);
        Save();
        Game.CreateEntity().isScavengerHuntExtraTimeRequest = true;
    }

    /// <summary>Takes the hunt off the level; what is still hidden are plain blocks again.</summary>
    public static void End()
    {
        if (!IsRunning)
            return;
        saved.Delete(Level);
        TakeOff();
    }

    static void TakeOff()
    {
        Game.isScavengerHuntActive = false;
        Game.isScavengerHuntFinished = true;
        Clock?.Destroy();
        foreach (var item in Game.GetGroup(GameMatcher.ScavengerHuntBlock).GetEntities())
        {
            if (
                item.scavengerHuntBlock.LinkedBlock is
                { isEnabled: true, hasScavengerHuntBlockBridge: true } block
            )
                block.RemoveScavengerHuntBlockBridge();
            item.isDestroyed = true;
        }
        foreach (var group in Groups)
        {
            // In this very step the next attempt may hide the same kind.
            group.RemoveScavengerHuntCollectableGroup();
            group.isDestroyed = true;
        }
        foreach (
            var request in Game.GetGroup(GameMatcher.ScavengerHuntExtraTimeRequest).GetEntities()
        )
            request.isDestroyed = true;
    }

    /// <summary>The attempt is over, and with it its hunt. A lost one may still go on.</summary>
    internal static void Leave(AttemptEnd how)
    {
        if (how == AttemptEnd.Lost)
        {
            Clock?.Pause();
            return;
        }
        if (IsRunning && !IsAllFound)
        {
            Tracking.Instance.TrackHuntEnd("exit");
            if (how == AttemptEnd.Left)
            {
                Save();
                TakeOff();
            }
        }
        // The popup with the coins doesn't come any more.
        else if (IsRunning && how is AttemptEnd.Left or AttemptEnd.BegunAnew)
            Grants.Pay(Place, PlayArea.Center);
        End();
        Game.isScavengerModeAlreadyTriggeredForTheLevel = false;
        if (how != AttemptEnd.Left && LevelService.IsMainTrack && Game.hasCurrentLevelMetaData)
            begun.Delete(Level);
    }

    sealed record SavedHunt(float Seconds, SavedThing[]? Things);

    sealed record SavedThing(Vector3Int Cell, int Kind);
}
