/// <summary>Paintballs that wait to be used.</summary>
public sealed class PaintballsCollected : IComponent
{
    public int Value;
}

/// <summary>The thing that is being painted.</summary>
[Unique, Event(Any)]
public sealed class PaintballsCurrentItemIndex : IComponent
{
    public int Value;
}

/// <summary>Paintballs that the thing has taken.</summary>
[Unique]
public sealed class PaintballsCurrentFillAmount : IComponent
{
    public int Value;
}

/// <summary>The scene that is being painted.</summary>
[Unique, Event(Any)]
public sealed class PaintballCurrentCategoryIndexComponent : IComponent
{
    public int Value;
}

/// <summary>The scene that the screen shows.</summary>
[Unique, Event(Any)]
public sealed class PaintballShownCategoryIndexComponent : IComponent
{
    public int Value;
}

[Unique, Event(Any), Cleanup(DestroyEntity, Order = 25)]
public sealed class PaintballInteractiveCoinMultiplierPopupClosedComponent : IComponent;

[Unique]
public sealed class PaintballsTutorialFinished : IComponent;

/// <summary>Where the tutorial's finger points.</summary>
public sealed class PaintballsTutorialPointComponent : IComponent
{
    public Vector2 Value;
}
