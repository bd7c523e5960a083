/*
 * Puts the shared season rules under the config name Xmas2023BattlePass.
 */
namespace Tormel.Game.BattlePass.Season;

[Config("Xmas2023BattlePass")]
public interface IXmas2023BattlePassConfig : ITormelBattlePassConfig;
