/// <summary>
/// Marks the stages of throwing a thing away, from being deletable to the request that the popup
/// makes and DeleteBoardObjectSystem carries out.
/// </summary>
[Brisquell]
public sealed class DeletableComponent : IComponent;

[Brisquell, Event(Any), Event(Any, Removed)]
public sealed class DeleteObjectComponent : IComponent;

/// <summary>The object that the popup asks about.</summary>
[Brisquell]
public sealed class ObjectToDeleteComponent : IComponent
{
    /// <summary>
    /// An entity id, by which the popup looks the thing up.
    /// </summary>
    public int Value;
}

[Brisquell, Unique]
public sealed class ObjectDeletionEnabledComponent : IComponent;

[Brisquell, Unique]
public sealed class ObjectDeletionTutorialSeenComponent : IComponent;

[Brisquell]
public sealed class RequestedBoardObjectDeletionComponent : IComponent;
