namespace Tormel.Game.Base.Systems;

/// <summary>Holds the systems of the active game, and those of the builder while it is open.</summary>
public sealed class ViewBarrier : Feature;
