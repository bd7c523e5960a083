using Tormel.Game.Blocks.Levels;
using Tormel.Game.Features.BattlePass.Rewards;

namespace Tormel.Game.Features.BattlePass.Season;

/// <summary>
/// Begins and ends seasons. Each comes once for a player: it begins with a level won between its first and its last day, and
/// whoever hasn't come to its end gets a last chance afterwards.
/// </summary>
sealed class SeasonFeature : Feature
{
    readonly Contexts contexts;
    readonly Group<BattlePassEntity> running;
    readonly List<BattlePassEntity> buffer = [];

    BattlePassContext Passes => contexts.battlePass;

    static DateTime Now => Host.Current.Clock.UtcNow;

    public SeasonFeature(Contexts contexts)
    {
        this.contexts = contexts;
        running = Passes.GetGroup(BattlePassMatcher.BattlePassCountdown);
        Add(new AtStart(Resume));
        Add(contexts.game.On(GameMatcher.CompletedLevels.Added(), _ => AskForStart()));
        Add(
            Passes.On(BattlePassMatcher.TryStartBattlePass.Added(), passes =>
                passes.ForEach(SeasonStart.Try)
            )
        );
        Add(
            new Reaction<BattlePassEntity>(
                Passes,
                SwitchOn,
                BattlePassMatcher.BattlePassPlayerHasTimeRemaining.Added(),
                BattlePassMatcher.BattlePassPlayerRcEnabled.Added(),
                BattlePassMatcher.BattlePassMinLevelCompleted.Added()
            )
        );
        Add(new EachStep(CountDown));
    }

    /// <summary>Whoever decides about a season from outside marks it with three conditions.</summary>
    static void SwitchOn(List<BattlePassEntity> passes)
    {
        foreach (var pass in passes)
            pass.isBattlePassActive =
                pass.isBattlePassPlayerHasTimeRemaining
                && pass.isBattlePassPlayerRcEnabled
                && pass.isBattlePassMinLevelCompleted;
    }

    /// <summary>Who was away for longer finds the old season first, so that it can end.</summary>
    void Resume()
    {
        CreateSeasons();
        if (
            Passes.FindBattlePass(BattlePassSaves.Running.Value) is
            { wasBattlePassActiveLastSession: true, hasBattlePassPlayerEndDate: true } pass
        )
            Resume(pass);
        TakeUpAgain();
    }

    void Resume(BattlePassEntity pass)
    {
        if (TryPostpone(pass))
            return;
        var left = EndOf(pass) - Now;
        if (left > TimeSpan.Zero)
            pass.ReplaceBattlePassCountdown(left.TotalSeconds);
        else if (!TryGiveLastChance(pass))
        {
            End(pass);
            return;
        }
        pass.isBattlePassActive = true;
    }

    /// <summary>Those of this year, or of the next once they are over. A new player's start needn't wait for them.</summary>
    void CreateSeasons()
    {
        if (!Unlocks.Reached(Configs.BattlePass.BattlePassStartLevel))
            return;
        foreach (var season in Seasons.AsOf(Host.Current.Clock.Now))
            if (Passes.GetBattlePassById(season.EventId) == null)
                BattlePassService.UnlockRewards(Passes.CreateBattlePassEntity(season));
    }

    void AskForStart()
    {
        CreateSeasons();
        TakeUpAgain();
        foreach (var pass in Passes.GetAllBattlePasses())
            if (pass.battlePassConfig.Value.StartOnCompletedLevels)
                pass.isTryStartBattlePass = true;
    }

    /// <summary>The time left is read from the calendar, so a pause or a sleeping machine doesn't stretch it.</summary>
    void CountDown()
    {
        if (running.Count == 0)
            return;
        foreach (var pass in running.GetEntities(buffer))
        {
            if (TryPostpone(pass))
                continue;
            var end = EndOf(pass);
            if (IsClearlyBefore(end))
                pass.isBattlePassLastChance = false;
            if (pass.isBattlePassLastChance)
                end = end.AddSeconds(pass.battlePassConfig.Value.LastChanceDurationSeconds);
            var left = (end - Now).TotalSeconds;
            if (left <= 0 && !TryGiveLastChance(pass))
                End(pass);
            else if (left > 0 && (long)left != (long)pass.battlePassCountdown.Value)
                pass.ReplaceBattlePassCountdown(left);
        }
    }

    /// <summary>
    /// The clock ran ahead when the season began, and now it is right. The season begins again when its time has come, with all that
    /// was reached; until then it must not keep the others away.
    /// </summary>
    static bool TryPostpone(BattlePassEntity pass)
    {
        if (!IsClearlyBefore(StartOf(pass)))
            return false;
        pass.RemoveBattlePassPlayerStartDate();
        pass.RemoveBattlePassPlayerEndDate();
        if (pass.hasBattlePassCountdown)
            pass.RemoveBattlePassCountdown();
        pass.isBattlePassActive = false;
        pass.Save();
        return true;
    }

    /// <summary>
    /// The clock ran ahead when a season ended, and now it is right: the season goes on.
    /// </summary>
    void TakeUpAgain()
    {
        if (BattlePassService.Current != null)
            return;
        foreach (var pass in Passes.GetAllBattlePasses())
            if (
                pass is { hasBattlePassPlayerStartDate: true, hasBattlePassPlayerEndDate: true }
                && pass.battlePassConfig.Value.BattlePassEnabled
                && Now >= StartOf(pass)
                && IsClearlyBefore(EndOf(pass))
            )
            {
                pass.ReplaceBattlePassCountdown((EndOf(pass) - Now).TotalSeconds);
                pass.isBattlePassLastChance = false;
                pass.isBattlePassActive = true;
                pass.Save();
                BattlePassSaves.Running.Value = pass.battlePassId.Value;
                SeasonEnd.Forget(pass);
                return;
            }
    }

    /// <summary>Travellers and those who set their clock a little change nothing.</summary>
    static bool IsClearlyBefore(DateTime time) => Now.AddDays(1) < time;

    bool TryGiveLastChance(BattlePassEntity pass)
    {
        var config = pass.battlePassConfig.Value;
        if (pass.isBattlePassLastChance || pass.IsFull || !config.LastChanceEnabled)
            return false;
        var late = (Now - EndOf(pass)).TotalSeconds;
        var left = config.LastChanceDurationSeconds - late;
        if (late < 0 || left <= 0)
            return false;
        pass.ReplaceBattlePassCountdown(left);
        pass.isBattlePassLastChance = true;
        return true;
    }

    static void End(BattlePassEntity pass)
    {
        if (pass.battlePassLevel.Value > 0)
            SeasonEnd.Note(pass);
        if (pass.hasBattlePassCountdown)
            pass.RemoveBattlePassCountdown();
        pass.isBattlePassActive = false;
        pass.Save();
        TrackEnd(pass);
    }

    static void TrackEnd(BattlePassEntity pass)
    {
        var config = pass.battlePassConfig.Value;
        var (start, end) = (
            pass.battlePassPlayerStartDate.Value,
            pass.battlePassPlayerEndDate.Value
        );
        if (config.LastChanceEnabled && !pass.IsFull)
            end += config.LastChanceDurationSeconds;
        var isComplete = pass.battlePassLevel.Value + 1 >= config.Levels.Count;
        Tracking.Instance.TrackBattlePassMain(
            config,
            start,
            (int)((end - start) / 3600),
            end,
            isComplete ? "complete" : "incomplete"
        );
    }

    static DateTime StartOf(BattlePassEntity pass) =>
        DateTime.UnixEpoch.AddSeconds(pass.battlePassPlayerStartDate.Value);

    static DateTime EndOf(BattlePassEntity pass) =>
        DateTime.UnixEpoch.AddSeconds(pass.battlePassPlayerEndDate.Value);
}
