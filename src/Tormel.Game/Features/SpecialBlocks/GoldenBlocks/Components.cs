/// <summary>Blocks to clear before the next golden one.</summary>
[Unique]
public sealed class GoldenBlockCurrentFrequencyComponent : IComponent
{
    public int Frequency;
}

[Unique]
public sealed class GoldenBlockCurrentModelComponent : IComponent
{
    public string Value;
}

/// <summary>The popup also offers lives.</summary>
public sealed class GoldenBlockWithLifePopupComponent : IComponent
{
    public string LifeCategoryId;
    public bool IncludeLifeToMultiplier;
    public int LifeRewardAmount;
}

/// <summary>The popup of a collected golden block.</summary>
public sealed class GoldenBlockInteractiveCoinMultiplierViewComponent : IComponent;

/// <summary>Blocks cleared since the last golden one.</summary>
[Unique, Saved("GoldenBlockClearedBlocks", 0)]
public sealed class InteractiveCoinMultiplierRemovedBlocksCounterComponent : IComponent
{
    public int Value;
}
