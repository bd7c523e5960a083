using Tormel.Game.Base.Tuning;

namespace Tormel.Game.Features.BattlePass.Season;

/// <summary>A season, as its file describes it or as it comes in one year.</summary>
public sealed partial class ScriptableBattlePassConfig : IRemoteConfig
{
    /// <summary>The same season in a year. One that begins in December may end in January.</summary>
    public IBattlePassConfig In(int year)
    {
        if (!HasLimitedDateRange)
            return this;
        var season = (ScriptableBattlePassConfig)MemberwiseClone();
        season.EventId = FormattableString.Invariant($"{EventId}{year}");
        season.Update();
        var goesOver =
            SeasonDate.IsYearly(season.EndDate)
            && string.CompareOrdinal(season.EndDate, season.StartDate) < 0;
        season.StartDate = SeasonDate.In(year, season.StartDate);
        season.EndDate = SeasonDate.In(goesOver ? year + 1 : year, season.EndDate);
        return season;
    }

    /// <summary>Five values can be changed from outside: for a season, or for one year of it.</summary>
    public void Update()
    {
        var remote = RemoteConfig.GetInstance();
        var prefix = $"{EventId}BattlePass_";
        BattlePassEnabled = remote.GetBool(prefix + nameof(BattlePassEnabled), BattlePassEnabled);
        StartDate = remote.Get(prefix + nameof(StartDate), StartDate);
        EndDate = remote.Get(prefix + nameof(EndDate), EndDate);
        DurationSeconds = remote.GetInt(prefix + nameof(DurationSeconds), DurationSeconds);
        TokenBlockFrequency = remote.GetInt(
            prefix + nameof(TokenBlockFrequency),
            TokenBlockFrequency
        );
    }
}
