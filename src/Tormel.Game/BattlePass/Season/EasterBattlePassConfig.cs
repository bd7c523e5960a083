/*
 * Puts the shared season rules under the config name EasterBattlePass.
 */
namespace Tormel.Game.BattlePass.Season;

[Config("EasterBattlePass")]
public interface IEasterBattlePassConfig : ITormelBattlePassConfig;
