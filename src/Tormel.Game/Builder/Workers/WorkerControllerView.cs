namespace Tormel.Game.Builder.Workers;

/// <summary>Shows a worker on the board.</summary>
public sealed partial class WorkerControllerView : Behaviour;
