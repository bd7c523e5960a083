/// <summary>The chosen group of levels, counted from 1; 0 is the main track.</summary>
[Unique]
public sealed class ActiveLevelCategoryComponent : IComponent
{
    public int Value;
}

/// <summary>
/// A count of completed levels that LevelCategoriesHighestLevelSystem only raises; the migration
/// takes progress back from it when the categories are switched off.
/// </summary>
[Unique, Saved("Tormel.LevelCategories.HighestLevel", 0)]
public sealed class LevelCategoriesHighestLevelComponent : IComponent
{
    public int Value;
}

/// <summary>
/// Lasts only until the cleanup, which destroys its entity.
/// </summary>
[Unique, Cleanup(DestroyEntity, Order = 14)]
public sealed class LevelCategoriesMigratedComponent : IComponent;

[Unique, Event(Any), Event(Any, Removed)]
public sealed class LevelCategoriesSeenComponent : IComponent;

[Unique, Event(Any), Event(Any, Removed)]
public sealed class LevelCategoriesUnlockedComponent : IComponent;
