/*
 * Walking becomes Activating on arrival; Resetting ends with the worker destroyed.
 */
namespace Tormel.Game.Builder.Workers;

public enum WorkerState
{
    Idle,
    Walking,
    Activating,
    Resetting,
}
