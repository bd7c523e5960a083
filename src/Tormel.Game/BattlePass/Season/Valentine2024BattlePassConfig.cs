/*
 * Puts the shared season rules under Valentine2024BattlePass, apart from ValentineBattlePass.
 */
namespace Tormel.Game.BattlePass.Season;

[Config("Valentine2024BattlePass")]
public interface IValentine2024BattlePassConfig : ITormelBattlePassConfig;
