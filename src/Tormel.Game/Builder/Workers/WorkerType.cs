/*
 * Names the kinds of worker that a WorkerViewComponent can hold.
 */
namespace Tormel.Game.Builder.Workers;

public enum WorkerType
{
    Regular,
    QuestGiver,
    Permanent,
}
