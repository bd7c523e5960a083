/*
 * Puts the shared season rules under the config name NguBattlePass.
 */
namespace Tormel.Game.BattlePass.Season;

[Config("NguBattlePass")]
public interface INguBattlePassConfig : ITormelBattlePassConfig;
