namespace Tormel.Entities;

/// <summary>What others must hear of a component that was put on an entity.</summary>
public enum News
{
    /// <summary>Nobody waits for it, or everybody has heard.</summary>
    None,
    Added,
    Replaced,
}

/// <summary>A record that a component got, still to be filled, and what to tell afterwards.</summary>
public readonly struct NewRecord(IComponent record, News news)
{
    public readonly IComponent Record = record;
    public readonly News News = news;
}
