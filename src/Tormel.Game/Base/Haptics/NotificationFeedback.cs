/*
 * Outcomes to signal by a shake; TapticFeedbackService.Notification treats all but None alike.
 */
namespace Tormel.Game.Base.Haptics;

public enum NotificationFeedback
{
    None = 0,
    Success = 1,
    Warning = 2,
    Error = 3,
}
