namespace Tormel.Entities;

/// <summary>Looks at a change before it is made, and throws when it must not happen.</summary>
interface IKeyGuard
{
    /// <param name="present">Whether the entity carries the component after the change.</param>
    void Check(Entity entity, int component, IComponent record, bool present);
}
