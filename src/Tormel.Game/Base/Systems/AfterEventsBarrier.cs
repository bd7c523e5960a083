namespace Tormel.Game.Base.Systems;

/// <summary>Holds those systems of the active game that must see what event listeners did.</summary>
public sealed class AfterEventsBarrier : Feature;
