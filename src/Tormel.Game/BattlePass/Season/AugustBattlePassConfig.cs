/*
 * Puts the shared season rules under the config name AugustBattlePass.
 */
namespace Tormel.Game.BattlePass.Season;

[Config("AugustBattlePass")]
public interface IAugustBattlePassConfig : ITormelBattlePassConfig;
