using System.Globalization;
using Tormel.Game.Base.Names;
using Tormel.Game.Base.Time;
using Tormel.Game.Blocks.Levels;

namespace Tormel.Game.Features.Challenges.DailyRace;

/// <summary>
/// A race of one day against four rivals who don't exist. They come forward with the time alone, each in a way of its own,
/// and stop one milestone before the goal.
/// </summary>
public static class DailyRaceService
{
    public const int RacerCount = 5;

    /// <summary>Under this name a day's race is counted.</summary>
    internal const string Use = "DailyRace";

    static GameContext Game => Contexts.sharedInstance.game;

    static IDailyRaceConfig Config => Configs.DailyRace;

    static Clock Clock => Host.Current.Clock;

    static DateTime Now => Clock.UtcNow;

    public static DailyRaceStatus Status => Game.dailyRaceStatus.Value;

    public static GameEntity Player => Game.dailyRaceSelfEntity!;

    /// <summary>All five, the first one first.</summary>
    public static IEnumerable<GameEntity> Standings =>
        Racers.OrderBy(static racer => racer.dailyRaceRank.Value);

    /// <summary>By their numbers: the player is the first.</summary>
    static IEnumerable<GameEntity> Racers =>
        Enumerable
            .Range(0, RacerCount)
            .Select(static id => Game.GetEntityWithDailyRacePlayerId(id)!);

    static IEnumerable<GameEntity> Rivals => Racers.Skip(1);

    static TimeSpan Duration => TimeSpan.FromMinutes(Config.DailyRaceDurationMinutes);

    /// <summary>When the time is up.</summary>
    public static DateTime End =>
        (Game.hasDailyRaceStartTime ? Game.dailyRaceStartTime.Value : Now) + Duration;

    /// <summary>A race is on, or its result waits to be seen.</summary>
    public static bool IsOn =>
        Config.EnableDailyRace
        && Status is DailyRaceStatus.Activated or DailyRaceStatus.RewardReady;

    public static bool IsUnlocked =>
        Config.EnableDailyRace && Unlocks.Reached(Config.DailyRaceUnlockLevel);

    /// <summary>0 = easy, 2 = hard; null where there was nothing to choose.</summary>
    public static int? Difficulty =>
        Game.hasDailyRaceDifficulty ? Game.dailyRaceDifficulty.Value : null;

    /// <summary>As they stand in the tuning, from easy to hard.</summary>
    public static string[] GetDailyRaceDifficultyGoalLevels() =>
        Split(Config.DailyRaceDifficultyRaceLevels);

    /// <summary>"rank" behind a 1, else "ranks".</summary>
    public static string NameOfMilestones(string? count = null) =>
        Localization.Current[
            count == "1"
                ? Config.MilestoneNameLocalizationKey
                : Config.MilestoneNamePluralLocalizationKey
        ];

    /// <summary>Milestones to reach.</summary>
    public static int GetGoalLevels()
    {
        if (Difficulty is not { } difficulty)
            return Config.DailyRaceMilestoneGoal;
        if (
            int.TryParse(
                GetDailyRaceDifficultyGoalLevels().ElementAtOrDefault(difficulty),
                CultureInfo.InvariantCulture,
                out var goal
            )
        )
            return goal;
        Log.Error($"invalid difficulty {difficulty} taking vanilla goal levels as fallback");
        return Config.DailyRaceMilestoneGoal;
    }

    /// <summary>Coins by place, for the race that is on.</summary>
    public static int[] GetRewards() => GetRewards(Difficulty);

    /// <param name="difficulty">Null where there is nothing to choose.</param>
    public static int[] GetRewards(int? difficulty)
    {
        var rewards = difficulty switch
        {
            0 => Config.DailyRaceDifficultyRewardsEasy,
            1 => Config.DailyRaceDifficultyRewardsMedium,
            2 => Config.DailyRaceDifficultyRewardsHard,
            _ => Config.DailyRaceRewards,
        };
        if (difficulty is < 0 or > 2)
            Log.Error($"invalid difficulty {difficulty} taking vanilla rewards as fallback");
        return Array.ConvertAll(Split(rewards), static coins =>
            int.Parse(coins, CultureInfo.InvariantCulture)
        );
    }

    /// <summary>How fast each rival is; the list begins anew when there are more of them.</summary>
    public static float[] GetNpcSpeeds()
    {
        var speeds = Speeds(Config.DailyRaceNpcSpeed);
        if (Difficulty is not { } difficulty)
            return speeds;
        var factor = Speeds(Config.DailyRaceDifficultyNpcSpeedModifiers)
            .GetAtIndexWrapped(difficulty);
        return Array.ConvertAll(speeds, speed => speed * factor);
    }

    /// <summary>Milestones that a rival has at a time, whatever the player does.</summary>
    public static int GetMilestone(GameEntity rival, DateTime time)
    {
        var progress = Math.Clamp((float)((time - Game.dailyRaceStartTime.Value) / Duration), 0, 1);
        var speed = GetNpcSpeeds().GetAtIndexWrapped(rival.dailyRacePlayerId.Value - 1);
        var curve = Config.DailyRaceNpcProgress.GetAtIndexWrapped(rival.dailyRaceNpcIndex.Value);
        return (int)MathF.Round(Curve.At(curve ?? [], progress * speed) * (GetGoalLevels() - 1));
    }

    /// <summary>The rival who is ahead at a time.</summary>
    public static GameEntity GetLeader(DateTime time) =>
        Rivals.MaxBy(rival => GetMilestone(rival, time))!;

    public static void CreateRacers()
    {
        for (var id = 0; id < RacerCount; id++)
        {
            var racer = Game.CreateEntity();
            racer.AddDailyRacePlayerId(id);
            racer.AddDailyRaceMilestone(DailyRaceSaves.Milestone[id]);
            racer.isDailyRaceSelf = id == 0;
            if (id == 0)
                continue;
            racer.AddDailyRaceNpcIndex(DailyRaceSaves.NpcIndex[id]);
            racer.AddDailyRacePlayerName(DailyRaceSaves.PlayerName[id]);
        }
        RankRacers();
    }

    /// <param name="difficulty">Null where there was nothing to choose.</param>
    public static void StartDailyRace(int? difficulty)
    {
        // The time runs from the offer on, but not through a night in which that was open.
        if (!IsOfToday)
            Game.ReplaceDailyRaceStartTime(Now);
        if (difficulty is { } chosen)
            Game.ReplaceDailyRaceDifficulty(chosen);
        else if (Game.hasDailyRaceDifficulty)
            Game.RemoveDailyRaceDifficulty();
        foreach (var racer in Racers)
            racer.ReplaceDailyRaceMilestone(0);
        foreach (var rival in Rivals)
        {
            rival.ReplaceDailyRaceNpcIndex(
                RandomService.Game.Int(0, Config.DailyRaceNpcProgress.Length)
            );
            rival.ReplaceDailyRacePlayerName(NameGenerator.GetName());
        }
        DailyUses.Add(Use);
        Game.ReplaceDailyRaceStatus(DailyRaceStatus.Activated);
        Game.ReplaceDailyRaceInterval(0);
        UpdateDailyRaceStatus();
        Tracking.Instance.TrackDailyRacePopup(accepted: true);
    }

    /// <summary>The player has come further.</summary>
    public static void Advance(int milestones = 1)
    {
        if (Status != DailyRaceStatus.Activated)
            return;
        Player.ReplaceDailyRaceMilestone(Player.dailyRaceMilestone.Value + milestones);
        UpdateDailyRaceStatus();
    }

    /// <summary>Moves the rivals to where they are now, and ends the race when it is over.</summary>
    public static void UpdateDailyRaceStatus()
    {
        if (!Game.hasDailyRaceStartTime)
            return;
        // A race that was begun by a wrong clock must not last until that time comes.
        if (Game.dailyRaceStartTime.Value > Now.AddDays(1))
            Game.ReplaceDailyRaceStartTime(Now);
        if (Status == DailyRaceStatus.Activated)
            Race();
        else if (
            Status == DailyRaceStatus.RewardCollected
            && !HasRacedToday
            && Game.dailyRaceInterval.Value >= Config.DailyRaceIntervalLevel
        )
            Game.ReplaceDailyRaceStatus(DailyRaceStatus.None);
    }

    static void Race()
    {
        foreach (var rival in Rivals)
            rival.ReplaceDailyRaceMilestone(GetMilestone(rival, Now));
        RankRacers();
        if (Now >= End || Player.dailyRaceMilestone.Value >= GetGoalLevels())
            Game.ReplaceDailyRaceStatus(DailyRaceStatus.RewardReady);
        Game.isDailyRaceNeedUpdate = true;
    }

    /// <summary>Of two who are level the one with the lower number is before the other: the player before all.</summary>
    static void RankRacers()
    {
        var place = 0;
        foreach (
            var racer in Racers
                .OrderByDescending(static racer => racer.dailyRaceMilestone.Value)
                .ToArray()
        )
            racer.ReplaceDailyRaceRank(place++);
    }

    /// <summary>Each day has one race, also when the clock is set back to it.</summary>
    static bool HasRacedToday => DailyUses.Today(Use) > 0;

    static bool IsOfToday => Clock.ToLocal(Game.dailyRaceStartTime.Value).Date == Clock.Today;

    /// <summary>Earlier versions counted the race for the day that it was in UTC.</summary>
    public static void KeepDay()
    {
        if (
            Status != DailyRaceStatus.None
            && Game.hasDailyRaceStartTime
            && IsOfToday
            && !HasRacedToday
        )
            DailyUses.Add(Use);
    }

    /// <summary>The player could take part now.</summary>
    public static bool CanStart => IsUnlocked && Status == DailyRaceStatus.None && !HasRacedToday;

    public static void ShowStartPopup()
    {
        if (!CanStart)
            return;
        Game.ReplaceDailyRaceStartTime(Now);
        if (Config.EnableDailyRaceDifficulties)
            Game.Open<DailyRaceStartDifficultiesPopupView>();
        else
            Game.Open<DailyRaceStartPopupView>();
    }

    public static void ShowEndPopup()
    {
        if (Status == DailyRaceStatus.RewardReady)
            Game.Open<DailyRaceEndPopupView>();
    }

    /// <summary>The player sees the result: the race is history.</summary>
    public static void Finish()
    {
        var rank = Player.dailyRaceRank.Value + 1;
        Tracking.Instance.TrackDailyRaceEnd(
            rank,
            expired: Now >= End,
            Game.dailyRacePreviousRank.Value
        );
        Game.ReplaceDailyRacePreviousRank(rank);
        Game.ReplaceDailyRaceStatus(DailyRaceStatus.RewardCollected);
        Game.ReplaceDailyRaceInterval(0);
    }

    /// <summary>Offers today's race, unless it is on or over. It needn't wait for another level then.</summary>
    public static bool OfferToday()
    {
        if (!IsUnlocked || IsOn || HasRacedToday)
            return false;
        Game.ReplaceDailyRaceStatus(DailyRaceStatus.None);
        ShowStartPopup();
        return true;
    }

    /// <summary>The player doesn't want to race now, and isn't asked again for some levels.</summary>
    public static void Refuse() =>
        Game.ReplaceDailyRaceCoolDownMilestone(
            Config.DailyRaceOnCancelShowOfferPopupAfterMilestone
        );

    static float[] Speeds(string list) =>
        [
            .. Split(list)
                .Select(static text =>
                    float.TryParse(text, CultureInfo.InvariantCulture, out var speed) ? speed : -1
                )
                .Where(static speed => speed > 0),
        ];

    static string[] Split(string list) =>
        list.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
}
