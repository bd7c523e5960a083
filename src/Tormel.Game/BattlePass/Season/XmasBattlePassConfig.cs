/*
 * Ties the shared battle pass settings to the config name "XmasBattlePass" and adds none.
 */
namespace Tormel.Game.BattlePass.Season;

[Config("XmasBattlePass")]
public interface IXmasBattlePassConfig : ITormelBattlePassConfig;
