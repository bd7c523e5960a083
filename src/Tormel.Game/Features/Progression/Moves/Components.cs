/// <summary>Moves that the level began with.</summary>
[Unique]
public sealed class MovesOnMainTrackInitialMovesComponent : IComponent
{
    public int Value;
}
