/*
 * Puts the shared season rules under the config name SummerBattlePass.
 */
namespace Tormel.Game.BattlePass.Season;

[Config("SummerBattlePass")]
public interface ISummerBattlePassConfig : ITormelBattlePassConfig;
