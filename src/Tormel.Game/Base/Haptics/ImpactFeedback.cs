/*
 * Strengths of a single shake, which TapticFeedbackService.Impact turns into seconds and force;
 * None shakes nothing.
 */
namespace Tormel.Game.Base.Haptics;

public enum ImpactFeedback
{
    None = 0,
    Light = 1,
    Medium = 2,
    Heavy = 3,
}
