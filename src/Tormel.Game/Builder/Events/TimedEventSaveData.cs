namespace Tormel.Game.Builder.Events;

/// <summary>When it opens and ends follows from its length, which designers may change.</summary>
public sealed record TimedEventSaveData(string BoardSaveKey, long TriggerTime, int PointsClaimed);
