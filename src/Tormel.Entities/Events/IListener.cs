namespace Tormel.Entities;

/// <summary>Hears of changes. Each event has an interface of its own, which says what it tells.</summary>
public interface IListener;
