/*
 * Puts the shared season rules under the config name ProgressiveBattlePass.
 */
namespace Tormel.Game.BattlePass.Season;

[Config("ProgressiveBattlePass")]
public interface IProgressiveBattlePassConfig : ITormelBattlePassConfig;
