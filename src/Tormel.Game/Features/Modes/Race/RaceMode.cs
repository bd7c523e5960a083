using Tormel.Game.Base.Names;
using Tormel.Game.Base.Region;
using Tormel.Game.Base.Ui.Flags;
using Tormel.Game.Features.League;
using Tormel.Game.Features.Modes.Framework;

namespace Tormel.Game.Features.Modes.Race;

/// <summary>
/// All clear the same pile, and each block counts for who sent it off. Whoever leads when the time is up has won; the others
/// may ask for more time.
/// </summary>
sealed class RaceMode(Contexts contexts) : GameMode(contexts, "PvpMode")
{
    const float ClockDelay = 0.5f;

    static IPvpModeConfig Config => Configs.PvpMode;

    GameModeContext Mode => Contexts.gameMode;

    PvpParticipant Player => Mode.pvpModePlayerParticipant.Value;

    /// <summary>Each popup of the league holds the end back until it has made way for the next one.</summary>
    readonly Group<GameEntity> blockers = contexts.game.GetGroup(GameMatcher.LevelCompleteBlocker);
    StopwatchTimer duration = null!;
    bool isInLeague;

    /// <summary>Runs before the race.</summary>
    public CountdownTimer CountDown { get; private set; } = null!;

    /// <summary>Runs during the race.</summary>
    public CountdownTimer Clock { get; private set; } = null!;

    public override bool IsWon => Place == 1;

    /// <summary>The leader first.</summary>
    public List<PvpParticipant> Standings => Mode.pvpModeScoreboard.Value;

    /// <summary>The player's place, counted from 1.</summary>
    public int Place => Standings.IndexOf(Player) + 1;

    protected internal override void OnLevelStart()
    {
        Mode.isPvpModeTimerActive = Mode.isPvpLevelTimeOut = isInLeague = false;
        Game.isPvpModeStartCountDownActive = false;
        Invite();
        CountDown = new(Config.CountDownStepCount * Config.CountDownStepDuration, Go);
        Clock = new("pvp_mode_level_timer", Config.TimerPerLevel);
        Clock.OnCountdownComplete += TimeOut;
        Clock.SetCanTickCustomCondition(() => !Game.isLevelComplete && !Game.isLevelFailed);
        duration = new("pvp_mode_duration_track_timer");
        foreach (var timer in (Timer[])[CountDown, Clock, duration])
            LevelService.Scope.OnEnd(timer.Destroy);
        duration.Start();
        Tracking.Instance.Track(4, "level_start", [.. LevelValues(), .. Goals()]);
        if (Config.PvpMatchMakingViewActive)
            Game.Open<PvpMatchMakingPopup>();
    }

    void Invite()
    {
        var region = LocaleService.Instance.Region;
        var player = new PvpPlayerParticipant(
            Config.PlayerName,
            Config.PlayerColor,
            FlagGenerator.Ids.Contains(region) ? region : null
        );
        var colors = Config.AiColors.ToList();
        var all = new List<PvpParticipant> { player };
        foreach (var skill in Config.AiOpponentAlgorithmDataList)
        {
            var color = RandomService.Game.Element(colors);
            colors.Remove(color);
            all.Add(
                new PvpAiOpponent(
                    NameGenerator.GetName(),
                    color,
                    FlagGenerator.GetRandomCountryFlag(),
                    skill
                )
            );
        }
        Mode.ReplacePvpModePlayerParticipant(player);
        Mode.ReplacePvpModeScoreboard(all);
        Game.CreateEntity().isPvpModeScoreboardUpdated = true;
    }

    /// <summary>The pile stands, and nobody may touch it yet.</summary>
    public void BeginCountDown(List<GameEntity> entities)
    {
        if (Mode.isPvpModeTimerActive || CountDown.State != TimerState.Stopped)
            return;
        Game.isPvpModeStartCountDownActive = true;
        CountDown.Start();
    }

    void Go()
    {
        Game.isPvpModeStartCountDownActive = false;
        Mode.isPvpModeTimerActive = true;
        Clock.Start(ClockDelay);
        StartRivals();
    }

    void StartRivals()
    {
        foreach (var rival in Standings.OfType<PvpAiOpponent>())
            rival.StartPlaying(LevelService.Scope);
    }

    void PauseRivals()
    {
        foreach (var rival in Standings.OfType<PvpAiOpponent>())
            rival.PausePlaying();
    }

    /// <summary>The block moves as ever, and now it is the player's.</summary>
    protected internal override bool TakeTap(GameEntity block)
    {
        block.ReplacePvpBlockMovedByParticipant(Player);
        block.isMovedByOthers = false;
        return false;
    }

    public void Paint(List<GameEntity> moved)
    {
        foreach (var block in moved)
            if (!block.hasForcedColor)
                block.AddForcedColor(block.pvpBlockMovedByParticipant.Value.Color);
    }

    /// <summary>A block that something stopped belongs to nobody again.</summary>
    public void Wash(List<GameEntity> stopped)
    {
        foreach (var block in stopped)
        {
            if (!block.isEnabled || block.isMovedOut)
                continue;
            if (block.hasPvpBlockMovedByParticipant)
                block.RemovePvpBlockMovedByParticipant();
            if (block.hasForcedColor)
                block.RemoveForcedColor();
        }
    }

    public void Score(List<GameEntity> left)
    {
        foreach (var block in left)
            (
                block.hasPvpBlockMovedByParticipant
                    ? block.pvpBlockMovedByParticipant.Value
                    : Player
            ).IncreaseScore();
        Mode.ReplacePvpModeScoreboard([.. Standings.OrderByDescending(static one => one.Score)]);
        Game.CreateEntity().isPvpModeScoreboardUpdated = true;
    }

    void TimeOut()
    {
        Mode.isPvpLevelTimeOut = true;
        if (Place == 1)
            Finish();
        else
        {
            PauseRivals();
            Game.Open<PvpModeTimeOutPopup>();
        }
    }

    public void AddTime()
    {
        Mode.isPvpLevelTimeOut = false;
        Clock.SetDuration(Config.ExtraTimeReward);
        Clock.Restart();
        StartRivals();
    }

    public static void Finish() => LevelService.Win();

    /// <summary>Only the winner is paid.</summary>
    protected internal override void OnLevelWon()
    {
        PauseRivals();
        Mode.ReplaceTotalGameModeIncome(Place == 1 ? Config.FirstPlaceCoinReward : 0);
    }

    /// <summary>What the winner has cleared counts for the weekly league, which shows the player's place before the end.</summary>
    public void LeaveFinished()
    {
        if (
            Place != 1
            || !VellfairService.IsFeatureEnabled
            || !VellfairService.IsUnlockLevelReached
            // Who has never heard of the league would read a place in it.
            || !Game.isLeaderboardInitialized
        )
        {
            End();
            return;
        }
        isInLeague = true;
        VellfairService.CountMoves(Player.Score);
        Game.showLeaderboardRank = true;
        VellfairService.CreateLeaderBoardRankView();
    }

    /// <summary>Whoever reaches the next league by that sees it, too.</summary>
    public void EndAfterLeague(List<GameEntity> closed)
    {
        if (isInLeague && blockers.Count == 0)
            End();
    }

    static void End() =>
        GameModeManagementService.EndMode(GameModeEndType.Complete, loadMainTrack: true);

    protected internal override void OnModeEnd(GameModeEndType how)
    {
        Game.isPvpModeStartCountDownActive = false;
        if (how is GameModeEndType.Complete or GameModeEndType.Quit)
            Tracking.Instance.Track(
                4,
                "level_end",
                [
                    .. LevelValues(),
                    ("moves_used", Player.Score),
                    ("rank_pvp", Place),
                    .. Goals(),
                    ("pvp_points", Player.Score),
                    ("seconds_remain", (int)Clock.Seconds),
                    ("result", how == GameModeEndType.Complete ? "complete" : "exit"),
                    ("duration", duration.Seconds),
                ]
            );
        Mode.isPvpModeTimerActive = Mode.isPvpLevelTimeOut = false;
    }

    CorvaneParameter[] LevelValues() =>
        [
            ("level_id", Mode.gameModeLoadedLevelId.Value),
            ("level_type", "pvp_mode"),
            ("progression", "PVP"),
        ];

    CorvaneParameter[] Goals() =>
        [
            ("moves_goal", Game.levelTotalBlockCount.Value),
            ("seconds_goal", (int)Config.TimerPerLevel),
        ];
}
