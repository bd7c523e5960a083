namespace Tormel.Game.BattlePass.Season;

/// <summary>A season that is over.</summary>
/// <param name="HandedOver">What the player had reached but not taken.</param>
public sealed record SeasonEnd(BattlePassEntity Pass, BattlePassEntity[] HandedOver)
{
    static SeasonEnd() => Statics.OnReset(static () => Untold = null);

    /// <summary>The player hasn't been told yet.</summary>
    public static SeasonEnd? Untold { get; set; }
}
