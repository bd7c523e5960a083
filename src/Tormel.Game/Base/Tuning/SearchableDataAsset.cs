namespace Tormel.Game.Base.Tuning;

/// <summary>What all tuning records have in common: the catalogue finds them by class and by interface.</summary>
public abstract class SearchableDataAsset;
