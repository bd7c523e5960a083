/*
 * Lists the moments that a RequestUiEffectComponent can announce.
 */
namespace Tormel.Game.Builder.Effects;

public enum UiEffectType
{
    LevelUp,
    NewLand,
    BoardComplete,
    BoostActive,
    ExpertDiscovered,
}
