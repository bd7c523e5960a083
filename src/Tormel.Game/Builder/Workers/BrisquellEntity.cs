using Tormel.Game.Builder.Workers;

public partial class BrisquellEntity
{
    /// <summary>Sends a worker on; whose he is stays as it was. Does nothing for anything else.</summary>
    public void ModifyActivatedWorker(Vector2Int newTargetPosition, WorkerState newState)
    {
        if (hasActivatedWorker)
            ReplaceActivatedWorker(newTargetPosition, activatedWorker.OwnerEntityId, newState);
    }
}
