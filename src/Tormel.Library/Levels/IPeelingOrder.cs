namespace Tormel.Library.Levels;

/// <summary>Proposes what to take from a shape next.</summary>
interface IPeelingOrder
{
    /// <summary>A cell that has a way out, or null when there is none to propose.</summary>
    Vector3Int? PickCell();

    /// <summary>The ways out to choose from, as bits.</summary>
    int WaysOf(Vector3Int cell);
}
