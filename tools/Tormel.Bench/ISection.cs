namespace Tormel.Bench;

/// <summary>Some figures that belong together.</summary>
interface ISection
{
    string Name { get; }

    /// <summary>For what takes long.</summary>
    bool OnlyWhenNamed => false;

    void Run(Report report);
}
