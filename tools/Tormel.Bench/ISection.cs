namespace Tormel.Bench;

/// <summary>Some figures that belong together.</summary>
interface ISection
{
    string Name { get; }

    /// <summary>What the floor beside the figures does.</summary>
    string Floor { get; }

    /// <summary>What everything above the floor is spent on.</summary>
    string Rest { get; }

    void Run(Report report);
}
