namespace Tormel.Game.BattlePass.Season;

[Config("ValentineBattlePass")]
public interface IValentineBattlePassConfig : ITormelBattlePassConfig
{
    /// <summary>In this season alone it can be changed from outside, and the frequency can't.</summary>
    [Remote]
    new int TokenFromBlockMin { get; }
    new int TokenBlockFrequency { get; }
}
