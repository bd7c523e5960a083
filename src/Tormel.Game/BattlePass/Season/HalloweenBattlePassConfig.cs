/*
 * Puts the shared season rules under the config name HalloweenBattlePass.
 */
namespace Tormel.Game.BattlePass.Season;

[Config("HalloweenBattlePass")]
public interface IHalloweenBattlePassConfig : ITormelBattlePassConfig;
