namespace Tormel.Entities;

/// <summary>A system that has nothing to do until something was collected for it.</summary>
interface IAwaiting
{
    Collector Awaited { get; }
}
