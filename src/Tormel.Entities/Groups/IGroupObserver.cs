namespace Tormel.Entities;

/// <summary>Is told at once of every change of a group. It must not change entities itself.</summary>
interface IGroupObserver
{
    void Entered(Entity entity, IComponent record);
    void Left(Entity entity, IComponent record);
    void Replaced(Entity entity, IComponent previous, IComponent record);
}
