/*
 * Tells apart a standard and a multiplied variant of the xp animation.
 */
namespace Tormel.Game.Builder.Level;

public enum XpAnimationType
{
    Standard,
    Multiplied,
}
