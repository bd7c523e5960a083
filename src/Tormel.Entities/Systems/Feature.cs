namespace Tormel.Entities;

/// <summary>A part of the game as a list of systems: its constructor is its table of contents.</summary>
public class Feature : Systems
{
    public Feature() { }

    /// <param name="name">For the reader only.</param>
    public Feature(string name) { }
}
